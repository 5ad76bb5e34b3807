using Vantor.Interface.Kit;

namespace Vantor.Interface.Widgets;

partial class HealthBar
{
    /// <summary>In metres above a bar's lower edge: numbers that start there don't cover it.</summary>
    public const float Room = 0.95f;

    const string Hit = "HealthBarHit";

    /// <summary>Create it on a character, at the height where its lower edge shall be.</summary>
    public static readonly Template<HealthBar> Template = new("Health bar", bar =>
    {
        var track = new Board("bar_track") { Width = 112, Height = 28, Padding = 4, Children = { bar._followBar, bar._instantBar, bar._label } };
        bar._animation = track.AddMotions(Hit);
        bar.Icons.Children.Add(bar._requiredMonsterContainer);
        var sign = new Column { IgnoresPointer = true, Spacing = 2, Children = { bar.Icons, track } };
        bar.Sign = sign.PoppingUp();
        sign.Add<Canvas>(canvas => canvas.Headroom = Theme.TopRow);
        sign.Add<CameraFacingCanvas>();
        bar.Object.Children.Add(sign);
    });

    readonly Bar _followBar = Fill(Theme.TrailOf(Theme.Health)), _instantBar = Fill(Theme.Health);
    readonly Label _label = new() { Style = Style.Number.At(27), Anchor = Anchor.Centre };
    readonly Icon _requiredMonsterContainer = new("goal_foes", 40) { IsActive = false };
    MotionPlayer _animation = null!;

    static Bar Fill(Colour colour) => new() { Image = "panels/bar_fill", Colour = colour, Anchor = Anchor.Fill };
}
