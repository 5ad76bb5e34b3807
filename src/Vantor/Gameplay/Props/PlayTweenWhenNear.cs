/*
 * Measures the distance to one watched object each frame and starts the motions only when that
 * object crosses the limit. TargetNonPlayerObject goes before the walking hero, and the choice is
 * kept while OrNull still yields it.
 */
using Vantor.Gameplay.Avatars;

namespace Vantor.Gameplay.Props;

/// <summary>Plays motions when the hero, or something else, comes near; and if wanted, back again when he leaves.</summary>
public sealed class PlayTweenWhenNear : Component
{
    SceneObject? _watched;
    bool _hasPlayed;

    public IReadOnlyList<(MotionPlayer Player, string Motion)> Tweens { get; set; } = [];
    public float Distance { get; set; } = 1;
    public bool PlayBackwardsAlso { get; set; }
    public SceneObject? TargetNonPlayerObject { get; set; }

    protected override void OnUpdate()
    {
        _watched = _watched.OrNull ?? TargetNonPlayerObject.OrNull ?? PlayerController.Walking?.Object;
        if (_watched is null)
            return;
        bool isNear = Vector3.Distance(Position, _watched.Position) <= Distance;
        // Without PlayBackwardsAlso, _hasPlayed stays true after the first approach, so the
        // motions play once.
        if (isNear == _hasPlayed || !(isNear || PlayBackwardsAlso))
            return;
        _hasPlayed = isNear;
        foreach ((MotionPlayer player, string motion) in Tweens)
        {
            // A running motion only changes direction; Play would start it anew.
            if (player.IsPlaying)
                player.Speed = isNear ? 1 : -1;
            else
                player.Play(motion, speed: isNear ? 1 : -1);
        }
    }
}
