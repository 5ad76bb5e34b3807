namespace Vantor.Gameplay.Avatars;

/// <summary>A weapon or the rod. They are parts of the hero's model, which shows the part while this object is active below it.</summary>
public sealed partial class HeldPart : Component
{
    string _part = "";
    Colour _tint = Colour.White;
    ModelView? _hero;

    protected override void OnEnable()
    {
        _hero = Object.FindAbove<ModelView>();
        _hero?.Parts = [.. _hero.Parts ?? [], _part];
        _hero?.TintOf[_part] = _tint;
    }

    protected override void OnDisable() => _hero?.Parts = [.. _hero.Parts!.Where(part => part != _part)];
}
