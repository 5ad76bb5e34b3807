using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Town.Plan;
using Vantor.Hero;

namespace Vantor.Gameplay.Town;

/// <summary>
/// Somebody who lives in the town. He works at his post, goes his round and chats with whoever he meets.
/// While he has a quest he stays at his post, and he beckons when there is news.
/// </summary>
public sealed partial class Townsperson : Component
{
    /// <summary>In metres per second.</summary>
    const float Stroll = 1.25f, Hurry = 2.6f;

    /// <summary>In metres.</summary>
    const float HeroEarshot = 2.6f, NeighbourEarshot = 2.1f, NearEnough = 0.5f;

    /// <summary>His own generator: a walk through the town must not change what the next chest holds.</summary>
    readonly Random _whim = new();

    Person _plan = null!;
    Model _figure = null!;
    Walker _walker = null!;
    ProximityInfo _smallTalk = null!;
    (EncounterContainer Container, QuestEncounter Giver)[] _quests = [];
    Townsperson[] _neighbours = [];
    PlayerController? _hero;

    /// <summary>Of his round; one past its end is the post.</summary>
    int _stop;

    int _nextLine;
    float _stayLeft, _untilGesture;
    bool _isWithHero;

    public enum Doing
    {
        Walk,
        Work,
        Talk,
    }

    public Doing Activity { get; private set; }

    /// <summary>What he offers, waits for or will pay for.</summary>
    public QuestEncounter? Quest
    {
        get
        {
            foreach ((EncounterContainer container, QuestEncounter giver) in _quests)
            {
                if (container.IsActive && container.Encounters.Count > 0)
                    return giver;
            }
            return null;
        }
    }

    Spot Goal => _stop < _plan.Round.Length ? _plan.Round[_stop] : _plan;

    protected override void OnStart()
    {
        _neighbours = [.. Game.World.FindAll<Townsperson>().Where(other => other != this)];
        (_stop, _stayLeft, _untilGesture) = (_plan.Round.Length, Between(1, 14), Between(1, 6));
        _nextLine = _whim.Next(_plan.SmallTalk.Length);
        Begin(Doing.Work);
    }

    protected override void OnUpdate()
    {
        QuestEncounter? quest = Quest;
        if (quest != null && Goal != _plan)
            SetOff(_plan.Round.Length);
        MeetHero(hasQuest: quest != null);
        Agent agent = _walker.Agent;
        if (_isWithHero)
            Converse(_hero!.Position);
        else if (Vector3.Distance(Position, Goal.Position) > (Activity is Doing.Walk ? NearEnough : 2 * NearEnough))
            Walk(quest is null ? Stroll : Hurry);
        else if (quest != null && quest.ProgressOf(PlayerState.CharacterData) is null or { taskCompleted: true })
            Converse(Position + Vector3.Transform(Vector3.UnitZ, _plan.Rotation));
        else
            Stay(mayLeave: quest is null);
        _figure.Animator.Set("Speed", agent.Velocity.Length());
    }

    /// <summary>He stops for a hero who stops, and has a word for him if he has no quest.</summary>
    void MeetHero(bool hasQuest)
    {
        _hero = _hero.OrNull ?? PlayerController.Walking;
        bool isNear = _hero != null && Vector3.Distance(Position, _hero.Position) < HeroEarshot;
        bool isWithHero = isNear && (_isWithHero || _hero!.Velocity == Vector3.Zero) && (!hasQuest || Activity is not Doing.Walk);
        if (isWithHero == _isWithHero)
            return;
        _isWithHero = isWithHero;
        if (isWithHero && !hasQuest)
        {
            _smallTalk.SetText(_plan.SmallTalk[_nextLine++ % _plan.SmallTalk.Length]);
            _smallTalk.OnEnter();
        }
        else
        {
            _smallTalk.OnExit();
        }
    }

    void Walk(float speed)
    {
        Agent agent = _walker.Agent;
        agent.Speed = speed;
        if (!agent.HasPath)
            agent.SetDestination(Goal.Position);
        Begin(Doing.Walk);
    }

    void Stay(bool mayLeave)
    {
        _stayLeft -= Time.Delta;
        if (mayLeave && _stayLeft < 0 && _plan.Round.Length > 0)
            SetOff((_stop + 1) % (_plan.Round.Length + 1));
        else if (FindCompany() is { } neighbour)
            Converse(neighbour.Position);
        else
            Work();
    }

    void SetOff(int stop)
    {
        _stop = stop;
        _stayLeft = Goal == _plan ? Between(14, 26) : Between(5, 9);
        _walker.Agent.Stop();
    }

    Townsperson? FindCompany()
    {
        foreach (Townsperson other in _neighbours)
        {
            if (other.Activity is not Doing.Walk && Vector3.Distance(Position, other.Position) < NeighbourEarshot)
                return other;
        }
        return null;
    }

    void Converse(Vector3 listener)
    {
        Begin(Doing.Talk);
        TurnTo(Quaternion.LookAlong((listener - Position) with { Y = 0 }));
    }

    void Work()
    {
        Begin(Doing.Work);
        TurnTo(Goal.Rotation);
        if ((_untilGesture -= Time.Delta) > 0)
            return;
        _untilGesture = Between(4, 9);
        _figure.Animator.Trigger(_whim.Next(3) == 0 ? "LookAbout" : "Habit");
    }

    void Begin(Doing activity)
    {
        if (activity == Activity)
            return;
        Activity = activity;
        _figure.Animator.Trigger(activity.ToString());
        if (activity is not Doing.Walk)
            _walker.Agent.Stop();
    }

    void TurnTo(Quaternion rotation) => Object.Rotation = Quaternion.Slerp(Object.Rotation, rotation, MathF.Min(1, 6 * Time.Delta));

    float Between(float least, float most) => float.Lerp(least, most, _whim.NextSingle());
}
