namespace Vantor.Bot.Runs;

/// <summary>How the hero came back from a run.</summary>
public enum Ending { Won, Escaped, Died }
