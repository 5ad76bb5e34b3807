using Tessary.Platform;
using Tessary.Platform.Desktop;
using Vantor.App;

namespace Vantor.Tests.App;

/// <summary>What the platform's libraries were told, as the local log has it.</summary>
sealed class Reports
{
    const string EventWord = "event ";

    /// <summary>The game's own. Properties are written "key=value", with blanks between them.</summary>
    public List<(string Name, string Properties)> Events { get; } = [];

    public List<string> AttributionTokens { get; } = [];

    /// <summary>Listens to the running game, which gets its platform if it has none yet.</summary>
    public static Reports FromNowOn()
    {
        Main.Platform ??= GamePlatform.Build(PlatformEnvironment.Production);
        var reports = new Reports();
        reports.Listen();
        return reports;
    }

    public void Listen() => DesktopLayer.Current.Log.Written += line =>
    {
        if (!line.What.StartsWith(EventWord, StringComparison.Ordinal) || line.What.Contains("notifications:"))
            return;
        string name = line.What[EventWord.Length..];
        if (line.Source == "attribution")
            AttributionTokens.Add(name);
        else
            Events.Add((name, string.Join(' ', line.Fields.Select(pair => $"{pair.Key}={pair.Value}"))));
    };
}
