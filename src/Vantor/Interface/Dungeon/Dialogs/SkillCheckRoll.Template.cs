/*
 * Builds the board on which a check is played and binds the motions to its parts. The constructor
 * fills the reels and the reroll offer, hangs the parts at fixed heights with Hang, and then
 * registers each motion name with the element it moves. RollAsync plays these motions by name and
 * OfferRerollAsync shows _offer, so names and elements have to stay in step with them.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Dialogs;

partial class SkillCheckRoll
{
    const string Appear = "SkillCheckAppearAnimation", DropReels = "SkillCheckRouletteAnimation";
    const string FlyBonus = "SkillCheckExtraAnimation", AddBonus = "SkillCheckNumberAddAnimation";
    const string Succeed = "SkillCheckSuccessAnimation", Fail = "SkillCheckFailureAnimation";

    readonly Board _board = new("window") { Width = 720, Height = 856, Anchor = Anchor.Centre, Margin = new(0, 48, 0, 0) };
    readonly Banner _band = new("", Theme.Story) { Width = 460, Height = 84 };
    readonly Label _difficulty = new() { Style = Style.Number.At(58) };
    readonly Halo _light = new(Colour.White, 680);
    /// <summary>
    /// Each shows one digit of the roll, so together they cover 00 to 99.
    /// </summary>
    readonly Reel _tens = new("Tens"), _units = new("Units");
    readonly Row _reels = new() { Spacing = 22 };
    readonly Label _bonus = new() { Name = "Bonus", Style = Style.Number.At(44).In(Theme.Good) };
    readonly Label _sum = new() { Name = "Sum", Style = Style.Number.At(88), Anchor = Anchor.Centre };
    readonly Label _reckoning = new() { Style = Style.Body.In(Theme.Muted), Anchor = Anchor.Centre };
    readonly SparkBurst _sparks = new(Theme.Good, reach: 440);
    readonly Label _verdict = new() { Name = "Verdict", Style = Style.Banner.At(60) };
    readonly Label _hint = new() { Style = Style.Body.At(24).In(Theme.Muted) };
    /// <summary>
    /// The price text is set for each offer, from the bonus that the next roll would have.
    /// </summary>
    readonly PushButton _reroll = new("Reroll", Tone.Gold, "token_reroll") { Keys = Shortcuts.Confirm, Repeats = Repeats.Barred };
    readonly PushButton _skip = new("Leave it") { Keys = Shortcuts.Cancel, Height = 58, Grow = 1 };
    readonly Pill _tokens = new("token_reroll", 130);
    readonly Column _offer = new() { Width = 620, Spacing = Theme.Near };
    readonly MotionPlayer _motions;

    /// <summary>It is hidden until its first check, and covers whatever lies behind it.</summary>
    public SkillCheckRoll()
    {
        (Anchor, IsActive, TakesPointer) = (Anchor.Fill, false, true);
        _reels.Children.Add(_tens);
        _reels.Children.Add(_units);
        _offer.Children.Add(_reroll);
        _offer.Children.Add(new Row { Spacing = Theme.Gap, Children = { _skip, _tokens } });
        var total = new Column { Anchor = Anchor.Centre, Spacing = -6, Children = { _sum, _reckoning } };

        Children.Add(_board);
        Hang(new Panel { Height = 0, Children = { _light } }, top: 400);
        Hang(_band, top: -36);
        Hang(new Label("You need", Style.Body.At(24).In(Theme.Muted)), top: 60);
        Hang(_difficulty, top: 92);
        Hang(_reels, top: 182);
        Hang(new Board("inset") { Width = 394, Height = 150, Children = { total, _sparks } }, top: 426);
        // The 272 becomes a margin on one side and -272 on the other, which shifts the label off
        // centre without narrowing its room.
        Hang(_bonus, top: 270, right: 272);
        Hang(_verdict, top: 590);
        Hang(_hint, top: 732);
        // Overlaps the place of the hint, so the hint has to be emptied before the offer is shown.
        Hang(_offer, top: 678);

        _motions = _board.AddMotions(Appear);
        _motions.Add(DropReels, _reels);
        _motions.Add(FlyBonus, _bonus);
        _motions.Add(AddBonus, _sum);
        // Both verdicts move the same label, which SetStage puts back to rest before the next
        // roll.
        _motions.Add(Succeed, _verdict);
        _motions.Add(Fail, _verdict);
    }

    /// <summary>Places are fixed, so that nothing shifts while the parts of the result come and go.</summary>
    void Hang(Element part, float top, float right = 0) => (_board.Put(part).Anchor, part.Margin) = (Anchor.Top, new(right, top, -right, 0));
}
