namespace Tessary.Platform.Utilities;

/// <summary>What native libraries are given to know the application by. On a desktop that is the running game.</summary>
public sealed class AndroidCurrentActivity
{
    public static AndroidCurrentActivity Instance => Game.Current.State<AndroidCurrentActivity>();

    public Game Context { get; } = Game.Current;
}
