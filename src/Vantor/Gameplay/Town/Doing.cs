namespace Vantor.Gameplay.Town;

/// <summary>What a <see cref="Townsperson"/> is busy with. Each is also a trigger of his animator.</summary>
public enum Doing
{
    Walk,
    Work,
    Talk,
}
