namespace Tessary.Platform.ABTest;

/// <summary>The experiments that the player is in.</summary>
public interface IABTest
{
    /// <summary>Those of the present document, not all that were ever met.</summary>
    List<ABTestTest> GetTests();

    /// <summary>From now on a test is burned as soon as it is met.</summary>
    void DisableNewTests();

    void ResetDisableNewTests();

    /// <summary>Burns a test, even one that wasn't met yet. The server hears of it later.</summary>
    void DisableSpecificTest(string testName);
}
