namespace Engine;

/// <summary>A request to be heard. A plain name converts to one.</summary>
/// <param name="Name">A file in the content's "effects". "footstep" stands for any of "footstep_1", "footstep_2" and so on.</param>
/// <param name="Place">Its source in the world; without one it is equally loud everywhere.</param>
/// <param name="Volume">Multiplies the loudness of the file.</param>
/// <param name="Reach">Metres from its place at which it has died away.</param>
/// <param name="KeepsPitch">For notes, which must stay in tune. Steps and blows vary a little.</param>
public readonly record struct Sound(string Name, Vector3? Place = null, float Volume = 1, float Reach = 20, bool KeepsPitch = false)
{
    public static implicit operator Sound(string name) => new(name);
}
