namespace KVR;

/// <summary>A component that, while it is active, hears the application pause, resume and quit. Nothing resumes at the start.</summary>
public abstract class ApplicationListener : Component
{
    protected sealed override void OnEnable()
    {
        Game.FocusChanged += OnFocusChanged;
        Game.Quitting += OnApplicationQuit;
    }

    protected sealed override void OnDisable()
    {
        Game.FocusChanged -= OnFocusChanged;
        Game.Quitting -= OnApplicationQuit;
    }

    protected virtual void OnApplicationPause(bool isPaused) { }

    protected virtual void OnApplicationQuit() { }

    void OnFocusChanged(bool hasFocus) => OnApplicationPause(!hasFocus);
}
