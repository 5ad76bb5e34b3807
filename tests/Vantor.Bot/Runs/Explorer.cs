/*
 * Drives a run in a loop that lasts until the hero is back in the town. Each round first watches
 * his health and the task, then acts once: Act tries the most pressing matter first, from popups
 * over covered levels and fights down to walking, and does the first that applies. Route chooses
 * the goals, Fighter and Answers handle fights and dialogs, and all write to or steer the same
 * run. Headway guards against standing still, so a branch that gets somewhere restarts it.
 * Construct it after the quest is entered, then call Play, which returns the report.
 */
using Vantor.GameData;
using Vantor.Gameplay.Encounters;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;

namespace Vantor.Bot.Runs;

/// <summary>Plays one run, from the first look at the level to the return to the town.</summary>
public sealed class Explorer
{
    const float PatienceSeconds = 40;
    static readonly TimeSpan LongestRun = TimeSpan.FromMinutes(40);

    readonly Player _player;
    readonly QuestRecord _quest;
    /// <summary>
    /// Kept from the start, because Play reads taskCompleted from it after the return.
    /// </summary>
    readonly QuestProgress _entry;
    readonly RunReport _report;
    readonly Route _route;
    readonly Fighter _fighter;
    readonly Answers _answers;
    readonly Headway _headway;
    /// <summary>
    /// The share at the last glance. It starts at full, so a hero who sets out wounded has the
    /// missing part counted as lost.
    /// </summary>
    float _health = 1;
    bool _wasTaskDone;

    /// <summary>The hero must have entered the quest.</summary>
    public Explorer(Player player)
    {
        CharacterData hero = player.Hero;
        (_player, _quest) = (player, hero.CurrentDungeonQuest!);
        // Throws unless exactly one active quest bears the name.
        _entry = hero.ActiveQuests.Single(entry => entry.id == _quest.Name);
        // The daring is the quest's trophies less the hero's: 120 against 100 gives 20, and an
        // easier quest gives a negative number.
        _report = new(
            _quest.Name, _quest is DynamicQuestRecord, hero.GetDifficultyDataForQuest(_entry).DifficultyDisplayText,
            _entry.trophyCountForDifficulty - hero.Trophies, player.Diary.Played, Standing.Of(hero, player.Diary));
        _route = new(player);
        _fighter = new(player, _report);
        _answers = new(player, _route, _report);
        _headway = new(player, PatienceSeconds);
    }

    Hands Hands => _player.Hands;

    public RunReport Play()
    {
        _player.Tell($"He sets out on \"{_quest.Info.QuestTitle}\" ({_report.Difficulty}). {_quest.Info.MissionText}.");
        Hands.WaitUntil(() => !_player.IsInTown && _player.Hud != null && !_player.Game.Scenes.IsLoading, "the level");
        Hands.Wait();
        while (!_player.IsInTown)
        {
            _report.Length = _player.Diary.Played - _report.Start;
            if (_report.Length > LongestRun)
                throw _player.Stuck("The run doesn't end.");

            Watch();
            _player.Reflexes.WakeDuring(Act);
        }

        // A finished task wins even if he died afterwards. Death is judged by the last glance, so
        // a hero who was revived and seen with health again counts as escaped.
        _report.Ending = _entry.taskCompleted ? Ending.Won : _health <= 0 ? Ending.Died : Ending.Escaped;
        return _report;
    }

    void Watch()
    {
        // On the summary better armor lowers his share of health, and that is no wound.
        if (_player.Sees<DungeonSummaryPopup>())
            return;

        float health = _player.HealthShare;
        // Only drops add up, and healing takes nothing back: 0.8, 0.5, 0.7, 0.6 adds 0.3 and 0.1.
        _report.HealthLost += MathF.Max(0, _health - health);
        _report.LowestHealth = MathF.Min(_report.LowestHealth, _health = health);
        if (_player.Hero.CurrentDungeonStats.TaskCompleted && !_wasTaskDone)
            _player.Tell("The task is done.");
        _wasTaskDone = _player.Hero.CurrentDungeonStats.TaskCompleted;
    }

    void Act()
    {
        // Before anything else, so that a finished fight is reported even if a popup now covers
        // the level.
        _fighter.NoteEnd();
        if (new Fidget(_player).Perhaps(_player.Sees<Popup>() ? 0.3 : 0.01) || _answers.TryAnswer())
        {
            _headway.Restart();
        }
        else if (!_player.IsFree)
        {
            // There is no distance to measure here, so the same value goes in each time, and the
            // patience runs until another branch restarts it.
            _headway.Expect(float.MaxValue, () => "The level stays covered.");
            Hands.Hold();
            Hands.Wait();
        }
        else if (_fighter.IsFighting)
        {
            _fighter.Fight();
            _headway.Restart();
        }
        else if (!TryFollowHint() && !_fighter.TryPrepare() && !TryEscape())
        {
            WalkOn();
        }
    }

    bool TryFollowHint()
    {
        if (_player.Hint() is not { } hint || !_player.TryFollow(hint))
            return false;

        _headway.Expect(float.MaxValue, () => $"The hint '{hint.Id}' doesn't go away.");
        return true;
    }

    bool TryEscape()
    {
        // The key press comes last, since it acts on the game: it must not happen unless he is
        // desperate and holds a token.
        if (!_fighter.IsDesperate || _player.Hero.DungeonEscapeTokens == 0 || !Hands.TryPress(Key.Escape))
            return false;

        _player.Tell("He is at the end of his strength and pays for an escape.");
        SettingsPopup settings = Hands.WaitFor<SettingsPopup>();
        Hands.Click(settings, "Escape");
        Hands.WaitUntilGone(settings);
        // The next round must find the popup that follows, or it would go on as if he hadn't
        // escaped.
        Hands.WaitFor<Popup>();
        return true;
    }

    void WalkOn()
    {
        if (_route.Update())
        {
            // The way to the new goal may be longer than what was left to the old one, so it must
            // not be measured against it.
            _headway.Restart();
            _player.Legs.StartAnew();
            // Also true when the map was opened in vain. The next round measures the way afresh
            // from wherever he stands.
            if (new Teleporter(_player).TryShortenWayTo(_route.Goal!))
                return;
        }

        EncounterContainer goal = _route.Goal ?? throw _player.Stuck("Nothing is left that he can reach, and no open exit.");
        // If he is there but the key can't be pressed yet, he goes on stepping. A step that finds
        // no way yields null and ends the run as stuck.
        if (_player.Legs.IsAt(goal) && Hands.TryPress(Key.E))
            Hands.Wait();
        else if (_player.Legs.StepTowards(goal, _route.Shunned, byKeys: !_player.Temper.IsCareful) is { } way)
            _headway.Expect(way, () => $"He gets no nearer to '{goal}' at {goal.Position:F1}.");
        else
            throw _player.Stuck($"The way to '{goal}' at {goal.Position:F1} is gone.");
    }
}
