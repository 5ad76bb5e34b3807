namespace Vantor.Interface.Kit;

/// <summary>Tells which key does something.</summary>
public sealed class KeyCap(Key key) : TextBoard("hud", Shortcuts.NameOf(key), Style.Strong.At(21).In(Theme.Gold), height: 32, sides: 9);
