/*
 * Fills one card of the skill-check popup from a Config. Configure picks between two faces: a
 * finding, which is text to read, and an offer, which can be clicked. FindingOf and Change build
 * the text of the first, Offer fills the second. SkillCheckPopup calls Configure before it shows
 * the card, and the same card is configured afresh for later checks.
 */
using Vantor.GameData.Tuning;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Dialogs;

/// <summary>One card of the skill-check dialog: a skill to try, or what an analysis has found.</summary>
public sealed partial class SkillCheckEntry : Card
{
    const string Unknown = "<color=#ffd300>?????", Gain = "#8efca5", Loss = "#ff8585";

    public Config.ButtonType Type { get; private set; }

    public void Configure(Config config)
    {
        bool isFinding = config.Type is Config.ButtonType.ToxicologyResult;
        (Type, Name) = (config.Type, config.Type.ToString());
        (_offer.IsActive, _finding.IsActive) = (!isFinding, isFinding);
        (IgnoresPointer, FixedLook) = (isFinding, isFinding ? Look.Normal : null);
        // A finding takes no click, even if its config says Interactable, so the popup never gets
        // it back as a skill to roll.
        IsInteractable = _keyCap.IsActive = _innerGlow.IsActive = config.Interactable && !isFinding;
        if (isFinding)
            _finding.Text = FindingOf(config);
        else
            Offer(config);
    }

    static string FindingOf(Config config) => config.IsResultUnknown
        ? Unknown
        : string.Join(' ', [.. Change("Health", config.HealthAmount), .. Change("Mana", config.ManaAmount)]);

    /// <summary>
    /// Zero gives an empty array, so the join leaves no gap: health 10 and mana 0 show one part,
    /// "+10" in the gain colour.
    /// </summary>
    static string[] Change(string sprite, int amount) =>
        amount == 0 ? [] : [$"<sprite name=\"{sprite}\" color=#ffffff> <color={(amount > 0 ? Gain : Loss)}> {amount:+#;-#}"];

    void Offer(Config config)
    {
        SkillCheckTweakable tuning = SkillCheckTweakable.Instance;
        (_label.Text, string icon, _stake.Text) = config.Type switch
        {
            Config.ButtonType.LockPick => ("Pick the lock", tuning.LockpickIcon, config.Interactable ? "One try" : "Already tried"),
            Config.ButtonType.ForceDoor => ("Bash the door", tuning.ForceDoorIcon, "Failing hurts"),
            Config.ButtonType.Toxicology => ("Analyze the liquid", tuning.ToxicologyIcon, "One try"),
            _ => throw new ArgumentException($"No text for skill {config.Type}"),
        };
        _icon.Show(icon);
        _stake.Colour = config.Type is Config.ButtonType.ForceDoor ? Theme.Bad : Theme.Muted;
        (_band.Text, Colour colour) = SkillCheckPopup.GetDifficultyTextAndColor(config.Difficulty);
        _band.Colour = _innerGlow.Colour = _difficulty.Colour = colour;
        _difficulty.Text = $"{config.Difficulty}";
        // Zero is taken out first, because this format would print it as a bare "+".
        _bonus.ShowText(config.Bonus == 0 ? null : $"{config.Bonus:+#;-#} bonus");
        _offer.Opacity = config.Interactable ? 1 : 0.4f;
    }

    /// <summary>What a card shows. The amounts are what drinking would change, and count only for the result of an analysis.</summary>
    public sealed record Config(Config.ButtonType Type, int Difficulty, int Bonus, bool Interactable)
    {
        public enum ButtonType { LockPick, ForceDoor, Toxicology, ToxicologyResult }

        public int HealthAmount { get; init; }

        public int ManaAmount { get; init; }

        /// <summary>
        /// Hides the amounts on the card, and also keeps the popup from warning about them.
        /// </summary>
        public bool IsResultUnknown { get; init; }
    }
}
