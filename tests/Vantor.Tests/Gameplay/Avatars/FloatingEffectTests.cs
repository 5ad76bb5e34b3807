/*
 * Checks the texts, cards and signs that appear over the scene by asking the hall's effects for
 * them, running frames and reading what is visible. Delays count in game time, so a test decides
 * through the length of its runs whether an element waits, plays or is done. Elements are children
 * of the effects object and stay there after use, which lets a test count them to prove reuse.
 */
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Triggers;
using Vantor.Hero.Items;
using Vantor.Hero.Loot;
using Vantor.Interface.Widgets;
using Vantor.Prototypes.Avatars;

namespace Vantor.Tests.Gameplay.Avatars;

public class FloatingEffectTests : HallTest
{
    [Theory]
    [InlineData(0, true, false, true, "0")]
    [InlineData(-7, true, false, true, "-7")]
    [InlineData(12, true, true, true, "+12%")]
    [InlineData(12, false, true, true, "12%")]
    [InlineData(12, true, true, false, "")]
    public void Numbers_are_written_as_asked(int delta, bool plus, bool percent, bool label, string text)
    {
        // The plus sign is for positive numbers: 0 stays "0" and -7 keeps its own minus although a
        // plus was asked for. With the label off an effect is still visible, but its text is
        // empty.
        Hall.Effects.DisplayEffect(Hero.Object, EffectIcon.Mana, Colour.White, delta, plus, percent, label, delay: 0, fromBattle: false, 0);

        Game.RunFrame();

        Assert.Equal([text], Floating);
    }

    [Fact]
    public void A_bag_of_loot_is_shown_piece_by_piece()
    {
        Item bow = TrainingHall.Forge(ItemType.Bow, Rarity.Epic);
        Dictionary<string, double> firstSeen = [];
        double start = Time.Elapsed;

        // Coins of zero must leave no text, whereas mana of zero is written as "0" at the end of
        // the queue.
        Hero.AnimateLootReceived([new LootDropHealth(15), new LootDropCoins(0), new LootDropItem(bow), new LootDropCoins(40), new LootDropMana(0)]);
        for (int frame = 0; frame < 240; frame++)
        {
            Game.RunFrame();
            // TryAdd keeps the first sighting and ignores the later frames; rounding to tenths
            // absorbs the length of a frame.
            foreach (string text in Floating)
                firstSeen.TryAdd(text, Math.Round(Time.Elapsed - start, 1));
        }

        Assert.Equal(new Dictionary<string, double> { ["15"] = 0, [$"{bow.GetName()} Epic"] = 0.5, ["+40"] = 0.8, ["0"] = 1.1 }, firstSeen);
        Assert.Empty(Floating);
    }

    [Fact]
    public void Elements_are_used_again_but_not_while_they_wait_or_play()
    {
        for (int round = 0; round < 3; round++)
        {
            // The delayed card is asked for first, so that handing its waiting element to the next
            // request would lose "Late" and be noticed.
            Hall.Effects.DisplayItemReceived(Vector3.Zero, "Late", sprite: null, delay: 1, shouldStayOnScreen: false);
            Hall.Effects.DisplayItemReceived(Vector3.Zero, "Early", sprite: null, delay: 0, shouldStayOnScreen: false);
            Hall.Effects.DisplayBattleDamageTextAsEffect(Hero.Object, EffectIcon.Fire, 37, Colour.White, delay: 0, offsetDistance: 1);
            Game.Run(seconds: 0.2f);
            Assert.Equal(["Early", "<sprite name=\"Fire\" tint=1>37"], Floating);
            // Long enough for the late card to appear and all three to finish, which frees their
            // elements for the next round.
            Game.Run(seconds: 4);
        }

        // Nine requests in three rounds of three need no more than three elements.
        Assert.Equal(3, Hall.Effects.Object.Children.Count);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_card_far_from_the_middle_is_kept_on_the_screen_if_asked(bool shouldStay)
    {
        // The spot lies far to the side, so a card that may leave the screen must not have its
        // right edge at 1910, and one that must stay has it exactly there.
        Hero.AnimateReceived(new(30, 0, 25), "Pike", Rarity.Rare, sprite: null, shouldStay);

        Game.Run(seconds: 0.5f);

        Box card = ((Element)Hall.Effects.Object.Children[0]).BoxOnScreen;
        Assert.Equal(shouldStay, MathF.Abs(card.Corner.X + card.Size.X - 1910) < 0.1f);
    }

    [Fact]
    public void Numbers_bars_and_notes_of_somebody_far_up_the_screen_stay_below_the_top_row()
    {
        // Finds the ground under a point high in the window and goes three units up from it, which
        // puts the head higher still on the screen.
        SceneObject head = Hall.Scene.Child("Head", at: Game.Camera!.ToGround(new(960, 260))!.Value + new Vector3(0, 3, 0));
        HealthBar bar = head.Create(HealthBar.Template);
        bar.Configure(100, isRequiredMonster: false);
        ProximityInfo note = head.Create(ProximityInfo.Template);
        note.SetText("Free the tiger");
        note.OnEnter();

        // Three equal numbers at one spot in one frame must all remain visible, and none may be
        // pushed into the top row.
        for (int number = 0; number < 3; number++)
            Hall.Effects.DisplayBattleDamageTextAsEffect(head, EffectIcon.None, 37, Colour.White, delay: 0, offsetDistance: 0);
        Game.Run(seconds: 0.6f);

        Assert.Equal(["37", "37", "37"], Floating);
        Element[] signs = [bar.Sign, note.Object.Find<Canvas>()!.Root, .. Hall.Effects.Object.Children.Cast<Element>()];
        Assert.All(signs, sign => Assert.InRange(sign.BoxOnScreen.Corner.Y, 125, 300));

        // Further up, the health bar is hidden instead of being held below the row, and one frame
        // must be enough for that.
        head.Position = Game.Camera.ToGround(new(960, 60))!.Value + new Vector3(0, 3, 0);
        Game.RunFrame();
        Assert.False(bar.Sign.Canvas!.IsShown);
    }
}
