using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Fights.Presentation;
using Vantor.Gameplay.Models;

namespace Vantor.Gameplay;

/// <summary>The hero, what he shoots and fishes with, and what befalls him.</summary>
partial class Prefabs
{
    static readonly Template<Projectile> Arrow = Projectile.Template("arrow"), Bolt = Projectile.Template("bolt_blue", Colour.Parse("#4d9bff"));
    static readonly FishingTweakable FishingGear = new(HeldPart.Rod, Effects.Ripples, Effects.Splash);

    public Template<Effect> TrapEffect => Effects.Trap;
    public Template<Effect> PoisonEffect => Effects.Poison;
    public IReadOnlyList<Template<PlayerController>> PlayerControllers => PlayerController.Templates;
    public Template<CharacterEffectContainer> CharacterEffectContainer => Gameplay.Avatars.CharacterEffectContainer.Template;
    public Template<Projectile> ProjectileArrow => Arrow;
    public Template<Projectile> ProjectileStaff => Bolt;
    public HeroAnimationSet SwordAnimator => HeroAnimationSet.Sword;
    public HeroAnimationSet BowAnimator => HeroAnimationSet.Bow;
    public HeroAnimationSet StaffAnimator => HeroAnimationSet.Staff;
    public FishingTweakable Fishing => FishingGear;

    /// <summary>The rod, and what the water does when a fish comes and when it is caught.</summary>
    public sealed record FishingTweakable(Template<HeldPart> RodPrefab, Template<Effect> FishAppearPrefab, Template<Effect> FishCaughtPrefab);
}
