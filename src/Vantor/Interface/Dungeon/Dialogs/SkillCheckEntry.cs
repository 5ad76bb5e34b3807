namespace Vantor.Interface.Dungeon.Dialogs;

// PENDING(dialogs)
public sealed class SkillCheckEntry : Component
{
    /// <summary>One row of the skill-check dialog: a skill to try, or what an analysis has found.</summary>
    public sealed record Config(Config.ButtonType Type, int Difficulty, int Bonus, bool Interactable)
    {
        public enum ButtonType { LockPick, ForceDoor, Toxicology, ToxicologyResult }

        public int HealthAmount { get; init; }

        public int ManaAmount { get; init; }

        public bool IsResultUnknown { get; init; }
    }
}
