namespace Vantor.Bot.Runs;

/// <summary>How the hero came back from a run. One that he has abandoned counts as escaped.</summary>
public enum Ending { Won, Escaped, Died }
