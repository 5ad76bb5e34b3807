using CorvaneCore.Random;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Town.Plan;
using Vantor.Gameplay.Triggers;
using Vantor.Hero;

namespace Vantor.Gameplay.Town;

/// <summary>
/// Somebody who lives in the town. He works at his post, goes his round and chats with whoever he meets.
/// While he has a quest he stays at his post, and he beckons to the hero when there is news.
/// </summary>
public sealed partial class Townsperson : Component
{
    /// <summary>In metres per second.</summary>
    const float Stroll = 1.25f, Hurry = 2.6f;

    /// <summary>In metres.</summary>
    const float Earshot = 2.1f, NearEnough = 0.5f, Elbowroom = 0.6f;

    const float ChatSeconds = 5;

    /// <summary>How long everybody keeps quiet afterwards: until a bubble has folded, or the word on a quest has floated off the hero.</summary>
    const float SilenceAfterChat = 0.5f, SilenceAfterQuest = 3;

    Person _plan = null!;
    Model _figure = null!;
    Walker _walker = null!;
    ProximityInfo _smallTalk = null!;
    (EncounterContainer Container, QuestEncounter Giver)[] _quests = [];
    Townsperson[] _neighbours = [];
    PlayerController? _hero;
    PetController? _pet;

    /// <summary>Of his round; one past its end is the post.</summary>
    int _stop;

    int _nextLine;
    float _stayLeft, _untilGesture;
    double? _metHeroAt;
    double _silenceEnds;
    bool _isChatting;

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

    /// <summary>Whether he has a quest to offer, or one to pay for.</summary>
    public bool HasNews => Quest is { } quest && quest.ProgressOf(PlayerState.CharacterData) is null or { taskCompleted: true };

    Spot Goal => _stop < _plan.Round.Length ? _plan.Round[_stop] : _plan;

    bool IsOnBusiness => Quest != null && _hero != null && Vector3.Distance(Position, _hero.Position) < Earshot + NearEnough;

    bool HasHerosEar => _isChatting || IsOnBusiness || Time.Elapsed < _silenceEnds;

    protected override void OnStart()
    {
        _neighbours = [.. Game.World.FindAll<Townsperson>().Where(other => other != this)];
        (_stop, _stayLeft, _untilGesture) = (_plan.Round.Length, Between(1, 14), Between(1, 6));
        _nextLine = PlayerState.CharacterData.DungeonsCompleted;   // another on each visit
        Begin(Doing.Work);
    }

    protected override void OnUpdate()
    {
        QuestEncounter? quest = Quest;
        (_hero, _pet) = (_hero.OrNull ?? PlayerController.Walking, _pet.OrNull ?? Game.World.Find<PetController>());
        if (quest != null && Goal != _plan)
            SetOff(_plan.Round.Length);
        if (MeetHero(hasQuest: quest != null))
            Converse(_hero!.Position);
        else if (!HasArrived())
            Walk(quest is null ? Stroll : Hurry);
        else if (HasNews)
            Converse(_hero?.Position ?? Vector3.Zero);
        else
            Stay(mayLeave: quest is null);
        _figure.Animator.Set("Speed", _walker.Agent.Velocity.Length());
    }

    /// <summary>He stops for a hero who stops. Without a quest he has one word for him, unless somebody else is speaking, and then goes on.</summary>
    bool MeetHero(bool hasQuest)
    {
        if (_isChatting || IsOnBusiness)
            _silenceEnds = Time.Elapsed + (_isChatting ? SilenceAfterChat : SilenceAfterQuest);
        if (_hero is null || Vector3.Distance(Position, _hero.Position) > Earshot)
            _metHeroAt = null;
        else if (_hero.Velocity == Vector3.Zero && hasQuest)
            _metHeroAt = double.NegativeInfinity;   // the quest is his word, and no small talk follows it
        else if (_hero.Velocity == Vector3.Zero && !HasHerosEar && !Array.Exists(_neighbours, other => other.HasHerosEar))
            _metHeroAt ??= Time.Elapsed;
        SetChatting(!hasQuest && Time.Elapsed < _metHeroAt + ChatSeconds);
        return _isChatting || (hasQuest && _metHeroAt != null && Activity is not Doing.Walk);
    }

    /// <summary>He doesn't push a hero or a pet who stands in his place, but stays beside them.</summary>
    bool HasArrived()
    {
        bool isTaken = IsNearGoal(_hero, 2 * Elbowroom) || IsNearGoal(_pet, 3 * Elbowroom);
        return Vector3.Distance(Position, Goal.Position) <= (isTaken ? Earshot : Activity is Doing.Walk ? NearEnough : 2 * NearEnough);
    }

    bool IsNearGoal(Component? other, float metres) => other != null && Vector3.Distance(other.Position, Goal.Position) < metres;

    void SetChatting(bool isChatting)
    {
        if (isChatting == _isChatting)
            return;
        _isChatting = isChatting;
        if (isChatting)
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
            if (other.Activity is not Doing.Walk && Vector3.Distance(Position, other.Position) < Earshot)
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
        _figure.Animator.Trigger(StaticRandom.Shared.Next(3) == 0 ? "LookAbout" : "Habit");
    }

    void Begin(Doing activity)
    {
        if (activity == Activity)
            return;
        _figure.Animator.Withdraw(Activity.ToString());
        Activity = activity;
        _figure.Animator.Trigger(activity.ToString());
        if (activity is not Doing.Walk)
            _walker.Agent.Stop();
    }

    void TurnTo(Quaternion rotation) => Object.Rotation = Quaternion.Slerp(Object.Rotation, rotation, MathF.Min(1, 6 * Time.Delta));

    static float Between(float least, float most) => float.Lerp(least, most, StaticRandom.Shared.NextSingle());
}
