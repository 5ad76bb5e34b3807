/*
 * Shows the shared widgets together on one canvas, with a skeleton in the world beside them.
 * OnStart puts up a sheet, hands its rows to AddBars, AddBadges and AddPortraits, and then starts
 * a loop of flying coins. As an IResourceCounters the component offers the icon of its coin pill
 * as the target.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay;
using Vantor.Gameplay.Models;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;
using static Vantor.Interface.Widgets.InstructionTooltip;

namespace Vantor.Prototypes.Interface;

/// <summary>The shared widgets at work: badges, bars, tooltips, portraits and flying coins. It stands in for the HUD's counters.</summary>
public sealed class WidgetScene : Component, IResourceCounters
{
    readonly Pill _coins = new("coin", 186) { Amount = 1264, Anchor = Anchor.TopRight, Margin = Theme.Far };

    public static TestScene Scene { get; } = new("widgets", scene => scene.Add<WidgetScene>());

    /// <summary>
    /// Coins, trophies and experience share one icon, as the sheet has a single pill.
    /// </summary>
    public Element CoinIconTarget => _coins.Icon;
    public Element TrophyIconTarget => _coins.Icon;
    public Element XpLevelIconTarget => _coins.Icon;

    protected override void OnStart()
    {
        Panel sheet = Object.Put(new Panel { Children = { _coins } }.OnCanvas(CanvasOrder.Hud));
        Column rows = sheet.Put(new Column { Margin = Theme.Far, Spacing = Theme.Far });
        AddBars(rows);
        AddBadges(rows.Put(new Row { Spacing = 110 }));
        AddPortraits(sheet.Put(new Row { Anchor = Anchor.BottomLeft, Margin = Theme.Far, Spacing = Theme.Gap }));
        AddEnemy();

        ((Element)sheet.Create(VirtualJoystick.Template).Object).Shift = new(1700, 560);
        sheet.Put(new Icon("trophy", 128) { Anchor = Anchor.Right, Margin = new(0, -400, 500, 0) }).Add<BlurryMirror>();
        ResourceFlyer reward = sheet.Put(new Icon("coin", 48) { Anchor = Anchor.Top, Margin = new(0, 260, 0, 0) }).Add<ResourceFlyer>();
        // Each flight is awaited before the next begins, and the loop ends when the token is
        // cancelled.
        Run(async token =>
        {
            while (!token.IsCancellationRequested)
                await ResourceFlyerCanvas.FlyAsync(reward, 8);
        });
        _coins.Add<TooltipTrigger>(trigger => trigger.TextId = "TooltipXPBar").Show();
    }

    static void AddBars(Column rows)
    {
        foreach ((Colour colour, int amount) in new[] { (Theme.Health, 45), (Theme.Mana, 130) })
        {
            // Both bars start from 100: the change to 45 goes below it and the one to 130 above,
            // so both directions are seen.
            ProgressBarWithShadow bar = rows.Create(ProgressBarWithShadow.Template(colour, width: 400));
            bar.Init(100, 100);
            bar.Change(amount);
            bar.Label.Text = $"{amount}";
        }
    }

    void AddBadges(Row row)
    {
        // Adds a button to the row and a dot to the button. The order of the calls is the order in
        // the row, so Children[0] below is the bag.
        NotificationDot On(string icon) => row.Put(new IconButton(icon, 96)).Create(NotificationDot.Template);

        On("bag").ShowCounterNotification(NotificationDot.CounterAppearance.Plain, 3);
        On("helmet").ShowCounterNotification(NotificationDot.CounterAppearance.NewItems, 2, "New!");
        On("quest").ShowCounterNotification(NotificationDot.CounterAppearance.Actionable, 0, "Claim!");
        On("map").ShowTimerNotification(Game.Clock.GetUtcNow().AddMinutes(5));
        CreateTutorialTooltip((Element)row.Children[0], "TutorialInstructionBackpack", TooltipDirection.Up);
    }

    void AddPortraits(Row row)
    {
        PetsTweakable pets = PetsTweakable.Instance;
        foreach ((string model, PortraitConfig? config) in new[]
        {
            ("hero", null), ("tiger", pets.TigerPortraitConfig), ("dragon", pets.DragonPortraitConfig),
            ("phoenix", pets.PhoenixPortraitConfig), ("treant", null),
        })
        {
            Picture picture = row.Put(new Board("inset") { Width = 358, Height = 380 }).Put(new Picture { Anchor = Anchor.Fill });
            Model figure = Object.Create(Prefabs.Instance.CharacterPortraitRenderer).InitialiseWithRawImageTarget(picture, model, config);
            if (model == "hero")
                HeroLook.All[0].Dress(figure, "Weapon_Sword");
        }
        // Child 2 is the dragon, third in the list above; a model put in before it would move the
        // tooltip to another board.
        CreateBasicTooltip((Element)row.Children[2], "A dragon likes this fish.", TooltipDirection.Down);
    }

    void AddEnemy()
    {
        // Looking down 13 and ahead 14 from here, the line of sight meets the ground at (-2, 0,
        // 0), two units beside the origin.
        SceneObject eye = Object.Child("Camera", at: new(-2, 13, -14));
        eye.Rotation = Quaternion.LookAlong(new(0, -13, 14));
        eye.Add<Camera>(camera => camera.FieldOfView = 32);
        Model skeleton = Object.AddModel("skeleton", turn: 180);
        // The offset goes by the model's own height, so a taller model would have its bar higher
        // up.
        HealthBar bar = skeleton.Create(HealthBar.Template, at: new(0, skeleton.Info.Height + 0.3f, 0));
        bar.Configure(120, isRequiredMonster: true);
        bar.Health = 48;
    }
}
