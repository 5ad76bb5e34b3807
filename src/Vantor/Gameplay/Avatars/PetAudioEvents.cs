namespace Vantor.Gameplay.Avatars;

/// <summary>The audio events of one kind of pet. An empty name is silent.</summary>
sealed record PetAudioEvents
{
    public string SummonAudioEvent { get; init; } = "";
    public string ActiveAttackAudioEvent { get; init; } = "";
    public string ActiveAttackHitAudioEvent { get; init; } = "";
    public string PassiveAttackAudioEvent { get; init; } = "";
    public string PassiveAttackHitAudioEvent { get; init; } = "";
    public string DamageAudioEvent { get; init; } = "";
    public string DeathAudioEvent { get; init; } = "";
    public string ResurrectAudioEvent { get; init; } = "";
    public string CallBackAudioEvent { get; init; } = "";
}
