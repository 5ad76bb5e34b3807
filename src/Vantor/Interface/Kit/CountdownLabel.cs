namespace Vantor.Interface.Kit;

/// <summary>The time that is left until a moment of the wall clock.</summary>
public sealed class CountdownLabel : Label
{
    long _secondsShown = -1;

    public CountdownLabel()
    {
        (Name, Style) = ("Time left", Kit.Style.Strong.At(24));
        Add<Ticker>();
    }

    /// <summary>Asked in every frame, so the moment may move.</summary>
    public Func<DateTimeOffset>? End { get; set; }

    void Tick()
    {
        if (End is null)
            return;

        long seconds = Math.Max(0, (long)(End() - Game.Clock.GetUtcNow()).TotalSeconds);
        if (seconds != _secondsShown)
            (_secondsShown, Text) = (seconds, Numbers.Countdown(TimeSpan.FromSeconds(seconds)));
    }

    sealed class Ticker : Component
    {
        protected override void OnStart() => OnLateUpdate();

        protected override void OnLateUpdate() => ((CountdownLabel)Object).Tick();
    }
}
