namespace Vantor.GameData.Tuning;

/// <summary>A set of values that designers tune, in "Tuning/" under the name of its type. Pictures are paths of the content.</summary>
public abstract record ScriptableSingleton<T> where T : ScriptableSingleton<T>
{
    static readonly Cached<T> Shipped = new(() => TuningFile.Read<T>(typeof(T).Name));

    /// <summary>Only tests set it, for their own game: <c>Tweakable.Instance = Tweakable.Instance with { MoveSpeed = 1 }</c>.</summary>
    public static T Instance
    {
        get => Game.Current.State<InUse>().Values ??= Shipped.Value;
        internal set => Game.Current.State<InUse>().Values = value;
    }

    sealed class InUse
    {
        public T? Values { get; set; }
    }
}
