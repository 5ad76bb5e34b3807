/*
 * Checks the options and the data folder, plays the batch, and prints the tables of all reports in
 * the archive. It returns 2 if it refuses to start, 1 if any report tells of a stopped life, and
 * otherwise 0.
 */
using Vantor.Bot;
using Vantor.Bot.Lives;

if (Options.Parse(args) is not { } options)
{
    Console.Error.WriteLine(Options.Usage);
    return 2;
}

if (Directory.Exists(options.DataFolder) && Directory.EnumerateFileSystemEntries(options.DataFolder).Any())
{
    Console.Error.WriteLine($"'{options.DataFolder}' isn't empty. The bot begins a new life, and touches nobody's save.");
    return 2;
}

DirectoryInfo scratch = Directory.CreateTempSubdirectory("vantor-bot");
var archive = new Archive(options.ReportFolder ?? Path.Combine(scratch.FullName, "reports"));
new Batch(options, archive, options.DataFolder ?? Path.Combine(scratch.FullName, "saves")).Play();

LifeReport[] lives = archive.ReadAll();
// Only after reading, since the reports may lie in there.
scratch.Delete(recursive: true);
if (!options.TellsStory)
    Console.WriteLine(Tables.Of(lives));
return lives.All(life => life.Stop is null) ? 0 : 1;
