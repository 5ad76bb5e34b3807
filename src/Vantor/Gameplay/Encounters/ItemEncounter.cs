using Vantor.Audio;
using Vantor.GameData;
using Vantor.Gameplay.Encounters.Specs;
using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Encounters;

/// <summary>A key or a quest item that lies in the level until the hero walks over it.</summary>
public sealed class ItemEncounter : Component, IEncounter
{
    Model _model = null!;

    /// <summary>Of its row among the dungeon items.</summary>
    public string Id { get; private set; } = "";

    public bool ShouldHidePickupEffect { get; set; }

    /// <summary>The item's own picture, unless another is set.</summary>
    public string? MapIcon { get => field ?? DungeonItemRecord.GetItem(Id).LoadSprite(); set; }

    public static Template<ItemEncounter> TemplateFor(string model) => new(model, item =>
    {
        item._model = item.Object.AddModel(model, scale: 1.6f);
        item._model.AddGlow(0.7f, EncounterLooks.Gold, strength: 1.6f, range: 3.5f, particles: ParticleStyles.Glitter);
        item._model.Add<DecalView>(halo => (halo.Size, halo.Colour) = (new(1.3f), EncounterLooks.Gold));
    });

    public void FromSpec(ItemEncounterSpec spec) => Id = spec.Id;

    /// <summary>Only names the item, and at once. Counting it is up to the run.</summary>
    public Task<string> ResolveAsync(CancellationToken token) =>
        token.IsCancellationRequested ? Task.FromCanceled<string>(token) : Task.FromResult(Id);

    /// <summary>Takes it out of the level.</summary>
    public void Vanish()
    {
        VantorAudio.HandleAudioEvent("find", Object);
        Object.Spawn(EncounterLooks.Glitter, Position);
        _model.PickUp().Drop(this);
    }
}
