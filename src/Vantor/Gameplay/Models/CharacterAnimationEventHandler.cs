/*
 * Listens to the animators on its object and puts the name of each moment through two lookups, one
 * for the callback and one for the sound. The callback runs first, so audio events that it sets
 * already count for the same moment. A moment may have both, like "Bash", only one, like "Hit" or
 * "FootStep", or neither.
 */
using Vantor.Audio;

namespace Vantor.Gameplay.Models;

/// <summary>
/// Turns the moments of the clips on its object into callbacks and sounds.
/// Assigning a callback replaces its listeners, adding to it joins them.
/// </summary>
public sealed class CharacterAnimationEventHandler : Component
{
    CharacterAudioEvents? _audioEvents;

    public Action? OnHit { get; set; }
    public Action? OnShoot { get; set; }
    public Action? OnAttackStart { get; set; }
    public Action? OnAttackEnd { get; set; }
    public Action? OnAnimEnd { get; set; }
    public Action? OnCastPassiveSkill { get; set; }
    public Action? OnBash { get; set; }

    public void SetAudioEvents(CharacterAudioEvents? audioEvents) => _audioEvents = audioEvents;

    protected override void OnCreate()
    {
        // Animators added after this has run are not heard.
        foreach (Animator animator in Object.Components.OfType<Animator>())
            animator.Passed += Raise;
    }

    void Raise(string moment)
    {
        ListenersOf(moment)?.Invoke();
        VantorAudio.HandleAudioEvent(SoundOf(moment), Object);
    }

    Action? ListenersOf(string moment) => moment switch
    {
        "Hit" => OnHit,
        "Shoot" => OnShoot,
        "AttackStart" => OnAttackStart,
        "AttackEnd" => OnAttackEnd,
        "End" => OnAnimEnd,
        "CastPassiveSkill" => OnCastPassiveSkill,
        "Bash" => OnBash,
        _ => null,
    };

    /// <summary>
    /// Null for a moment without a sound, and for all moments while no audio events are set.
    /// </summary>
    string? SoundOf(string moment) => moment switch
    {
        "FootStep" => _audioEvents?.FootStepAudioEvent,
        "Attack" => _audioEvents?.AttackAudioEvent,
        "Death" => _audioEvents?.DeathAudioEvent,
        "Bash" => _audioEvents?.BashAudioEvent,
        _ => null,
    };
}
