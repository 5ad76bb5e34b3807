/*
 * Gives the run one place to push the hero's values to, and hands each on to the gauge, counter or
 * overlay that draws it. MaxHealth has to be set before health changes, as InitHealthAndMana does,
 * because the share sent to the red glow is divided by it. From OnStart to OnDestroy it also
 * listens to the hero's challenges, passes their progress to the toasts and renews the quest
 * counters when one is finished. Coins move in OnUpdate, so the number on show can lag behind the
 * property.
 */
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>
/// What lies over a dungeon or the town. The run tells it the hero's values in every frame, so each of them returns at once when nothing has changed.
/// </summary>
public sealed partial class DungeonUI : Component, IResourceCounters
{
    CharacterData _hero = null!;

    public int MaxHealth { get; set; }

    public int Health
    {
        get => _health.Amount;
        set
        {
            if (value == _health.Amount)
                return;
            _health.Amount = value;
            // The cast keeps the fraction: 30 of 120 gives 0.25, where whole-number division would
            // give 0 and light the glow fully.
            ScreenEffectOverlay.HealthRelative = value / (float)MaxHealth;
        }
    }

    public int Mana
    {
        get => _mana.Amount;
        set => _mana.Amount = value;
    }

    public int DamageBuff
    {
        get => _damageBuff.Amount;
        set => _damageBuff.Amount = value;
    }

    /// <summary>In per cent.</summary>
    public int AttackSpeedBuff
    {
        get => _attackSpeedBuff.Amount;
        set => _attackSpeedBuff.Amount = value;
    }

    /// <summary>The counter rolls to it.</summary>
    public int Coins
    {
        // Reads the amount that the counter is rolling towards, not the one on show at the moment.
        get => _coins.Target;
        set => _coins.Target = value;
    }

    public int Trophies
    {
        get => _trophyCounter.Amount ?? 0;
        set => _trophyCounter.Amount = value;
    }

    public void InitHealthAndMana(int maxHealth, int maxMana, bool manaEnabled)
    {
        MaxHealth = maxHealth;
        _health.Init(PlayerState.CharacterData.Health, maxHealth);
        _mana.Init(PlayerState.CharacterData.Mana, maxMana);
        _mana.IsActive = manaEnabled;
    }

    public void InitCoins(int coins, bool hideUntilFirstChange) => _coins.Init(coins, hideUntilFirstChange);

    public void SetProgressChallengeColor(Colour colour) => _toasts.ConfigureNotificationColor(colour);

    /// <summary>Hiding it again is left to the run.</summary>
    public void DisplayActionButton(UITweakable.InteractionStyle style)
    {
        ActionButton.Icon.Show(style.Icon);
        ActionButton.GlowColour = _actionRing.Colour = style.ButtonColor;
        ActionButton.IsActive = true;
    }

    public void ShowFightButtons(bool retreat, bool pet)
    {
        ((Element)EscapeButton.Object).SetShown(retreat);
        ((Element)PetButton.Object).SetShown(pet);
    }

    /// <summary>Marks for a moment the spot that the hero was sent to.</summary>
    public async Task CoWaypoint(Vector3 position, CancellationToken token)
    {
        WaypointMarker marker = Object.Scene.Create(WaypointMarker.Template, position);
        try
        {
            await marker.PlayAsync(Tweakable.Instance.WaypointAnimationDuration, token);
        }
        finally
        {
            // Runs on cancellation too, so that an interrupted waypoint leaves no marker in the
            // scene.
            marker.Object.Destroy();
        }
    }

    public void PlayMapButtonAnimation(float delay) => Run(async token =>
    {
        await Frame.Delay(delay, token);
        await MapButton.PlayMotion("MapButtonAttention", token);
    });

    protected override void OnStart()
    {
        _hero = PlayerState.CharacterData;
        _hero.OnProgressTrackerUpdated += OnChallengeAdvanced;
        Run(ServePopupsAsync);
    }

    protected override void OnUpdate() => _coins.Roll(Time.Delta);

    /// <summary>
    /// The hero is still null if OnStart has not run. Without this step his event would go on
    /// holding this component and calling it after its end.
    /// </summary>
    protected override void OnDestroy() => _hero?.OnProgressTrackerUpdated -= OnChallengeAdvanced;

    void OnChallengeAdvanced(ProgressChallengeTracker tracker)
    {
        _toasts.UpdateProgress(tracker);
        if (tracker.IsFinished)
            UpdateQuestCounters();
    }
}
