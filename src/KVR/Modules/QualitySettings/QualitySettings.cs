using System.Runtime.CompilerServices;

namespace KVR.Modules.QualitySettings;

/// <summary>
/// Owns a game's quality. From a base quality, which the player or the device decides, and a context follows the runtime quality,
/// whose number is the engine's <see cref="QualityTier"/>. Until a switch is applied, all three are 0.
/// </summary>
public abstract partial class QualitySettings<TBaseQuality, TContext, TRuntimeQuality>(
    TBaseQuality defaultQuality, IQualityPersistence<TBaseQuality>? persistence)
    where TBaseQuality : struct, Enum
    where TContext : struct, Enum
    where TRuntimeQuality : struct, Enum
{
    const string LogPrefix = "<QualitySettings> ";

    protected QualitySettings(TBaseQuality defaultQuality) : this(defaultQuality, new PreferencePersistence<TBaseQuality>()) { }

    public event Action<QualitySwitch>? OnApplyQuality;

    public TRuntimeQuality CurrentRuntimeQuality { get; protected set; }
    public TContext CurrentContext { get; protected set; }
    public TBaseQuality CurrentBaseQuality { get; protected set; }
    public QualitySwitch? LatestQualitySwitch { get; private set; }
    public TBaseQuality DefaultQuality => defaultQuality;
    public int NumEngineQualityLevels { get; } = Enum.GetValues<QualityTier>().Length;

    /// <summary>The lowest first.</summary>
    protected TBaseQuality[] AllBaseQualities { get; } = [.. Enum.GetValues<TBaseQuality>().Order()];

    public virtual void Initialize(TBaseQuality initialQuality, TContext initialContext)
    {
        Log($"Quality: {DefaultQuality}, Initialize Context: {initialContext}");
        SetQualityAndContext(initialQuality, initialContext);
    }

    public void SetQuality(TBaseQuality newBaseQuality, bool applyExpensiveChanges = true) =>
        SetQualityAndContext(newBaseQuality, CurrentContext, applyExpensiveChanges);

    public void SetContext(TContext newContext, bool applyExpensiveChanges = true) =>
        SetQualityAndContext(CurrentBaseQuality, newContext, applyExpensiveChanges);

    /// <summary>Stores nothing. The window knows no half measures, so <paramref name="applyExpensiveChanges"/> is for listeners only.</summary>
    public void SetQualityAndContext(TBaseQuality newBaseQuality, TContext newContext, bool applyExpensiveChanges = true)
    {
        TRuntimeQuality runtime = SelectRuntimeQuality(newBaseQuality, newContext);
        QualitySwitch change = ModifyQualitySwitch(
            new(CurrentRuntimeQuality, CurrentContext, CurrentBaseQuality, runtime, newContext, newBaseQuality, applyExpensiveChanges));

        int index = Unsafe.BitCast<TRuntimeQuality, int>(runtime);
        if (index < 0 || index >= NumEngineQualityLevels)
        {
            LogError($"New runtime quality integer value ({runtime} = {index}) is out of range [0; {NumEngineQualityLevels})");
            return;
        }
        Game.Current.State<Display>().Quality = (QualityTier)index;

        if (!ShouldApplyQualitySwitch(change))
            return;
        (CurrentRuntimeQuality, CurrentContext, CurrentBaseQuality) = (runtime, newContext, newBaseQuality);
        ApplyQuality(change);
        LatestQualitySwitch = change;
    }

    public bool TryGetIncreasedQuality(out TBaseQuality newQuality) => TryGetIncreasedQuality(CurrentBaseQuality, out newQuality);

    public bool TryGetIncreasedQuality(TBaseQuality baseQuality, out TBaseQuality newQuality) => TryStep(baseQuality, 1, out newQuality);

    public bool TryGetDecreasedQuality(out TBaseQuality newQuality) => TryGetDecreasedQuality(CurrentBaseQuality, out newQuality);

    public bool TryGetDecreasedQuality(TBaseQuality baseQuality, out TBaseQuality newQuality) => TryStep(baseQuality, -1, out newQuality);

    public virtual void GetBaseQualityAndContextFromRuntime(TRuntimeQuality runtimeQuality, out TBaseQuality baseQuality, out TContext context) =>
        throw new NotImplementedException($"{GetType().Name} can't tell what leads to {runtimeQuality}.");

    public abstract TRuntimeQuality SelectRuntimeQuality(TBaseQuality baseQuality, TContext context);

    protected virtual QualitySwitch ModifyQualitySwitch(QualitySwitch baseSwitch) => baseSwitch;

    protected virtual bool ShouldApplyQualitySwitch(QualitySwitch qualitySwitch)
    {
        if (qualitySwitch is { PreviousRuntimeQuality: { } runtime, PreviousContext: { } context, PreviousBaseQuality: { } baseQuality })
            return !(runtime, context, baseQuality).Equals((qualitySwitch.NewRuntimeQuality, qualitySwitch.NewContext, qualitySwitch.NewBaseQuality));

        LogError("Previous quality setting has a null value, review initialization code\n"
            + $"(runtime quality = {qualitySwitch.PreviousRuntimeQuality}, context = {qualitySwitch.PreviousContext}, "
            + $"base quality = {qualitySwitch.PreviousBaseQuality})");
        return true;
    }

    protected virtual void ApplyQuality(QualitySwitch qualitySwitch)
    {
        Log($"Apply Quality: {qualitySwitch.NewRuntimeQuality}");
        OnApplyQuality?.Invoke(qualitySwitch);
    }

    protected virtual void Log(string message, Living? context = null) =>
        Engine.Log.Write(new(LogLevel.Info, LogPrefix + message, context?.ToString()));

    protected virtual void LogError(string message, Living? context = null) =>
        Engine.Log.Write(new(LogLevel.Error, LogPrefix + message, context?.ToString()));

    /// <summary>Does nothing: there is no such menu.</summary>
    protected void RegisterDebugMenuButtons() { }

    bool TryStep(TBaseQuality from, int step, out TBaseQuality next)
    {
        int place = Array.IndexOf(AllBaseQualities, from);
        bool isThere = place >= 0 && place + step >= 0 && place + step < AllBaseQualities.Length;
        next = isThere ? AllBaseQualities[place + step] : default;
        return isThere;
    }

    /// <summary>One change of the quality.</summary>
    public sealed record QualitySwitch(
        TRuntimeQuality? PreviousRuntimeQuality, TContext? PreviousContext, TBaseQuality? PreviousBaseQuality,
        TRuntimeQuality NewRuntimeQuality, TContext NewContext, TBaseQuality NewBaseQuality, bool ApplyExpensiveChanges)
    {
        public QualitySwitch(QualitySwitch other)
        {
            (PreviousRuntimeQuality, PreviousContext, PreviousBaseQuality, NewRuntimeQuality, NewContext, NewBaseQuality, ApplyExpensiveChanges) =
                other;
        }

        public bool ApplyExpensiveChanges { get; set; } = ApplyExpensiveChanges;
    }
}
