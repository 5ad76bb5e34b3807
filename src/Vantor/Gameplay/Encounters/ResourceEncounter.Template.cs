/*
 * Gives a resource its looks and sound, and plays what is seen when it is used. TemplateFor finds
 * the model's name in Looks and sets the type, icon, sound, model and glow from it. ShowUse,
 * called by Use once the contents have been handed out, picks the ending by type: a fountain runs
 * dry or turns poisonous, a chest opens, and other things are picked up.
 */
using Vantor.Audio;
using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Encounters;

partial class ResourceEncounter
{
    /// <summary>Small finds are shown larger than life, or nobody would see them from the camera's height.</summary>
    const float FindScale = 1.5f, ChestScale = 1.25f;

    /// <summary>
    /// Sets the pace of both fountain endings, in seconds.
    /// </summary>
    static readonly Motion Souring = 1.5f;

    /// <summary>
    /// Keyed by the template's model name, so a new resource needs a row here. A fountain must have
    /// a glow colour, because RunDry and TurnPoisonous use its light without a null check.
    /// </summary>
    static readonly Dictionary<string, Look> Looks = new()
    {
        ["bottle_health"] = new(ResourceEncounterType.Potion, "icons/heart", "potion", EncounterLooks.Rose),
        ["bottle_mana"] = new(ResourceEncounterType.Potion, "icons/mana", "potion", EncounterLooks.Azure),
        ["fountain"] = new(ResourceEncounterType.Fountain, "icons/potion", "potion", EncounterLooks.Rose),
        ["chest"] = new(ResourceEncounterType.Chest, "icons/chest", "chest"),
        ["trap_chest"] = new(ResourceEncounterType.Chest, "icons/chest", "chest"),
        ["rare_chest"] = new(ResourceEncounterType.Chest, "icons/chest", "chest", EncounterLooks.Violet),
        ["pile_small"] = new(ResourceEncounterType.CoinPile, "icons/coin", "coin"),
        ["pile_big"] = new(ResourceEncounterType.CoinPile, "icons/coin", "coin"),
        ["buff_damage"] = new(ResourceEncounterType.Buff, "icons/attack_up", "equip", EncounterLooks.Rose),
        ["buff_speed"] = new(ResourceEncounterType.Buff, "icons/speed_up", "equip", EncounterLooks.Venom),
    };

    Model _model = null!;
    PointLight? _glow;
    string _sound = "";

    /// <param name="model">Its name among the level generator's encounter templates.</param>
    /// <param name="location">The name of the place's scene; some places have a chest of their own.</param>
    public static Template<ResourceEncounter> TemplateFor(string model, string location = "") => new(model, resource =>
    {
        Look look = Looks.GetValueOrDefault(model) ?? throw new KeyNotFoundException($"No resource looks like '{model}'.");
        (resource.Type, resource.MapIcon, resource._sound) = (look.Type, look.Icon, look.Sound);
        bool isChest = look.Type == ResourceEncounterType.Chest;
        resource._model = isChest || look.Type == ResourceEncounterType.Fountain
            ? resource.Object.AddProp(EncounterLooks.ModelAt(location, model), scale: isChest ? ChestScale : 1).KeepBelowEyeLevel()
            : resource.Object.AddModel(model, scale: FindScale);
        if (isChest)
            resource._model.Add<TurnedToCamera>();
        // Without a colour _glow stays null, as for the plain chest, and OpenLid allows for that.
        if (look.Glow is not { } colour)
            return;
        resource._glow = look.Type == ResourceEncounterType.Fountain
            ? resource.Object.AddGlow(2.4f, colour, strength: 2.2f, range: 5.5f, particles: ParticleStyles.Magic)
            : resource._model.AddGlow(0.9f, colour, strength: 1.3f, range: 3);
    });

    /// <summary>
    /// A harmful chest still opens and a harmful bottle is still picked up; for them only the sound
    /// changes and the glitter is left out.
    /// </summary>
    void ShowUse()
    {
        VantorAudio.HandleAudioEvent(IsHarmful ? "hurt" : _sound, Object);
        if (!IsHarmful)
            Object.Spawn(EncounterLooks.Glitter, Position);
        if (Type == ResourceEncounterType.Fountain && IsHarmful)
            TurnPoisonous();
        else if (Type == ResourceEncounterType.Fountain)
            RunDry();
        else if (Type == ResourceEncounterType.Chest)
            OpenLid();
        else
            _model.PickUp().Drop(this);
    }

    void OpenLid()
    {
        _model.Open(Token).Drop(this);
        Object.Punch(0.35f, new(0.45f, Ease.Linear)).Drop(this);
        _glow?.Object.IsActive = false;
    }

    void RunDry()
    {
        _model.Flash(Colour.White.WithAlpha(0.6f), seconds: 0.6f);
        _glow!.Object.IsActive = false;
        Object.Animate(Souring, t => _model.View.Tint = Colour.White.Mix(new(150, 150, 175), t)).Drop(this);
    }

    /// <summary>Only a fountain has water that can turn; a chest that is seen through just stays shut.</summary>
    void TurnPoisonous()
    {
        // ResolveAsync calls this for any kind of avoided trap, so the check is needed: other
        // kinds may have no glow, and would be given a fountain's model.
        if (Type != ResourceEncounterType.Fountain)
            return;
        // Read once before the motion starts, since each step overwrites the light's colour;
        // mixing from the current colour would run ahead of t.
        Colour sweet = _glow!.Colour;
        _model.View.Model = "fountain_poisoned";
        _model.Flash(EncounterLooks.Venom, Souring.Seconds);
        _glow.Object.Get<ParticleView>()!.Style = ParticleStyles.Poison;
        Object.Animate(Souring, t => _glow.Colour = sweet.Mix(EncounterLooks.Venom, t)).Drop(this);
    }

    sealed record Look(ResourceEncounterType Type, string Icon, string Sound, Colour? Glow = null);
}
