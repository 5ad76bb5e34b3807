using CorvaneCore.Random;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Dungeon.Dialogs;

// PENDING(dialogs)
public sealed class SkillCheckPopup : Component
{
    public static readonly Template<SkillCheckPopup> Template = new("SkillCheckPopup", _ => { });

    public enum Result { Positive, Negative, SkillSuccess, SkillFailure }

    public void Configure(StoryRecord story) => Object.Name = story.Title;

    public async Task<(Result Result, SkillCheckEntry.Config? Entry)> OnResultAsync(
        bool isPositiveButtonInteractable, CharacterData characterData, SkillCheckEntry.Config[] skillChecks, bool enableTypewriter, CancellationToken ct)
    {
        while (true)
        {
            int choice = await StandIn.Choose(
                this, ct, [("Yes", Key.Enter), ("No", Key.Escape), .. skillChecks.Select((row, i) => (row.Type.ToString(), Key.Digit1 + i))]);
            if (choice == 1 || (choice == 0 && isPositiveButtonInteractable))
                return ((Result)choice, null);
            if (choice >= 2 && skillChecks[choice - 2] is { Interactable: true } row)
                return (StaticRandom.Instance.Next(100) + row.Bonus >= row.Difficulty ? Result.SkillSuccess : Result.SkillFailure, row);
        }
    }
}
