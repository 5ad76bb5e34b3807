namespace Tessary.Platform.ABTest;

/// <summary>A hash of a list of tests that is the same in every run and for every order, and so can be stored.</summary>
public static class HashCalculator
{
    public static int CalculateTestsHash(IEnumerable<ABTestTest> tests)
    {
        string text = string.Concat(tests.OrderBy(test => test.Name, StringComparer.Ordinal));
        Span<int> halves = [5381, 5381];
        for (int i = 0; i < text.Length && text[i] != '\0'; i++)
            halves[i % 2] = unchecked(halves[i % 2] * 33) ^ text[i];
        return unchecked(halves[0] + (halves[1] * 1566083941));
    }
}
