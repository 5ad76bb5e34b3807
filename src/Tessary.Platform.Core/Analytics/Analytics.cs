/*
 * Sends each event through one ordered list of loggers, in which the constructor puts the
 * analytics library's logger first and the game's own after it. Identifiers, consent listeners and
 * uploads bypass that list and go straight to the library's logger. The constructor also writes
 * the player's account id there and then subscribes to PlayerUpdated, so a later change of player
 * flushes the waiting events and rewrites the id, until Dispose unsubscribes.
 */
using System.Collections.ObjectModel;
using Google.Protobuf;
using Tessary.Platform.Consent;

namespace Tessary.Platform.Analytics;

/// <summary>Passes each event to its loggers in turn, and keeps the player's account id on what the analytics library sends.</summary>
sealed class Analytics : IAnalyticsInternal
{
    /// <summary>
    /// Both keys carry the same account id. UpdatePlayerId writes them through
    /// SetInternalIdentifier, because SetIdentifier refuses them.
    /// </summary>
    static readonly string[] ReservedIdentifierKeys = ["TSYAccountId", "KVRPlayerId"];

    readonly List<IAnalyticsLogger> _loggers = [];
    readonly HashSet<Type> _loggerTypes = [];
    readonly IOssel _ossel;
    readonly IPlatformIdentification _identification;

    /// <param name="playerConsent">Not consulted: the library decides for itself what it may send.</param>
    public Analytics(IAnalyticsOptions options, IPlatformIdentification identification, IPlayerConsent? playerConsent, IOssel? ossel = null)
    {
        _identification = identification;
        _ossel = ossel ?? new OsselAnalyticsLogger(identification, options.OsselAppId ?? "", isDebugBuild: false);
        AddLogger(_ossel);
        foreach (IAnalyticsLogger logger in options.Loggers ?? [])
            AddLogger(logger);
        AnalyticsHelper.Log("Loggers: {0}", string.Join(", ", _loggers.Select(logger => logger.GetType().Name)));

        // This instance has logged nothing yet, so the first id needs no flush before it.
        UpdatePlayerId(identification.Player, shouldTriggerEventFlush: false);
        identification.PlayerUpdated += OnPlayerUpdated;
        IsInitialized = true;
    }

    public PlatformLogLevel LogLevel { get; set; }
    public bool IsInitialized { get; }

    public void AddTrackingConsentListener(Action<bool> consentBlock) => _ossel.AddTrackingConsentListener(consentBlock);

    public void SendEvent(string eventId, IReadOnlyDictionary<string, string?>? parameters = null, bool oneTime = false)
    {
        // Null parameters become an empty dictionary here, so loggers called from this loop never
        // get null for the dictionary itself.
        foreach (IAnalyticsLogger logger in _loggers)
            logger.LogEvent(eventId, parameters ?? ReadOnlyDictionary<string, string?>.Empty, oneTime);
    }

    public void SendEvent(IMessage? message, bool oneTime = false)
    {
        if (message is not null)
            SendEvent(ProtobufOsselParser.GetProtoName(message), ProtobufOsselParser.ToStringMap(message), oneTime);
    }

    public void SetIdentifier(string key, object? value)
    {
        // The match is exact and case-sensitive. A refused key leaves the current value as it was,
        // and the caller gets no exception.
        if (ReservedIdentifierKeys.Contains(key))
            AnalyticsHelper.LogWarning("The identifier {0} is the platform's own.", key);
        else
            SetInternalIdentifier(key, value);
    }

    public void SetInternalIdentifier(string key, object? value) => _ossel.SetHeaderModifier(key, value?.ToString());

    /// <summary>A second logger of one type is ignored.</summary>
    public void AddLogger(IAnalyticsLogger loggerInstance)
    {
        // Add returns false for a type that is already present, so of two ConsoleAnalyticsLogger
        // instances the first stays and the second is dropped.
        if (_loggerTypes.Add(loggerInstance.GetType()))
            _loggers.Add(loggerInstance);
    }

    public void RemoveLogger(IAnalyticsLogger loggerInstance)
    {
        _loggerTypes.Remove(loggerInstance.GetType());
        _loggers.Remove(loggerInstance);
    }

    public void TriggerAllEventsUpload() => _ossel.TriggerAllEventsUpload();

    /// <summary>Stops following the player. Events still get through.</summary>
    public void Dispose()
    {
        _ossel.TriggerAllEventsUpload();
        _identification.PlayerUpdated -= OnPlayerUpdated;
    }

    void OnPlayerUpdated(IPlatformPlayer player) => UpdatePlayerId(player, shouldTriggerEventFlush: true);

    /// <param name="shouldTriggerEventFlush">What still waits to be sent then leaves under the former id.</param>
    void UpdatePlayerId(IPlatformPlayer player, bool shouldTriggerEventFlush)
    {
        // The flush has to come before the loop, since the ids set there go with all events sent
        // later.
        if (shouldTriggerEventFlush)
            _ossel.TriggerAllEventsUpload();
        foreach (string key in ReservedIdentifierKeys)
            SetInternalIdentifier(key, player.AccountId);
    }
}
