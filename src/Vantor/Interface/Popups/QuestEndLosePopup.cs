using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Popups;

/// <summary>Shows a fallen hero what giving up would cost, and offers a revival for a token. It changes nothing itself.</summary>
public sealed partial class QuestEndLosePopup : Popup
{
    public enum Result { Revive, Giveup }

    /// <summary>The run must still be going on.</summary>
    public Task<Result> OpenAsync(CharacterData character, CancellationToken ct)
    {
        ShowLosses(character.CurrentDungeonStats, TrophiesAtStake(character));
        bool losesQuest = character.CurrentDungeonQuest is DynamicQuestRecord;
        _warning.Text = Warning(losesQuest, losesMore: _amounts.IsActive || _shelf.IsActive).Text;
        _tokens.Show(character);
        _revive.IsInteractable = character.ReviveTokens >= 1;
        _revive.Price = $"{RichText.Sprite("TokenRevive")} {Numbers.Demand("1", isMet: _revive.IsInteractable)}";
        _giveUp.Keys = _revive.IsInteractable ? [] : Shortcuts.Cancel;   // Esc is a habit, and must not throw away what a token could save
        return Show(open => FirstOf(open, (_giveUp.NextClick, Result.Giveup), (_revive.NextClick, Result.Revive)), ct);
    }

    static Prose Warning(bool losesQuest, bool losesMore) => (losesQuest, losesMore) switch
    {
        (true, true) => Prose.DefeatCostsQuestAndMore,
        (true, false) => Prose.DefeatCostsQuest,
        (false, true) => Prose.DefeatCosts,
        (false, false) => Prose.DefeatCostsNothing,
    };

    static int TrophiesAtStake(CharacterData hero) =>
        hero.CurrentDungeonQuest is DynamicQuestRecord quest && hero.ActiveQuests.Find(entry => entry.id == quest.Name) is { } progress
            ? Math.Abs(hero.GetRewardsForQuest(progress).LoseTrophies)
            : 0;

    void ShowLosses(DungeonAttemptStats run, int trophies)
    {
        (_coins.Text, _trophies.Text) = ($"{run.CoinsCollected}", $"{trophies}");
        _amounts.IsActive = run.CoinsCollected != 0 || trophies != 0;
        _shelf.IsActive = run.CombinedLootCount > 0;
        _shelf.Fill(run.LootItems, run.LootBooks, (cell, item) => cell.ConfigureForUnidentifiedLoot(item));
        _shelf.PopInCells();
    }
}
