using Vantor.Hero;

namespace Vantor.Gameplay.Encounters;

/// <summary>Lets only a hero pass who has come far enough, and tells the others why not.</summary>
public abstract class PassageCheck : Component, IEncounter
{
    /// <summary>The story that the others are told.</summary>
    public string RequirementNotMetPopupName { get; set; } = "";

    public abstract bool IsPassedBy(CharacterData hero);

    /// <summary>Returns whether the way is free.</summary>
    public async Task<bool> ResolveAsync(CharacterData hero, CancellationToken token)
    {
        if (IsPassedBy(hero))
            return true;
        await StoryEncounter.TellAsync(RequirementNotMetPopupName, token);
        return false;
    }
}
