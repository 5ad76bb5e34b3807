namespace Vantor.Gameplay.Enemies;

/// <summary>Shows that an enemy is stunned or poisoned: an icon by its health bar and a mark that circles its head.</summary>
sealed class Affliction(SceneObject icon, SceneObject mark)
{
    /// <summary>What was asked for and isn't shown yet, oldest first. The delay lets the blow that caused it land.</summary>
    readonly Queue<(double Due, bool IsShown)> _changes = [];

    public void Show(bool isShown, float delay) => _changes.Enqueue((Time.Elapsed + delay, isShown));

    public void Clear()
    {
        _changes.Clear();
        icon.IsActive = mark.IsActive = false;
    }

    public void Update()
    {
        while (_changes.TryPeek(out (double Due, bool IsShown) change) && change.Due <= Time.Elapsed)
            icon.IsActive = mark.IsActive = _changes.Dequeue().IsShown;
    }
}
