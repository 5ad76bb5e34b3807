/*
 * Holds the key times and values of one animation channel, and works out the value at a given
 * time. Apply replaces a single aspect of the pose it gets and passes on the others, so several
 * tracks can shape one bone in turn.
 */
using System.Text.Json;

namespace Vantor.Desktop.Models;

/// <summary>How the offset, the turn or the scale of one bone changes during a clip.</summary>
sealed class Track
{
    readonly Aspect _aspect;
    readonly bool _jumps;
    readonly float[] _times;
    readonly Vector4[] _values;

    public Track(GlbFile file, JsonElement sampler, string path, int bone)
    {
        Bone = bone;
        _aspect = Enum.Parse<Aspect>(path, ignoreCase: true);
        _jumps = sampler.TryGetProperty("interpolation", out JsonElement manner) && manner.ValueEquals("STEP");
        _times = file.Array<float>(sampler, "input").ToArray();
        // Turns have four numbers and the others three, which are padded to share one array type.
        _values = _aspect == Aspect.Rotation
            ? file.Array<Vector4>(sampler, "output").ToArray()
            : Array.ConvertAll(file.Array<Vector3>(sampler, "output").ToArray(), value => new Vector4(value, 0));
    }

    enum Aspect { Translation, Rotation, Scale }

    public int Bone { get; }

    public float Seconds => _times[^1];

    public BonePose Apply(BonePose pose, float time)
    {
        // Between keys, the search gives the complement of the next key's index. With keys at 0, 1
        // and 2, a time of 1.5 gives before 1, after 2 and share 0.5. Times outside the keys hold
        // the first or last value.
        int found = _times.AsSpan().BinarySearch(time);
        int before = Math.Max(0, found >= 0 ? found : ~found - 1), after = Math.Min(before + 1, _times.Length - 1);
        float share = _jumps || before == after ? 0 : MathF.Max(0, (time - _times[before]) / (_times[after] - _times[before]));
        Vector4 from = _values[before], to = _values[after];
        return _aspect switch
        {
            Aspect.Rotation => pose with { Turn = Quaternion.Slerp(from.AsQuaternion(), to.AsQuaternion(), share) },
            Aspect.Translation => pose with { Offset = Vector4.Lerp(from, to, share).AsVector3() },
            Aspect.Scale => pose with { Scale = Vector4.Lerp(from, to, share).AsVector3() },
        };
    }
}
