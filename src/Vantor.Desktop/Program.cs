/*
 * Starts the game or prints what was asked for; the exit code is 0, the launcher's own, or 2 after
 * a CannotPlayException.
 */
using Vantor.Desktop;
using Vantor.Desktop.Hosting;
using Vantor.Prototypes;

try
{
    var options = Options.Parse(args);
    if (options.WantsHelp)
        Console.WriteLine(Options.Usage);
    else if (options.ListsScenes)
        Console.WriteLine(string.Join(Environment.NewLine, TestScenes.Groups));
    else
        return Launcher.Run(options);
    return 0;
}
catch (CannotPlayException problem)
{
    Console.Error.WriteLine(problem.Message);
    return 2;
}
