namespace Tessary.Platform.ABTest;

/// <summary>Plays a remote copy of the known tests: it keeps them under a key of its own, and logs all that it does.</summary>
public sealed class DebugSerializer : ITestSerializer
{
    const string KeyDebugSerializer = "KVR.ABTests.Debug.Serializer";

    readonly Preferences _store = Game.Current.Preferences;

    public void Save(IReadOnlyList<ABTestTest> tests)
    {
        Log.Info($"AbTest: saving remotely tests: {string.Concat(tests.Select(test => $" | {test}"))}");
        _store.Set(KeyDebugSerializer, BinaryTestList.Encode(tests));
        _store.Save();
    }

    public ABTestTest[] Load()
    {
        ABTestTest[] tests = BinaryTestList.Decode(_store.Text(KeyDebugSerializer));
        Log.Info($"AbTest: loading remote tests with hash: {HashCalculator.CalculateTestsHash(tests)}");
        return tests;
    }

    public void Clear()
    {
        Log.Info("AbTest: clearing remote tests");
        _store.Remove(KeyDebugSerializer);
    }
}
