namespace Vantor.Model;

/// <summary>The root of an older, smaller model of the hero and the items. Nothing that is played or saved uses this folder.</summary>
public sealed class Game
{
    public Character? Character;

    public Item[]? Items { get; set; }
}
