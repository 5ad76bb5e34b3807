/*
 * Builds the altar's look and plays what follows a choice. The template makes stone, light and
 * halo in violet before any blessing is known; OnStart adds the two gifts from _spec, so FromSpec
 * must have run by then. ShowGift, which ResolveAsync calls once a blessing is taken, uses these
 * objects up: it ends with the light and one gift destroyed and the halo off.
 */
using Vantor.Audio;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Encounters;

partial class AltarEncounter
{
    const float GlowStrength = 2.2f, FlareSeconds = 0.375f, FadeSeconds = 1.125f;

    static readonly Colour SpentStone = new(150, 150, 165);

    Model _stone = null!;
    Model _leftGift = null!;
    Model _rightGift = null!;
    DecalView _halo = null!;
    PointLight _glow = null!;

    /// <param name="location">The name of the place's scene; some places have an altar of their own.</param>
    public static Template<AltarEncounter> TemplateFor(string model, string location = "") => new(model, altar =>
    {
        altar._stone = altar.Object.AddProp(EncounterLooks.ModelAt(location, model)).KeepBelowEyeLevel();
        altar.Object.Add<TurnedToCamera>();
        altar._glow = altar.Object.AddGlow(1.7f, EncounterLooks.Violet, GlowStrength, range: 5.5f, particles: ParticleStyles.Magic);
        altar._halo = altar.Object.Add<DecalView>(halo => (halo.Size, halo.Colour) = (new(5), EncounterLooks.Violet));
    });

    protected override void OnStart()
    {
        _leftGift = Object.AddModel(LookOf(_spec.LeftBlessingName).Model, at: new(0.6f, 1.1f, 0), scale: 1.2f);
        _rightGift = Object.AddModel(LookOf(_spec.RightBlessingName).Model, at: new(-0.6f, 1.1f, 0), scale: 1.2f);
    }

    /// <summary>
    /// Gives the gift's model and the flare's colour for a name that Bless also switches on, so a
    /// new blessing needs a case in both. An unknown name throws as early as OnStart.
    /// </summary>
    static (string Model, Colour Colour) LookOf(string blessing) => blessing switch
    {
        "Health" => ("heart", UITweakable.Instance.AltarDecalColorHealth),
        "Mana" => ("potion_blue", UITweakable.Instance.AltarDecalColorMana),
        "Damage" => ("buff_damage", UITweakable.Instance.AltarDecalColorDamage),
        "AttackSpeed" => ("buff_speed", UITweakable.Instance.AltarDecalColorAttackSpeed),
        _ => throw new NotImplementedException($"Blessing {blessing} is not implemented"),
    };

    /// <summary>The chosen gift leaps off the stone, the other shrinks away, and the altar flares up once in the blessing's colour.</summary>
    void ShowGift(bool isLeft, Colour colour) => Run(async token =>
    {
        (Model taken, Model other) = isLeft ? (_leftGift, _rightGift) : (_rightGift, _leftGift);
        VantorAudio.HandleAudioEvent("altar", Object);
        taken.PickUp().Drop(this);
        other.ScaleTo(0.01f, 0.5f).Drop(this);
        await Object.Animate(FlareSeconds, t => Shine(EncounterLooks.Violet.Mix(colour, t), 1 + (2 * t)), token);
        // Starts where the flare ended, at 1 + 2 * 1 = 3, so the light falls from 2.2 * 3 = 6.6 to
        // 0 without a jump.
        await Object.Animate(FadeSeconds, t =>
        {
            Shine(colour.WithAlpha(1 - t), 3 * (1 - t));
            _stone.View.Tint = Colour.White.Mix(SpentStone, t);
        }, token);
        // By now 1.5 seconds have passed, and the shrinking was given only 0.5.
        other.Destroy();
        _glow.Object.Destroy();
        _halo.IsEnabled = false;
    });

    /// <summary>
    /// The halo fades through its alpha, the light through its strength alone, hence the alpha of
    /// 1.
    /// </summary>
    void Shine(Colour colour, float strength) =>
        (_halo.Colour, _glow.Colour, _glow.Strength) = (colour, colour.WithAlpha(1), GlowStrength * strength);
}
