namespace Tessary.Platform.Threading;

/// <summary>The game's own thread, or any other.</summary>
public enum ThreadType { Main, Background }
