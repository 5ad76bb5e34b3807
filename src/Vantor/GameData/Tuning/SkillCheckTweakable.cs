/*
 * Holds the five difficulty colours, three icons and wheel timings of skill checks, as plain
 * values that the code showing a check reads through Instance.
 */
namespace Vantor.GameData.Tuning;

/// <summary>The look of skill checks and the timing of their wheel. Durations are seconds.</summary>
public sealed record SkillCheckTweakable : ScriptableSingleton<SkillCheckTweakable>
{
    public Colour VeryEasyColor { get; init; }
    public Colour EasyColor { get; init; }
    public Colour MediumColor { get; init; }
    public Colour HardColor { get; init; }
    public Colour VeryHardColor { get; init; }

    /// <summary>
    /// The same three kinds of check for which a StoryRecord can carry a difficulty: lockpicking,
    /// toxicology and forcing a door.
    /// </summary>
    public string LockpickIcon { get; init; } = "";
    public string ToxicologyIcon { get; init; } = "";
    public string ForceDoorIcon { get; init; } = "";

    public float RouletteDigit1Duration { get; init; }
    public float RouletteDigit2Duration { get; init; }
    public float RouletteDigitSpeedupWhenSkipped { get; init; }
    public float RouletteDigitRewindMin { get; init; }
    public float RouletteDigitRewindMax { get; init; }
    public float AutoCloseDelay { get; init; }
}
