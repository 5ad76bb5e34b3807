namespace Vantor.Tests.App;

/// <summary>A folder for one test's content or saves.</summary>
sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("vantor-").FullName;

    public void Write(string file, string text)
    {
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(Locate(file))!);
        File.WriteAllText(Locate(file), text);
    }

    /// <summary>Fills it with the shipped tables and tuning, for a test to damage.</summary>
    public void CopyTables()
    {
        var shipped = new Assets(new GameSetup().ContentFolder);
        foreach (string file in shipped.List("GameData").Concat(shipped.List("Tuning")).Concat(["names.json", "Platform.json"]))
            Write(file, shipped.Text(file));
        foreach (string font in shipped.List("fonts"))
        {
            Directory.CreateDirectory(Locate("fonts"));
            File.WriteAllBytes(Locate(font), shipped.Bytes(font));
        }
    }

    public string Locate(string file) => System.IO.Path.Combine(Path, file);

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
