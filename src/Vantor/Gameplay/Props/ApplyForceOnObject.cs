/*
 * Pushes the enabled pieces once, on enabling or when ApplyForce is called, and disables them
 * after a delay. Pieces disabled in this way are passed over by later pushes.
 */
using Vantor.Gameplay.Avatars;

namespace Vantor.Gameplay.Props;

/// <summary>Blows loose pieces apart, and fixes them where they lie some seconds later.</summary>
public sealed class ApplyForceOnObject : Component
{
    public bool ApplyOnEnable { get; set; }
    public IReadOnlyList<Debris> Objects { get; set; } = [];
    public float ForceStrength { get; set; } = 1;
    public Vector3 ForceDirection { get; set; }
    public ForceMode ForceMode { get; set; }

    /// <summary>They also fly away from the hero, and are pushed off their middle by <see cref="ForcePositionOffset"/>.</summary>
    public bool UsePlayerPosition { get; set; }

    public Vector3 ForcePositionOffset { get; set; }
    public float TimeUntilKinematic { get; set; } = 5;

    public void ApplyForce(float strength, Vector3 direction)
    {
        Vector3? hero = UsePlayerPosition ? PlayerController.Walking?.Position : null;
        // Copied, so that the delayed step reaches the pieces pushed here even if Objects has been
        // replaced.
        Debris[] pieces = [.. Objects.Where(piece => piece.OrNull is { IsEnabled: true })];
        foreach (Debris piece in pieces)
        {
            // The subtraction comes before the ??, so without a hero the result is null and
            // becomes zero.
            Vector3 away = piece.Position - hero ?? Vector3.Zero;
            // Only the direction counts, not the distance. Normalizing a zero vector would give
            // NaN.
            away = away.Length() > 1e-5f ? Vector3.Normalize(away) : Vector3.Zero;
            piece.Push((away + direction) * strength, ForceMode, UsePlayerPosition ? ForcePositionOffset : default);
        }
        Run(async token =>
        {
            await Frame.Delay(TimeUntilKinematic, token);
            // A piece may be gone by now, hence OrNull.
            Array.ForEach(pieces, piece => piece.OrNull?.IsEnabled = false);
        });
    }

    protected override void OnEnable()
    {
        if (ApplyOnEnable)
            ApplyForce(ForceStrength, ForceDirection);
    }
}
