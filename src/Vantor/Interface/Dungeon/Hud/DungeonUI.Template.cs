/*
 * Assembles the HUD for a dungeon or for the town out of parts that are mostly built by the field
 * initializers. Both templates start with AddCommonParts, which sets up the canvases, and then
 * call the Add methods of their own layout, which position parts through Place. A part that a
 * layout leaves out still exists, so code can update it without asking which layout is in use.
 * AddLayer records the canvases it makes in a list that the popups use to silence and hide the
 * HUD.
 */
using Vantor.Interface.Dungeon.Fight;
using Vantor.Interface.Dungeon.Map;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;
using static Vantor.Interface.Widgets.InstructionTarget;
using static Vantor.Interface.Widgets.InstructionTooltip;

namespace Vantor.Interface.Dungeon.Hud;

// Every HUD has all parts. Each of the two layouts puts those on the screen that it needs.
partial class DungeonUI
{
    const float Edge = 24, CornerButtonSize = 78, CornerGap = 12;

    public static readonly Template<DungeonUI, Panel> DungeonTemplate = new("HUD", (hud, root) =>
    {
        hud.AddCommonParts(root);
        hud.AddHeroValues(root);
        hud.AddTask(root);
        hud.AddCornerButtons(root);
        hud.AddFightControls(root);
        // This layout places no counters for coins, trophies or experience, so all three targets
        // are the backpack. AddTownStrip points them at the real counters instead.
        hud.CoinIconTarget = hud.TrophyIconTarget = hud.XpLevelIconTarget = hud._backpackButton.Icon;
    });

    public static readonly Template<DungeonUI, Panel> CityTemplate = new("HUD", (hud, root) =>
    {
        hud.AddCommonParts(root);
        hud.AddTownStrip(root);
        // From here on the badge methods have an effect, as they skip their work while this is
        // null.
        hud.CityBottomBar = root.Create(BottomBar.Template);
    });

    /// <summary>
    /// PauseForAsync turns off the input of these canvases, and ShowSettingsAsync hides all but the
    /// one of the ground. A canvas that isn't in the list is reached by neither, so new layers
    /// should come from AddLayer.
    /// </summary>
    readonly List<Canvas> _canvases = [];
    readonly PoolGauge _health = new("Health", "heart", Theme.Health, width: 370), _mana = new("Mana", "mana", Theme.Mana, width: 280);
    readonly BuffBadge _damageBuff = new("attack_up", "", "TooltipDamageBuff"), _attackSpeedBuff = new("speed_up", "%", "TooltipAttackSpeedBuff");
    readonly CoinCounter _coins = new(new Pill("coin", 184) { Name = "Coins" });
    readonly Pill _trophyCounter = new("trophy", 144) { Name = "Trophies" };
    readonly IconButton _settingsButton = CornerButton("Settings", "gear", Key.Escape);
    readonly IconButton _questGoalButton = CornerButton("Goals", "quest", Key.G), _backpackButton = CornerButton("Backpack", "bag", Key.B);
    readonly Badge _lootBadge = new() { Name = "New loot", IsActive = false };
    readonly GateKeysContainer _gateKeys = new();
    readonly Bar _actionRing = new() { Shape = BarShape.Round, Thickness = 5, Anchor = Anchor.Fill, Margin = 15 };
    readonly ProgressChallengeNotificationContainer _toasts = ProgressChallengeNotificationContainer.Template.Build();

    /// <summary>Fills the window and takes the clicks and drags that no button does. Keys walk only while the pointer could reach it.</summary>
    public Element Background { get; } = new Panel { Name = "Background", TakesPointer = true, Repeats = Repeats.Expected, Anchor = Anchor.Fill };

    public RoundButton ActionButton { get; } = new("hand", Key.E, 160) { Name = "Action", IsReady = true, IsActive = false };

    /// <summary>Has a canvas of its own, which the open map lifts above its backdrop.</summary>
    public Button MapButton { get; } = CornerButton("Map", "map", Key.M);

    public Element SettingsButtonContainer => _settingsButton;
    public HeldButton EscapeButton { get; } = RetreatButton();
    public Label EscapeLabel { get; } = new() { Style = Style.Number, Wraps = false, IsActive = false };

    public Element TaskContainer { get; } = new Board("hud") { Name = "Task", Height = 62, Padding = new(16, 0, 26, 0), IsActive = false };
    public Icon TaskIcon { get; } = new(null, 56);
    public Label TaskLabel { get; } = new() { Style = Style.Strong.At(28), Wraps = false };
    public Icon TaskCheckMark { get; } = new("check", 44) { IsActive = false };

    /// <summary>
    /// These three start as null in spite of their types. Each template has to set them before
    /// anything reads them.
    /// </summary>
    public Element CoinIconTarget { get; private set; } = null!;
    public Element TrophyIconTarget { get; private set; } = null!;
    public Element XpLevelIconTarget { get; private set; } = null!;

    public VirtualJoystick VirtualJoystick { get; } = VirtualJoystick.Template.Build();
    public ScreenEffectOverlay ScreenEffectOverlay { get; } = ScreenEffectOverlay.Template.Build();
    public PetActiveSkillButton PetButton { get; } = PetActiveSkillButton.Template.Build();
    public MapUI Map { get; } = MapUI.Template.Build();

    /// <summary>Toasts. While it is hidden they wait.</summary>
    public Panel News { get; } = new() { Name = "News" };

    /// <summary>
    /// AddFightControls fills this and EnemyInfo, so both stay null in the town, while
    /// CityBottomBar stays null in a dungeon.
    /// </summary>
    public SpellBook? SpellBook { get; private set; }
    public EnemyInfo? EnemyInfo { get; private set; }
    public BottomBar? CityBottomBar { get; private set; }

    /// <summary>
    /// Static, because field initializers call it and can't use the instance. The braces after
    /// Children add the key cap to what the button already holds and don't replace it.
    /// </summary>
    static IconButton CornerButton(string name, string icon, Key key) => new(icon, CornerButtonSize)
    {
        Name = name,
        Key = key,
        Children = { new KeyCap(key) { Anchor = Anchor.Bottom, Margin = new(0, 0, 0, -24) } },
    };

    /// <summary>
    /// Place 0 is nearest to the corner, and each further place adds 78 + 12 = 90 to the right
    /// margin. Place 3 is thus 270 further in than place 0.
    /// </summary>
    static Edges FromCorner(int place) => new(0, Edge, Theme.Far + (place * (CornerButtonSize + CornerGap)), 0);

    /// <summary>
    /// Returns the HeldButton component and not the button it sits on, so the layout reaches the
    /// element through its Object. The button's own shade serves as the progress image.
    /// </summary>
    static HeldButton RetreatButton()
    {
        var button = new RoundButton("retreat", Key.R, 132) { Name = "Retreat", IsActive = false, Shade = { Shape = BarShape.Round } };
        button.Children.Add(new Label("Retreat", Style.Number.At(24)) { Anchor = Anchor.Bottom, Margin = new(0, 0, 0, -30), Wraps = false });
        return button.PoppingUp().Add<HeldButton>(held => held.ProgressImage = button.Shade);
    }

    /// <summary>
    /// The part must really be an Element, or the cast throws. Its own anchor and margin are
    /// overwritten.
    /// </summary>
    static void Place(Element holder, SceneObject part, Anchor anchor, Edges margin)
    {
        Element element = holder.Put((Element)part);
        (element.Anchor, element.Margin) = (anchor, margin);
    }

    Panel AddLayer(Panel layer, int order)
    {
        _canvases.Add(layer.Add<Canvas>(canvas => canvas.Order = order));
        return layer;
    }

    void AddCommonParts(Panel root)
    {
        AddLayer(root, CanvasOrder.Hud);
        // The extra panel gives Background a canvas apart from the other parts, which
        // ShowSettingsAsync can leave visible while it hides the rest.
        AddLayer(root.Put(new Panel { Name = "Ground", Children = { Background } }), CanvasOrder.Ground);
        // Clear of the buttons of shops and dialogs, and below the hint about challenges, which always comes with a toast.
        Place(AddLayer(root.Put(News), CanvasOrder.Toasts), _toasts.Object, Anchor.TopRight, new(0, 250, 40, 0));

        VirtualJoystick.Object.IsActive = false;
        root.Children.Add(VirtualJoystick.Object);
        root.Children.Add(ScreenEffectOverlay.Object);
        // The overlay brings its own canvas, so it is listed by hand and not through AddLayer. Its
        // template must contain one: the exclamation mark checks nothing, and a null in the list
        // would only fail once a popup opens.
        _canvases.Add(ScreenEffectOverlay.Object.Find<Canvas>()!);
        root.Children.Add(Map.Object);

        // The ring goes into the holder of the icon, which must therefore have one by now.
        ActionButton.Icon.Holder!.Children.Add(_actionRing);
        Place(root, ActionButton.PoppingUp(), Anchor.BottomRight, 44);
    }

    void AddHeroValues(Panel root)
    {
        var buffs = new Row { Spacing = 12, Margin = new(10, 4, 0, 0), Children = { _damageBuff, _attackSpeedBuff } };
        Place(root, new Column { Spacing = Theme.Near, Children = { _health, _mana, buffs } }, Anchor.TopLeft, Edge);
    }

    void AddTask(Panel root)
    {
        TaskContainer.Children.Add(new Row { Anchor = Anchor.Centre, Spacing = Theme.Gap, Children = { TaskIcon, TaskLabel, TaskCheckMark } });
        TaskContainer.Add<TooltipTrigger>(tooltip => tooltip.TextId = "TooltipQuestGoal");
        Place(root, TaskContainer, Anchor.Top, Edge);
    }

    void AddCornerButtons(Panel root)
    {
        // ShowGoalsAsync and ShowBackpackAsync raise audio events of their own on opening, so a
        // click sound would come on top. The settings button keeps its sound, as ShowSettingsAsync
        // raises none.
        _questGoalButton.Sound = _backpackButton.Sound = null;
        _backpackButton.Children.Add(_gateKeys);
        _backpackButton.Children.Add(_lootBadge);
        AddMapButton(root, FromCorner(3));   // outermost, since it leaves in every fight
        Place(root, _questGoalButton, Anchor.TopRight, FromCorner(2));
        Place(root, _backpackButton, Anchor.TopRight, FromCorner(1));
        Place(root, _settingsButton, Anchor.TopRight, FromCorner(0));

        Mark(_questGoalButton, InstructionTargetId.QuestGoals, TooltipDirection.Up);
        Mark(_backpackButton, InstructionTargetId.Backpack, TooltipDirection.Up);
        Mark(MapButton, InstructionTargetId.Map, TooltipDirection.Up);
    }

    /// <summary>
    /// Both layouts come through here with their own margin. AddLayer also lists the button's
    /// canvas, so the map button goes deaf with the rest while a popup is open.
    /// </summary>
    void AddMapButton(Panel root, Edges margin) =>
        Place(AddLayer(root.Put(new Panel { Name = "Map corner" }), CanvasOrder.Hud), MapButton, Anchor.TopRight, margin);

    void AddFightControls(Panel root)
    {
        // Shared by the spell book and the pet button, so that both keep the same distance from
        // the bottom.
        const float Foot = 42;
        (SpellBook, EnemyInfo) = (SpellBook.Template.Build(), EnemyInfo.Template.Build());
        // Comes from a template and is switched off here. The retreat button and its label already
        // start inactive through their initializers.
        PetButton.Object.IsActive = false;
        Place(root, EnemyInfo.Object, Anchor.TopLeft, new(34, 214, 0, 0));
        Place(root, SpellBook.Object, Anchor.Bottom, new(0, 0, 0, Foot));
        Place(root, PetButton.Object, Anchor.Bottom, new(664, 0, 0, Foot));
        Place(root, EscapeButton.Object, Anchor.BottomLeft, new(54, 0, 0, 48));
        Place(root, EscapeLabel, Anchor.BottomLeft, new(40, 0, 0, 204));
    }

    /// <summary>The counters stay bright above shops and dialogs, which have none of their own.</summary>
    void AddTownStrip(Panel root)
    {
        Panel strip = AddLayer(root.Put(new Panel { Name = "Counters" }), CanvasOrder.Counters);
        ExperienceBar experience = ExperienceBar.Template.Build();
        var counters = new Row { Spacing = Theme.Inner, IgnoresPointer = true, Children = { _trophyCounter, _coins.Pill } };
        Place(strip, experience.Object, Anchor.TopLeft, new(54, 22));
        Place(strip, counters, Anchor.TopRight, new(210, 22));
        // Smaller than in a dungeon, so FromCorner's steps don't fit and the margins are given
        // outright. The settings button takes up 36 to 104 from the right and the map button 116
        // to 184, which keeps a gap of 12 and stays clear of the counters at 210.
        _settingsButton.Width = _settingsButton.Height = MapButton.Width = MapButton.Height = 68;
        Place(root, _settingsButton, Anchor.TopRight, new(36, 14));
        AddMapButton(root, new(116, 14));
        (CoinIconTarget, TrophyIconTarget, XpLevelIconTarget) = (_coins.Pill.Icon, _trophyCounter.Icon, experience.Star);
    }
}
