namespace KVR;

/// <summary>What all singletons of a game share.</summary>
public abstract class BaseSingleton : ApplicationListener
{
    /// <summary>From then on nothing is created by itself, so that a late reader brings no object back to life.</summary>
    protected static bool IsQuitting
    {
        get => Game.Current.State<Shutdown>().HasBegun;
        set => Game.Current.State<Shutdown>().HasBegun = value;
    }

    sealed class Shutdown
    {
        public bool HasBegun { get; set; }
    }
}
