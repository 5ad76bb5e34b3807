namespace Vantor.GameData;

/// <summary>One of the looks that players choose from: the parts of the hero's model that it shows, and their colours.</summary>
public sealed record HeroLook(string Outfit, string Hair, Colour HairColour, Colour Skin)
{
    /// <summary>By avatar number, as in the portraits: four knights, then the same four people as rangers.</summary>
    public static IReadOnlyList<HeroLook> All { get; } = [.. PeopleIn("Outfit_Knight"), .. PeopleIn("Outfit_Ranger")];

    static HeroLook[] PeopleIn(string outfit)
    {
        Colour fair = Colour.White, dark = Colour.Parse("#544c48"), ginger = Colour.Parse("#c8582c"), blonde = Colour.Parse("#f5d27a");
        return
        [
            new(outfit, "Hair", ginger, fair),
            new(outfit, "Hair", ginger, dark),
            new(outfit, "Hair_Long", blonde, fair),
            new(outfit, "Hair_Long", blonde, dark),
        ];
    }
}
