using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Fights;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Dungeon.Fight;

/// <summary>A strip with a chip for each kind of enemy in the group ahead. A press on a chip opens that kind's details.</summary>
public sealed class EnemyInfo : Component
{
    public static readonly Template<EnemyInfo, Column> Template = new("Enemy strip", (_, column) => column.Spacing = Theme.Near);

    readonly List<EnemyInfoButton> _buttons = [];
    EncounterContainer? _container;
    PlayerController? _hero;
    QuestRecord? _quest;
    int _shown;
    CancellationTokenSource? _details;

    Element Strip => (Element)Object;

    /// <summary>Does nothing while the container stays the same, unless it is forced to.</summary>
    public void Refresh(PlayerController playerController, QuestRecord? quest, EncounterContainer? container, bool force = false)
    {
        if (ReferenceEquals(container, _container) && !force)
            return;
        (_hero, _quest, _container) = (playerController, quest, container);
        int before = _shown;
        _shown = 0;
        for (int i = 0; i < container?.Encounters.Count; i++)
        {
            if (container.Encounters[i] is EnemyEncounter group)
                Count(group.Enemies);
        }
        for (int i = 0; i < _shown; i++)
            _buttons[i].Describe();
        for (int i = before; i < _shown; i++)
            _buttons[i].Reveal(i);
        for (int i = _shown; i < before; i++)
            Dismiss(i).Drop(this);
    }

    public void ForceRefresh(PlayerController playerController, QuestRecord? quest) => Refresh(playerController, quest, _container, force: true);

    public void SetButtonsEnabled(bool enabled) => Strip.IsInteractable = enabled;

    /// <summary>The HUD goes when the hero falls or the run ends, and the details must not lie over what comes then.</summary>
    protected override void OnDisable() => _details?.Cancel();

    /// <summary>Runs in every tick of a fight, and so makes no garbage.</summary>
    void Count(IReadOnlyList<EnemyController> group)
    {
        for (int i = 0; i < group.Count; i++)
        {
            if (group[i].Health > 0)
                ButtonFor(group[i].Definition).Healths.Add(group[i].Health);
        }
    }

    EnemyInfoButton ButtonFor(EnemyRecord kind)
    {
        for (int i = 0; i < _shown; i++)
        {
            if (ReferenceEquals(_buttons[i].Enemy, kind))
                return _buttons[i];
        }
        EnemyInfoButton button = _shown < _buttons.Count ? _buttons[_shown] : AddButton();
        _shown++;
        button.Enemy = kind;
        button.Healths.Clear();
        return button;
    }

    async Task Dismiss(int index)
    {
        await _buttons[index].PopOut();
        _buttons[index].IsActive = index < _shown;
    }

    EnemyInfoButton AddButton()
    {
        EnemyInfoButton button = Strip.Put(new EnemyInfoButton { IsActive = false });
        button.Pressed += _ => ShowDetailsAsync(button.Enemy, button.Healths).Drop(this);
        _buttons.Add(button);
        return button;
    }

    async Task ShowDetailsAsync(EnemyRecord enemy, IReadOnlyList<int> healths)
    {
        if (_details != null)
            return;
        using var details = CancellationTokenSource.CreateLinkedTokenSource(Token);
        using Meanwhile showing = Meanwhile.Set(isOpen => _details = isOpen ? details : null);
        await EnemyInfoPopup.Template.ShowAsync(popup => popup.OpenAsync(_hero, _quest, enemy, healths, details.Token));
    }
}
