/*
 * Offers two blessings as cards and returns which one was clicked, or that the window was closed.
 * OpenAsync fills the window from the story record and both cards from the names and values it is
 * given, then waits for the first of three clicks. A choice is played out before the result is
 * returned. The popup only reports it: granting the blessing is up to the caller. Pictures, units
 * and colours come from LookOf.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Dialogs;

/// <summary>Two blessings, one choice.</summary>
public sealed partial class AltarPopup : Popup
{
    const string Story = "Altar 1";

    public enum Result { LeftBlessing, RightBlessing, Close }

    /// <summary>
    /// The format puts a sign before the number: 15 for "AttackSpeed" gives the sprite tag followed
    /// by "+15% Attack speed", and -5 for "Health" ends in "-5 Health".
    /// </summary>
    public static string GetBlessingText(string blessingName, int blessingValue)
    {
        BlessingLook look = LookOf(blessingName);
        return $"<sprite name=\"{look.Sprite}\" color=#ffffff> {blessingValue:+#;-#}{look.Unit}";
    }

    public static (Colour Background, Colour Gradient) GetBlessingColors(string blessingName) => LookOf(blessingName).Colors;

    public Task<Result> OpenAsync(string leftName, string rightName, int leftValue, int rightValue, CancellationToken ct) => Show(async open =>
    {
        StoryRecord story = StoryRecord.FromCSV(Story);
        (_window.Title, _words.Text) = (story.Title, story.Description);
        Offer(_left, leftName, leftValue, turn: 2);
        Offer(_right, rightName, rightValue, turn: 4);

        Result choice = await FirstOf(
            open, (_left.NextClick, Result.LeftBlessing), (_right.NextClick, Result.RightBlessing), (_window.Close.NextClick, Result.Close));
        // Closing skips the motion, as there is no chosen card to honour.
        if (choice is not Result.Close)
            await HonourAsync(choice is Result.LeftBlessing ? (_left, _right) : (_right, _left), open);
        return choice;
    }, ct);

    static void Offer(AltarBlessing card, string name, int value, int turn)
    {
        card.Configure(LookOf(name).Picture, GetBlessingText(name, value), GetBlessingColors(name));
        card.PopIn(turn).Drop();
    }

    /// <summary>The chosen card flares up while the other goes out.</summary>
    Task HonourAsync((AltarBlessing Chosen, AltarBlessing Other) cards, CancellationToken token)
    {
        // Keeps the pointer off both cards while the motions run, when the choice has already been
        // made.
        _window.Body.IgnoresPointer = true;
        return Frame.WhenAll(cards.Chosen.PlayMotion("BlessingChosen", token), cards.Other.FadeTo(0.2f, Theme.Darken, token));
    }

    /// <summary>
    /// The one place that knows the blessings, so a new one needs an arm here and its two colours
    /// in the tuning. Names must match exactly, and an unknown one throws. The sprite in the text
    /// can differ from the name: "Damage" shows "Attack".
    /// </summary>
    static BlessingLook LookOf(string name)
    {
        UITweakable.AtlarPopupValues tuning = UITweakable.Instance.AtlarPopup;
        return name switch
        {
            "Health" => new("pictures/blessing_health", "Health", " Health", (tuning.HealthBgColor, tuning.HealthBgGradientColor)),
            "Mana" => new("pictures/blessing_mana", "Mana", " Mana", (tuning.ManaBgColor, tuning.ManaBgGradientColor)),
            "Damage" => new("pictures/blessing_damage", "Attack", " Damage", (tuning.DamageBgColor, tuning.DamageBgGradientColor)),
            "AttackSpeed" => new(
                "pictures/blessing_attack_speed", "AttackSpeed", "% Attack speed", (tuning.AttackSpeedBgColor, tuning.AttackSpeedBgGradientColor)),
            _ => throw new ArgumentException($"Unknown blessing type {name}"),
        };
    }

    /// <param name="Unit">What follows the number.</param>
    readonly record struct BlessingLook(string Picture, string Sprite, string Unit, (Colour, Colour) Colors);
}
