namespace Vantor.Gameplay.Enemies;

// What the body does on top of its clips: it throws itself into its own blows and gives way to those of others.
partial class EnemyController
{
    const float RecoilSeconds = 0.25f, RecoilMetres = 0.3f, RecoilSquash = 0.12f;
    const float LungeMetres = 0.55f;

    /// <summary>The shares of an attack's clip at which the lunge begins, is longest, and is over.</summary>
    const float LungeStart = 0.25f, LungePeak = 0.45f, LungeEnd = 0.95f;

    double _recoilEnd;
    float _recoilForce;

    float Lunge => Animator is { State: EnemyStates.Attack, Progress: var progress } && _look.Projectile is null
        ? Math.Clamp(MathF.Min((progress - LungeStart) / (LungePeak - LungeStart), (LungeEnd - progress) / (LungeEnd - LungePeak)), 0, 1)
        : 0;

    void Recoil(float force) => (_recoilForce, _recoilEnd) = (force, Time.Elapsed + RecoilSeconds);

    void Sway()
    {
        float recoil = _recoilForce * Ease.In(MathF.Max(0, (float)(_recoilEnd - Time.Elapsed) / RecoilSeconds));
        var shift = new Vector3(0, 0, (LungeMetres * Ease.InOut(Lunge)) - (RecoilMetres * recoil));
        if (shift == _model.LocalPosition)
            return;

        _model.LocalPosition = shift;
        _model.Scale = Vector3.One + (new Vector3(0.5f, -1, 0.5f) * RecoilSquash * recoil);
    }
}
