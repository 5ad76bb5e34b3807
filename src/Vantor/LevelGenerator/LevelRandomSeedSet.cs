namespace Vantor.LevelGenerator;

/// <summary>One seed for each stage of a level, so that a change to one stage leaves the draws of the others as they were.</summary>
public readonly record struct LevelRandomSeedSet
{
    public LevelRandomSeedSet(int masterSeed)
    {
        var random = new Random(masterSeed);
        MasterSeed = masterSeed;
        GraphSeed = random.Next();
        LayoutSeed = random.Next();
        GeometrySeed = random.Next();
        EncounterSeed = random.Next();
        EnemySeed = random.Next();
    }

    public int MasterSeed { get; }
    public int GraphSeed { get; }
    public int LayoutSeed { get; }
    public int GeometrySeed { get; }
    public int EncounterSeed { get; }
    public int EnemySeed { get; }

    public static LevelRandomSeedSet CreateFromMaster(int masterSeed) => new(masterSeed);
}
