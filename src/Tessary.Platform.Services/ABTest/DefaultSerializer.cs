namespace Tessary.Platform.ABTest;

/// <summary>Keeps the known tests in the preferences. A list that can't be read is dropped.</summary>
public sealed class DefaultSerializer : ITestSerializer
{
    const string KeyKnowTests = "ABTest.KnowTests", KeyLastSavedHash = "KVR.ABTests.DefaultSerializer.LastSavedHash";

    readonly Preferences _store = Game.Current.Preferences;

    /// <summary>Gets a copy of each list that is saved.</summary>
    public ITestSerializer? RemoteTestSerializer { get; set; }

    /// <summary>Of the last such copy.</summary>
    public int LastSavedHash => (int)_store.Number(KeyLastSavedHash);

    public void Save(IReadOnlyList<ABTestTest> tests)
    {
        _store.Set(KeyKnowTests, BinaryTestList.Encode(tests));
        if (RemoteTestSerializer is { } remote)
        {
            remote.Save(tests);
            _store.Set(KeyLastSavedHash, HashCalculator.CalculateTestsHash(tests));
        }
        _store.Save();
    }

    public ABTestTest[] Load()
    {
        try
        {
            return BinaryTestList.Decode(_store.Text(KeyKnowTests));
        }
        catch (Exception)   // damage comes out of the decoder as many kinds
        {
            Clear();
            return [];
        }
    }

    public void Clear()
    {
        _store.Remove(KeyKnowTests);
        RemoteTestSerializer?.Clear();
    }
}
