namespace Vantor.Gameplay.Models;

/// <summary>The audio events of one character. An empty name is silent.</summary>
public sealed record CharacterAudioEvents
{
    public string FootStepAudioEvent { get; init; } = "";
    public string AttackAudioEvent { get; init; } = "";
    public string DeathAudioEvent { get; init; } = "";
    public string HitAudioEvent { get; init; } = "";
    public string AlertAudioEvent { get; init; } = "";
    public string BashAudioEvent { get; init; } = "";
}
