using Vantor.Audio;
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters.Specs;
using Vantor.Gameplay.Models;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Interface.Popups;

namespace Vantor.Gameplay.Encounters;

/// <summary>A pet in a cage. Once freed it follows the hero, and is his if he leaves by the portal.</summary>
public sealed class PetEncounter : Component, IEncounter
{
    const float CaptiveScale = 0.7f, LeapLength = 1.9f;

    static readonly Motion Leap = new(0.45f, Ease.Out, Delay: 0.25f);

    PetEncounterSpec _spec = new(PetType.Tiger, Level: 1);
    Model _cage = null!;
    Model _captive = null!;
    PointLight _glow = null!;

    string Species => _spec.PetType.ToString().ToLowerInvariant();

    public static Template<PetEncounter> TemplateFor(string model) => new(model, encounter =>
    {
        encounter._cage = encounter.Object.AddProp(model).KeepBelowEyeLevel();
        encounter.Object.Add<TurnedToCamera>();
        encounter._glow = encounter.Object.AddGlow(0.9f, EncounterLooks.Gold, strength: 1.8f, range: 4.5f, particles: ParticleStyles.Glitter);
    });

    public void FromSpec(PetEncounterSpec spec) => _spec = spec;

    /// <summary>Returns the pet that has come out.</summary>
    public async Task<PetController> ResolveAsync(CharacterData hero, PlayerController avatar, CancellationToken token)
    {
        StoryRecord story = StoryRecord.FromCSV($"PetFound {_spec.PetType}");
        Pet pet = Pet.CreatePet(_spec.PetType, _spec.Level)!;
        _captive.Destroy();
        PetController freed = Object.Spawn(PetController.TemplateFor(pet), Position, Object.Rotation);
        await Prefabs.Instance.PetFoundPopup.ShowAsync(dialog => dialog.OpenAsync(hero.CurrentDungeonQuest, story, freed, token));
        OpenCage();
        hero.AddPet(pet);
        LeapOutAsync(freed.Object, avatar.Position).Drop(this);
        freed.PlayOutOfCageAnimation(() => freed.Initialize(pet, avatar.Object, onLowHealth: null, shouldShowHealthBar: false));
        return freed;
    }

    /// <summary>Only a figure waits behind the bars; the pet itself comes to life when the hero is here.</summary>
    protected override void OnStart() => _captive = Object.AddModel(Species, scale: CaptiveScale);

    /// <summary>Through the door, so that it is in the open when it shows its joy.</summary>
    async Task LeapOutAsync(SceneObject pet, Vector3 hero)
    {
        Vector3 beforeTheDoor = Position + (Object.Forward * LeapLength);
        Vector3 landing = Game.World.Find<Ground>()!.Mesh.FindNearest(Vector3.Lerp(beforeTheDoor, hero, 0.3f), reachableFrom: hero) ?? hero;
        await pet.Animate(Leap, t => pet.Position = Vector3.Lerp(Position, landing, t), Token);
        VantorAudio.HandleAudioEvent($"pet_{Species}", pet);
    }

    void OpenCage()
    {
        VantorAudio.HandleAudioEvent("summon", Object);
        Object.Spawn(EncounterLooks.Glitter, Position);
        _cage.Open(Token).Drop(this);
        _glow.Object.IsActive = false;
    }
}
