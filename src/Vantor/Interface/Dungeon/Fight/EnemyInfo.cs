using Vantor.Combat.Encounter;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Encounters;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Dungeon.Fight;

/// <summary>A strip with a chip for each kind of enemy in the group ahead. A press on a chip opens that kind's details.</summary>
public sealed class EnemyInfo : Component
{
    public static readonly Template<EnemyInfo, Row> Template = new("Enemy strip", (_, row) => row.Spacing = Theme.Near);

    readonly List<EnemyInfoButton> _buttons = [];
    EncounterContainer? _container;
    PlayerController? _hero;
    QuestRecord? _quest;
    bool _isShowingDetails;

    Element Strip => (Element)Object;

    /// <summary>Does nothing while the container stays the same, unless it is forced to.</summary>
    public void Refresh(PlayerController playerController, QuestRecord? quest, EncounterContainer? container, bool force = false)
    {
        if (ReferenceEquals(container, _container) && !force)
            return;
        (_hero, _quest, _container) = (playerController, quest, container);
        int shown = 0;
        foreach (IGrouping<EnemyRecord, int> kind in HealthsByKind())
        {
            EnemyInfoButton button = shown < _buttons.Count ? _buttons[shown] : AddButton();
            button.Configure(kind.Key, [.. kind]);
            if (!button.IsActive)
                button.PopIn(shown).Drop();
            button.IsActive = true;
            shown++;
        }
        foreach (EnemyInfoButton spare in _buttons.Skip(shown))
            spare.IsActive = false;
    }

    public void ForceRefresh(PlayerController playerController, QuestRecord? quest) => Refresh(playerController, quest, _container, force: true);

    public void SetButtonsEnabled(bool enabled) => Strip.IsInteractable = enabled;

    IEnumerable<IGrouping<EnemyRecord, int>> HealthsByKind() => (_container?.Encounters ?? [])
        .OfType<EnemyEncounter>()
        .SelectMany(group => group.LivingEnemies)
        .GroupBy(enemy => enemy.Definition, enemy => enemy.Health);

    EnemyInfoButton AddButton()
    {
        EnemyInfoButton button = Strip.Put(new EnemyInfoButton { IsActive = false });
        button.Pressed += _ => ShowDetailsAsync(button.Enemy, button.Healths).Drop(this);
        _buttons.Add(button);
        return button;
    }

    async Task ShowDetailsAsync(EnemyRecord enemy, IReadOnlyList<int> healths)
    {
        if (_isShowingDetails)
            return;
        using Meanwhile showing = Meanwhile.Set(isOpen => _isShowingDetails = isOpen);
        await Prefabs.Instance.EnemyInfoPopup.ShowAsync(popup => popup.OpenAsync(_hero, _quest, enemy, healths, Token));
    }
}
