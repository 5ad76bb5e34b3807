using Vantor.GameData;
using Vantor.Hero;

namespace Vantor;

/// <summary>A process for a test to kill. It changes a hero and saves, again and again, and prints each step once it is on the disk.</summary>
public static class Saver
{
    public const string Key = "hero";

    /// <summary>So that none is left running when its test dies first.</summary>
    const int MostSteps = 20_000;

    /// <param name="arguments">The folder of the save.</param>
    static void Main(string[] arguments)
    {
        using HeadlessGame game = Game.Headless(new() { DataFolder = arguments[0] });
        PlayerState.InitialiseWithPlayerPrefs(Key);
        for (int step = 0; step < MostSteps; step++)
        {
            PlayerState.SaveAsOne(Step);
            Console.WriteLine(PlayerState.CharacterData.Coins);
        }
    }

    /// <summary>Raises three numbers, in both halves of the save, with a call that saves by itself between them.</summary>
    static void Step()
    {
        BaitRecord bait = BaitRecord.FromCSV()[0];
        PlayerState.CharacterData.AddCoins(1, "Test");
        PlayerState.CharacterData.RerollShopItems();
        PlayerState.DebugBag.Baits[bait] = PlayerState.Baits.GetValueOrDefault(bait) + 1;
    }
}
