namespace Vantor.Interface.Kit;

/// <summary>
/// A change that lasts for a <c>using</c> block and is undone on every way out of it, cancellation included.
/// <code>using Meanwhile noMap = Meanwhile.Hide(_ui.MapButton);</code>
/// </summary>
readonly struct Meanwhile(Action? undo) : IDisposable
{
    /// <summary>Null hides nothing.</summary>
    public static Meanwhile Hide(SceneObject? thing)
    {
        if (thing is not { IsActive: true })
            return default;
        return Set(isHidden => thing.OrNull?.IsActive = !isHidden);
    }

    /// <summary>Calls <paramref name="isOn"/> with true now, and with false at the end.</summary>
    public static Meanwhile Set(Action<bool> isOn)
    {
        isOn(true);
        return new(() => isOn(false));
    }

    public void Dispose() => undo?.Invoke();
}
