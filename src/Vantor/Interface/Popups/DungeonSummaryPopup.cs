/*
 * Runs the summary in a fixed order: OpenAsync keeps the run's data and fills the window, then
 * Show runs RevealAsync, SortLootAsync and the count of unseen finds one after the other. The
 * fields _hero, _loot and _bag are set before anything else, since the later steps read them.
 * _loot is the caller's own list and not a copy, so the caller sees scrapped items go.
 */
using Vantor.Audio;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Trades;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Popups;

/// <summary>Ends a run that keeps its loot: shows what was done and found, and lets the player wear or scrap it.</summary>
public sealed partial class DungeonSummaryPopup : Popup
{
    const float SecondsBeforeBanner = 1, SecondsBeforeCheckMark = 1, SecondsBeforeLoot = 1, SecondsBeforeButton = 1;

    CharacterData _hero = null!;
    ItemBag _bag = null!;
    List<Item> _loot = [];

    /// <param name="lootItems">Already in <paramref name="items"/>, the hero's bag. What is scrapped leaves both.</param>
    /// <param name="success">False after an escape.</param>
    public Task OpenAsync(
        CharacterData character, List<Item> lootItems, List<BookRecord> lootBooks, ItemBag items, QuestRecord? completedQuest, bool success,
        CancellationToken ct)
    {
        (_hero, _loot, _bag) = (character, lootItems, items);
        Describe(completedQuest, success);
        _shelf.Fill(lootItems, lootBooks, ShowFind);
        _lootArea.Height = _shelf.Height;

        return Show(async open =>
        {
            await RevealAsync(success, open);
            await SortLootAsync(open);
            // Counted after the sorting, so that scrapped items, gone from _loot by then, are left
            // out. Three unseen finds and one unseen pet add 4.
            _hero.InventoryNewItemNotificationCounter += _loot.Count(_hero.UnseenLootItems.Contains) + _hero.UnseenPets.Count;
        }, ct);
    }

    /// <summary>
    /// Without a quest both task rows are off, and the banner keeps the text and tint it was
    /// created with. The second row needs a SpecialQuestRecord, so it never shows without the
    /// first.
    /// </summary>
    void Describe(QuestRecord? quest, bool success)
    {
        _emblem.Show(success ? "trophy" : "token_escape");
        _light.IsActive = success;
        _outcome.Text = (success ? Prose.RunWon : Prose.RunEscaped).Text;
        _firstTask.IsActive = quest is not null;
        _secondTask.IsActive = quest is SpecialQuestRecord;
        if (quest is null)
            return;

        (_banner.Text, _banner.Tint) = (quest.Info.QuestTitle, QuestTweakable.Instance.GetBannerColorForQuest(quest));
        _banner.Label.Style = Style.Banner.At(40);
        (_firstTask.Text, _secondTask.Text) = (quest.Info.MissionText, quest.Info.MissionText2);
        _firstTask.Icon.Show(QuestTweakable.Instance.GetTaskIconForQuest(quest, allowSpecificItemImages: false));
    }

    void ShowFind(InventoryItemImage cell, Item item)
    {
        bool fits = _hero.CanEquip(item);
        // A find is marked as new only if the hero can equip it. The level is compared separately,
        // so a cell can show that as well: at level 4, a find with a PowerLevel of 5 falls short.
        cell.Configure(item, isNew: fits, showNotEquippable: !fits, showLevelRequirementNotMet: _hero.XpLevel < item.Definition.PowerLevel);
    }

    /// <summary>
    /// Each delay starts when the step before it is over. After a success the banner comes at 1
    /// second, the check mark at 2, the loot at 3 and the button at 4; after an escape there is no
    /// check mark, and the loot and the button come a second sooner.
    /// </summary>
    async Task RevealAsync(bool success, CancellationToken token)
    {
        await Frame.Delay(SecondsBeforeBanner, token);
        _banner.Reveal();
        _tasks.Reveal(turn: 2);
        if (success)
        {
            VantorAudio.HandleAudioEvent("victory");
            await Frame.Delay(SecondsBeforeCheckMark, token);
            _firstTask.IsDone = true;
            _firstTask.Check.PlayMotion("SkillCheckNumberAddAnimation").Drop();
        }

        await Frame.Delay(SecondsBeforeLoot, token);
        _lootHead.Reveal();
        _shelf.IsActive = true;
        _shelf.PopInCells();
        ShowWhetherEmpty();

        await Frame.Delay(SecondsBeforeButton, token);
        _return.Reveal();
    }

    /// <summary>
    /// Called once the shelf is shown and again after each scrapped item. Books have cells too, so
    /// a shelf that holds a book doesn't count as empty.
    /// </summary>
    void ShowWhetherEmpty()
    {
        if (_shelf.Cells.Count == 0)
            _noLoot.Reveal();
    }
}
