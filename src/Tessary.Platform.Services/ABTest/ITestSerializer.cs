namespace Tessary.Platform.ABTest;

/// <summary>Keeps the tests that the player has met.</summary>
public interface ITestSerializer
{
    void Save(IReadOnlyList<ABTestTest> tests);

    ABTestTest[] Load();

    void Clear();
}
