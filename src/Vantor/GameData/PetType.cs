namespace Vantor.GameData;

/// <summary>The species of a pet. Saves hold the numbers, tables the names.</summary>
public enum PetType
{
    Tiger = 0,
    Dragon = 1,
    Phoenix = 2,
}
