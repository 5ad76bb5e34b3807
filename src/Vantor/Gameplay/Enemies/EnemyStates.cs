namespace Vantor.Gameplay.Enemies;

/// <summary>How the clips of all enemies follow each other. Each trigger has the name of the state that it leads to.</summary>
static class EnemyStates
{
    public const string Locomotion = "Locomotion", Asleep = "Asleep", Spawn = "Spawn", Attack = "Attack", Hit = "Hit", Death = "Death";

    /// <summary>In metres a second.</summary>
    public const string Speed = "Speed";

    /// <summary>The pace of idling and walking, a little different for everyone.</summary>
    public const string Liveliness = "Liveliness";

    public static StateMachine Machine { get; } = new StateMachine(Locomotion, Asleep, Spawn, Attack, Hit, Death)
        .Walk(Locomotion, new("Idle", 0), new("Walk", 1.3f), new("Run", 2.8f))
        .Go(Death, on: Death)
        .Go(Attack, on: Attack, when: Lives)
        .Go(Spawn, on: Spawn, when: Lives)
        .Go(Asleep, on: Asleep, when: Lives)
        .Go(Hit, from: Locomotion, on: Hit)
        .Go(Locomotion, from: Spawn, atEnd: true)
        .Go(Locomotion, from: Attack, atEnd: true)
        .Go(Locomotion, from: Hit, atEnd: true);

    /// <summary>Tells an animator which of its model's clips the states play.</summary>
    public static void Prepare(Animator animator, string attackClip)
    {
        animator.ClipOf[Attack] = attackClip;
        animator.ClipOf[Asleep] = animator.Clips.ContainsKey("Sit") ? "Sit" : "Idle";
        animator.Set(Liveliness, 1);
        animator.Entered += state => animator.Pace = state == Locomotion ? animator.Number(Liveliness) : 1;
    }

    static bool Lives(Animator animator) => animator.State != Death;
}
