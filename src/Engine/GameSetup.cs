namespace Engine;

/// <summary>Everything that a <see cref="Game"/> is made from.</summary>
public sealed record GameSetup
{
    static readonly string NearestContent = FindContent();

    /// <summary>What happens at the start, in this order. The last step usually asks for the first scene.</summary>
    public IReadOnlyList<Action<Game>> Start { get; init; } = [];

    /// <summary>The scenes by name; each is a function that fills an empty one.</summary>
    public IReadOnlyDictionary<string, Action<Scene>> Scenes { get; init; } = new Dictionary<string, Action<Scene>>();

    /// <summary>The templates that content names by a path, such as "Monsters/skeleton".</summary>
    public IReadOnlyDictionary<string, Template> Templates { get; init; } = new Dictionary<string, Template>();

    /// <summary>Unless set: the folder "content" beside the program, or the nearest one above it, so that builds need no copy.</summary>
    public string ContentFolder { get; init; } = NearestContent;

    /// <summary>Where the player's files are kept. Without one, nothing outlives the game.</summary>
    public string? DataFolder { get; init; }

    /// <summary>The font of labels that name none, as a path in the content.</summary>
    public string Font { get; init; } = "fonts/Lato-Medium.ttf";

    /// <summary>In pixels.</summary>
    public Vector2 WindowSize { get; init; } = new(1920, 1080);

    public IReadOnlyList<Action<LogEntry>> LogSinks { get; init; } = [];

    /// <summary>The wall clock: the only source of dates and times of day.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    static string FindContent()
    {
        for (DirectoryInfo? folder = new(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            string content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(content))
                return content;
        }
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
