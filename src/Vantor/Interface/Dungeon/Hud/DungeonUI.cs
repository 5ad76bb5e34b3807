using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Interface.Dungeon.Fight;
using Vantor.Interface.Dungeon.Map;
using Vantor.Interface.Popups;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Dungeon.Hud;

// PENDING(hud)
public sealed class DungeonUI : Component
{
    readonly Button _settingsButton = StandIn.Button("Settings", Key.Escape);
    bool _dungeonEscaped;

    public static readonly Template<DungeonUI, Panel> DungeonTemplate = new("HUD", (ui, root) =>
    {
        ui.Build(root);
        ui.SpellBook = root.Create(SpellBook.Template);
        ui.EnemyInfo = root.Add<EnemyInfo>();
        root.Children.Add(ui.EscapeButton.Object);
        root.Children.Add(ui.EscapeLabel);
    });

    public static readonly Template<DungeonUI, Panel> CityTemplate = new("HUD", (ui, root) =>
    {
        ui.Build(root);
        ui.PetButton.Object.IsActive = false;
        ui.CityBottomBar = root.Create(BottomBar.Template);
    });

    /// <summary>Fills the window and takes the clicks and drags that no button does. Keys walk only while the pointer could reach it.</summary>
    public Element Background { get; } = new Panel { Name = "Background", TakesPointer = true, Anchor = Anchor.Fill };

    public Button ActionButton { get; } = StandIn.Button("Action", Key.E, Anchor.BottomRight);
    public Button MapButton { get; } = StandIn.Button("Map", Key.M, Anchor.Right);
    public HeldButton EscapeButton { get; } = StandIn.Button("Retreat", Key.R, Anchor.Left).Add<HeldButton>();
    public Label EscapeLabel { get; } = new() { Anchor = Anchor.Top };
    public Element SettingsButtonContainer { get; } = new Panel { Anchor = Anchor.TopRight };
    public Element TaskContainer { get; } = new Panel { Anchor = Anchor.TopLeft };
    public Label TaskLabel { get; } = new();
    public VirtualJoystick VirtualJoystick { get; private set; } = null!;
    public PetActiveSkillButton PetButton { get; private set; } = null!;
    public MapUI Map { get; private set; } = null!;
    public ScreenEffectOverlay ScreenEffectOverlay { get; private set; } = null!;
    public SpellBook? SpellBook { get; private set; }
    public EnemyInfo? EnemyInfo { get; private set; }
    public BottomBar? CityBottomBar { get; private set; }

    public int Health { get; set; }
    public int MaxHealth { get; set; }
    public int Mana { get; set; }
    public int Coins { get; set; }
    public int Trophies { get; set; }
    public int DamageBuff { get; set; }
    public int AttackSpeedBuff { get; set; }
    public string LevelName { get; set; } = "";
    public bool IsDungeonEscapeAllowed { get; set; } = true;
    public IReadOnlyDictionary<string, int> CollectedItems { get; set; } = new Dictionary<string, int>();

    public void InitHealthAndMana(int maxHealth, int maxMana, bool manaEnabled) => MaxHealth = maxHealth;
    public void InitCoins(int coins, bool hideUntilFirstChange) => Coins = coins;
    public void SetProgressChallengeColor(Colour colour) { }
    public void SetupTaskDisplay(QuestRecord? currentQuest, int initialEnemyCount) { }
    public void SetTaskProgress(int current, int target) => TaskLabel.Text = $"{current}/{target}";
    public void SetNewItemCounter(int count) { }
    public void SetCanFeedPetsNotification(bool shouldShow) { }
    public void SetMasteriesCounter(int unseenBooks, int unseenClaimableMasteries) { }
    public void UpdateQuestCounters() { }
    public void UpdateBackpackInfo(int newLootCount) { }
    public void UpdateGateKeys(IReadOnlyDictionary<string, int> collectedItems) { }
    public void DisplayActionButton(UITweakable.InteractionStyle style) => ActionButton.IsActive = true;
    public Task CoWaypoint(Vector3 position, CancellationToken ct) => Task.CompletedTask;

    public async Task WhenEscapeButtonInterruptAsync(CancellationTokenSource movementCts, CancellationToken ctsToken)
    {
        await Frame.Until(() => _dungeonEscaped, ctsToken);
        movementCts.Cancel();
    }

    /// <summary>The settings are one question here: escape from the dungeon?</summary>
    protected override void OnStart() => Run(async token =>
    {
        while (true)
        {
            await _settingsButton.NextClick(token);
            _dungeonEscaped |= await StandIn.Ask(this, token) && IsDungeonEscapeAllowed && CityBottomBar is null;
        }
    });

    void Build(Panel root)
    {
        root.Add<Canvas>();
        SettingsButtonContainer.Children.Add(_settingsButton);
        TaskContainer.Children.Add(TaskLabel);
        ActionButton.IsActive = EscapeButton.Object.IsActive = false;
        foreach (Element part in (Element[])[Background, ActionButton, MapButton, SettingsButtonContainer, TaskContainer])
            root.Children.Add(part);
        PetButton = root.Create(PetActiveSkillButton.Template);
        Map = root.Create(MapUI.Template);
        ScreenEffectOverlay = root.Child("Overlay").Add<ScreenEffectOverlay>();
        VirtualJoystick = root.Create(VirtualJoystick.Template);
        VirtualJoystick.Object.IsActive = false;
    }
}
