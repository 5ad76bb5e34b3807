/*
 * Public Display methods turn game events into floating elements along two paths. Texts and
 * numbers go through ShowText, which waits, takes an element, shows it at the source and then
 * moves it off other elements and the boxes from FindWhatMustStayClear. Item cards take their
 * element at once and hand it the delay. Both paths draw on GetOrCreate, which keeps a pool per
 * template and also lists its elements in one shared list, so that texts can dodge elements of
 * other kinds.
 */
using System.Globalization;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Items;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Gameplay.Avatars;

/// <summary>
/// Shows all the texts, numbers and cards that float up from a scene's characters, and uses each element again when it has faded.
/// Delays are seconds of game time.
/// </summary>
public sealed class CharacterEffectContainer : Component
{
    public static readonly Template<CharacterEffectContainer> Template = new Template<CharacterEffectContainer, Panel>("Floating", (_, panel) =>
    {
        panel.IgnoresPointer = true;
        // One step above the ground order, and without input, so the floating elements don't take
        // clicks meant for what lies below.
        panel.Add<Canvas>(canvas => (canvas.Order, canvas.TakesInput) = (CanvasOrder.Ground + 1, false));
    });

    /// <summary>
    /// Refilled by each call of FindWhatMustStayClear and returned itself, so a result holds only
    /// until the next call.
    /// </summary>
    readonly List<Box> _keptClear = [];
    /// <summary>
    /// Keyed by template and not by class, because Status and Battle texts share one class, as do
    /// Gained and Lost cards, and must not be swapped.
    /// </summary>
    readonly Dictionary<Template, List<FloatingEffect>> _pools = [];
    readonly List<FloatingEffect> _all = [];

    public void DisplayText(SceneObject source, string message, Colour color, float delay, float offsetDistance) =>
        ShowText(FlyingTextEffect.Status, source, null, color, message, delay, offsetDistance);

    public void DisplayEffect(
        SceneObject source, EffectIcon icon, Colour color, int delta, bool displayPlus, bool displayPercent, bool showLabel,
        float delay, bool fromBattle, float offsetDistance)
    {
        // The format's sections are for positive, negative and zero. With displayPlus and
        // displayPercent 12 becomes "+12%", without them "12"; -12 keeps its minus either way, and
        // 0 gets no sign.
        string number = delta.ToString(displayPlus ? "+#;-#;0" : "#;-#;0", CultureInfo.InvariantCulture) + (displayPercent ? "%" : "");
        Template<FlyingTextEffect> kind = fromBattle ? FlyingTextEffect.Battle : FlyingTextEffect.Status;
        // Without the label the text is empty and the icon stands alone.
        ShowText(kind, source, icon.Sprite(), color, showLabel ? number : "", delay, offsetDistance);
    }

    public void DisplayDodge(SceneObject source) =>
        ShowText(FlyingTextEffect.Status, source, EffectIcon.Dodge.Sprite(), PlayerTweakable.Instance.Effects.DodgeColor, text: "", 0, scatter: 0);

    /// <summary>
    /// The icon is written into the text itself, so no separate sprite is passed.
    /// </summary>
    public void DisplayBattleDamageTextAsEffect(
        SceneObject source, EffectIcon iconType, int damage, Colour color, float delay, float offsetDistance) =>
        ShowText(FlyingTextEffect.Battle, source, null, color, $"{iconType.Inline()}{damage}", delay, offsetDistance);

    public void DisplayLootReceived(Vector3 position, Item item, float delay, bool shouldStayOnScreen) =>
        DisplayItemReceived(position, item.GetName(), item.Rarity, Sprites.Find(item.SpriteName), delay, shouldStayOnScreen);

    public void DisplayItemReceived(Vector3 position, string text, string? sprite, float delay, bool shouldStayOnScreen) =>
        DisplayItemReceived(position, text, Rarity.Common, sprite, delay, shouldStayOnScreen);

    public void DisplayItemReceived(Vector3 position, string text, Rarity rarity, string? sprite, float delay, bool shouldStayOnScreen) =>
        GetOrCreate(LootReceivedEffect.Gained).Display(position, text, rarity, sprite, delay, shouldStayOnScreen);

    public void DisplayNegativeItemReceived(Vector3 position, string text, string? sprite, float delay, bool shouldStayOnScreen) =>
        GetOrCreate(LootReceivedEffect.Lost).Display(position, text, Rarity.Common, sprite, delay, shouldStayOnScreen);

    /// <summary>A text takes its element and its place only after the wait.</summary>
    void ShowText(Template<FlyingTextEffect> kind, SceneObject source, string? sprite, Colour colour, string text, float delay, float scatter) =>
        Run(async token =>
        {
            // Waiting comes first because an element counts as idle until it is displayed: two
            // waiting texts could otherwise pick the same one. It also means the source's position
            // is read when the text appears, so the text starts where a moving character is by
            // then.
            await Frame.Delay(delay, token);
            FlyingTextEffect effect = GetOrCreate(kind);
            effect.Display(source.Position, sprite, colour, text, scatter);
            // Comes after Display, which gives the element the text and place that the dodging
            // starts from. The list passed includes the element itself.
            effect.Dodge(_all, FindWhatMustStayClear());
        });

    /// <summary>The health bars, the hero's seconds of invisibility, and his body: an enemy's number on it would read as his own.</summary>
    List<Box> FindWhatMustStayClear()
    {
        _keptClear.Clear();
        foreach (HealthBar bar in Game.World.FindAll<HealthBar>())
        {
            // Bars of the dead are left out, so texts may cover them.
            if (bar.Health > 0)
                _keptClear.Add(bar.Sign.BoxOnScreen);
        }
        if (PlayerController.Walking is { } hero)
        {
            if (hero.BodyOnScreen is { } body)
                _keptClear.Add(body);
            if (hero.InvisibilityStatus.IsActive)
                _keptClear.Add(hero.InvisibilityStatus.BoxOnScreen);
        }
        return _keptClear;
    }

    T GetOrCreate<T>(Template<T> template) where T : FloatingEffect, new()
    {
        if (!_pools.TryGetValue(template, out List<FloatingEffect>? pool))
            _pools[template] = pool = [];
        // The cast also covers a search that finds nothing, since null doesn't match T. A pool
        // holds only what its own template created, so an idle element has the right type.
        if (pool.Find(effect => !effect.IsPlaying) is T idle)
            return idle;
        T created = Object.Create(template);
        pool.Add(created);
        // Elements are never taken out of either list, so their number grows to the most that were
        // needed at one time.
        _all.Add(created);
        return created;
    }
}
