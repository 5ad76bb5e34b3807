namespace Vantor.Interface.Kit;

/// <summary>The motions of the interface that are played by name. All run in real time.</summary>
public static class Motions
{
    const float ToastWay = 520;

    static readonly Dictionary<string, (float Seconds, Func<float, Stance> At)> Known = [];

    static Motions()
    {
        AddHud();
        AddPopups();
        AddSkillCheck();
        AddFishing();
    }

    public static IEnumerable<string> Names => Known.Keys;

    /// <summary>A curve that starts fast and comes to rest slowly.</summary>
    public static float Settle(float t) => 1 - ((1 - t) * (1 - t) * (1 - t));

    /// <summary>A calm wave between 0 and 1, for things that ask to be noticed.</summary>
    public static float Pulse(float period = 1.6f) => (float)(1 - Math.Cos(Time.UnscaledElapsed * Math.Tau / period)) / 2;

    /// <summary>Gives an element a player that knows these motions of it.</summary>
    public static MotionPlayer AddMotions(this Element element, params string[] names) =>
        element.Add<MotionPlayer>(player => Array.ForEach(names, name => player.Add(name, element)));

    /// <summary>Teaches a player one more motion, of whichever element.</summary>
    public static void Add(this MotionPlayer player, string name, Element element) => player.Add(name, TimingOf(name), PoserOf(name, element));

    /// <summary>Plays a motion without a player. It takes over from the one before it.</summary>
    public static Task PlayMotion(this Element element, string name, CancellationToken token = default) =>
        element.Animate(TimingOf(name), PoserOf(name, element), token);

    static Motion TimingOf(string name) => new(Known[name].Seconds, Ease.Linear, Unscaled: true);

    static Action<float> PoserOf(string name, Element element) => t => Known[name].At(t).ApplyTo(element);

    static void AddHud()
    {
        Known["HealthAdded"] = Known["ManaAdded"] = (0.35f, t => Flare(t, growth: 0.08f) with { Glow = 0.6f * Arch(t) });
        Known["HealthRemoved"] = (0.3f, t => new(X: 6 * Wobble(t)));
        Known["ManaRemoved"] = (0.25f, t => new(Size: 1 - (0.05f * Arch(t))));
        Known["HealthBarHit"] = (0.25f, t => new(X: 4 * Wobble(t), Glow: 1 - t));
        Known["BackpackBounce"] = (0.5f, t => new(Y: -26 * Arch(t), Turn: 9 * Wobble(t)));
        Known["MapButtonAttention"] = (0.9f, t => Flare(t, growth: 0.14f) with { Turn = 8 * Wobble(t) });
        Known["BadgePulse"] = (0.45f, t => Flare(t, growth: 0.25f));
        Known["ProgressAppearAnimation"] = (0.4f, t => new(X: ToastWay * Landing(t), Opacity: Ramp(t, 4)));
        Known["ProgressDisappearAnimation"] = (0.3f, t => Leave(t) with { X = ToastWay * Ease.In(t) });
    }

    static void AddPopups()
    {
        Known["TooltipAppear"] = (0.18f, t => Arrive(t, fromSize: 0.9f));
        Known["Defeat"] = (1.4f, t => new(Size: float.Lerp(1.25f, 1, Settle(t)), Opacity: Ramp(t, 3)));
        Known["LevelStartBannerDisappear"] = (0.4f, t => Leave(t) with { Y = -70 * Ease.In(t) });
        Known["LevelUpCloseAnimation"] = (0.25f, t => Leave(t) with { Size = 1 - (0.14f * Ease.In(t)) });
    }

    static void AddSkillCheck()
    {
        Known["SkillCheckAppearAnimation"] = (0.3f, t => Arrive(t, fromSize: 0.86f));
        Known["SkillCheckRouletteAnimation"] = (0.25f, t => Arrive(t, fromSize: 1) with { Y = -50 * Landing(t) });
        Known["SkillCheckExtraAnimation"] =
            (0.5f, t => Flare(t, growth: 0.35f) with { X = -150 * Ease.In(t), Y = 236 * t * Ease.In(t), Opacity = Ramp(1 - t, 5) });
        Known["SkillCheckNumberAddAnimation"] = (0.35f, t => Flare(t, growth: 0.3f));
        Known["SkillCheckSuccessAnimation"] = (0.6f, t => Arrive(t, fromSize: 0.5f) with { Opacity = Ramp(t, 5), Glow = t });
        Known["SkillCheckFailureAnimation"] = (0.5f, t => new(X: 14 * Wobble(t), Opacity: Ramp(t, 5)));
        Known["ReelLanded"] = (0.25f, t => new(Y: 10 * Arch(t), Glow: 0.5f * (1 - t)));
        Known["Shudder"] = (0.4f, t => new(X: 12 * Wobble(t)));
        Known["BlessingChosen"] = (0.4f, t => Flare(t, growth: 0.07f));
    }

    static void AddFishing()
    {
        Known["FishButtonAppearAnimation"] = (0.35f, t => Arrive(t, fromSize: 0.6f) with { Y = 60 * Landing(t) });
        Known["FishButtonCatchingAnimation"] = (0.6f, t => new(0, -34 * Arch(t), 1 + (0.12f * Arch(t)), 7 * Wobble(t), Ramp(1 - t, 5)));
        Known["FishButtonDisappearAnimation"] = (0.3f, t => Leave(t) with { Y = 50 * Ease.In(t), Size = 1 - (0.4f * t) });
    }

    static Stance Arrive(float t, float fromSize) => new(Size: float.Lerp(1, fromSize, Landing(t)), Opacity: Ramp(t, 3));

    static Stance Leave(float t) => new(Opacity: 1 - t);

    static Stance Flare(float t, float growth) => new(Size: 1 + (growth * Arch(t)), Glow: Arch(t));

    /// <summary>From 1 to 0, overshooting a little.</summary>
    static float Landing(float t) => 1 - Ease.OutBack(t);

    /// <summary>From 0 up to 1 and back.</summary>
    static float Arch(float t) => float.SinPi(t);

    /// <summary>Three swings to both sides that die away.</summary>
    static float Wobble(float t) => float.SinPi(6 * t) * (1 - t);

    static float Ramp(float t, float steepness) => MathF.Min(t * steepness, 1);
}
