/*
 * Reads the bones and clips of a model once, and then turns lists of poses into one matrix per
 * bone. A bone's number is its place in the skin's list of joints; tracks, poses and matrices all
 * go by it, and a parent's number is lower than its children's. Pose lays the sampled clips over
 * the rest pose while bones are still relative to their parents, and only then multiplies down the
 * tree.
 */
using System.Text.Json;

namespace Vantor.Desktop.Models;

/// <summary>The bones of a model and the clips that move them. A model without any has one bone that never moves.</summary>
sealed class Skeleton
{
    /// <summary>As many as the shaders have room for.</summary>
    public const int MostBones = 40;

    const string Waist = "Spine";

    static readonly BonePose Unmoved = new(Vector3.Zero, Quaternion.Identity, Vector3.One);

    readonly List<Bone> _bones = [];
    readonly Dictionary<string, Track[]> _clips = [];

    public Skeleton(GlbFile file)
    {
        if (file.List("skins") is not [var skin, ..])
        {
            // Unmoved and the identity leave Pose with just the place it is given. Clips aren't
            // read in this case.
            _bones.Add(new(Parent: -1, Unmoved, Matrix4x4.Identity, IsUpperBody: false));
            return;
        }
        int[] nodeOfBone = [.. skin.GetProperty("joints").EnumerateArray().Select(joint => joint.GetInt32())];
        if (nodeOfBone.Length > MostBones)
            throw new InvalidDataException($"It has {nodeOfBone.Length} bones; {MostBones} are allowed.");
        // glTF's column-major matrices lie in memory just as Matrix4x4 keeps its rows, so they
        // need no transposing.
        ReadBones(file.List("nodes"), nodeOfBone, file.Array<Matrix4x4>(skin, "inverseBindMatrices"));
        foreach (JsonElement clip in file.List("animations"))
            _clips[clip.GetProperty("name").GetString()!] = [.. ReadTracks(file, clip, nodeOfBone)];
    }

    public int Count => _bones.Count;

    /// <summary>0 for a clip that the model lacks.</summary>
    public float SecondsOf(string clip)
    {
        float seconds = 0;
        foreach (Track track in _clips.GetValueOrDefault(clip, []))
            seconds = MathF.Max(seconds, track.Seconds);
        return seconds;
    }

    /// <summary>
    /// Lays the poses over each other and gives, for each bone, the matrix that takes the points on it into the world.
    /// Bones are mixed relative to their parents, so that a chest stays on its hips whatever the legs do.
    /// </summary>
    public void Pose(IReadOnlyList<Pose> poses, in Matrix4x4 place, Span<Matrix4x4> skin)
    {
        Span<BonePose> mixed = stackalloc BonePose[Count], single = stackalloc BonePose[Count];
        Sample([], 0, mixed);
        for (int i = 0; i < poses.Count; i++)
        {
            Pose pose = poses[i];
            if (!_clips.TryGetValue(pose.Clip, out Track[]? tracks))
                continue;
            Sample(tracks, pose.Time, single);
            for (int bone = 0; bone < Count; bone++)
            {
                // Later poses cover earlier ones: after shares of 1 and 0.25, a bone stands three
                // quarters in the first clip and one quarter in the second.
                if (!pose.IsUpperBody || _bones[bone].IsUpperBody)
                    mixed[bone] = mixed[bone].Towards(single[bone], pose.Share);
            }
        }
        // The parent's entry already leads into the world, since its number is lower.
        for (int bone = 0; bone < Count; bone++)
            skin[bone] = mixed[bone].Matrix * (_bones[bone].Parent < 0 ? place : skin[_bones[bone].Parent]);
        // This needs a loop of its own: children build on their parent's matrix as it is without
        // FromModel.
        for (int bone = 0; bone < Count; bone++)
            skin[bone] = _bones[bone].FromModel * skin[bone];
    }

    /// <summary>
    /// A channel that moves a node outside the skin is dropped, as IndexOf gives -1 for it.
    /// </summary>
    static IEnumerable<Track> ReadTracks(GlbFile file, JsonElement clip, int[] nodeOfBone) =>
        from channel in clip.GetProperty("channels").EnumerateArray()
        let target = channel.GetProperty("target")
        let bone = Array.IndexOf(nodeOfBone, target.GetProperty("node").GetInt32())
        where bone >= 0
        let sampler = clip.GetProperty("samplers")[channel.GetProperty("sampler").GetInt32()]
        select new Track(file, sampler, target.GetProperty("path").GetString()!, bone);

    static float[]? Numbers(JsonElement node, string name) =>
        node.TryGetProperty(name, out JsonElement list) ? [.. list.EnumerateArray().Select(number => number.GetSingle())] : null;

    void ReadBones(JsonElement[] nodes, int[] nodeOfBone, ReadOnlySpan<Matrix4x4> fromModel)
    {
        foreach (int number in nodeOfBone)
        {
            JsonElement node = nodes[number];
            int parent = Array.FindIndex(nodeOfBone, other => Numbers(nodes[other], "children")?.Contains(number) == true);
            // Count is this bone's own number until it is added. For the third bone it is 2, so -1
            // (no parent), 0 and 1 pass.
            if (parent >= Count)
                throw new InvalidDataException("A bone comes before its parent.");
            BonePose rest = new(
                Numbers(node, "translation") is { } offset ? new(offset) : Unmoved.Offset,
                Numbers(node, "rotation") is { } turn ? new Vector4(turn).AsQuaternion() : Unmoved.Turn,
                Numbers(node, "scale") is { } scale ? new(scale) : Unmoved.Scale);
            bool isUpperBody = node.GetProperty("name").ValueEquals(Waist) || (parent >= 0 && _bones[parent].IsUpperBody);
            _bones.Add(new(parent, rest, fromModel[Count], isUpperBody));
        }
    }

    /// <summary>
    /// Starts from rest, because a track sets one aspect only, and the span may still hold the clip
    /// sampled before.
    /// </summary>
    void Sample(Track[] tracks, float time, Span<BonePose> pose)
    {
        for (int bone = 0; bone < Count; bone++)
            pose[bone] = _bones[bone].Rest;
        foreach (Track track in tracks)
            pose[track.Bone] = track.Apply(pose[track.Bone], time);
    }

    sealed record Bone(int Parent, BonePose Rest, Matrix4x4 FromModel, bool IsUpperBody);
}
