namespace Karrow;

/// <summary>The numbers and names that the binding and the transport agree on: return codes (Rc), states (St) and events (Ev).</summary>
public static class KarrowConstants
{
    public const int KcRcOk = 0;
    public const int KcRcError = -1;
    public const int KcRcTimeout = -2;
    public const int KcRcInvalidJson = -3;
    public const int KcRcInvalidArg = -4;
    public const int KcRcNoTrans = -5;
    public const int KcRcInvalidThread = -6;
    public const int KcRcTransError = -7;
    public const int KcRcInvalidRoute = -8;
    public const int KcRcInvalidState = -9;
    public const int KcRcNotFound = -10;
    public const int KcRcReset = -11;
    public const int KcRcServerError = -12;
    public const int KcRcUvError = -13;
    public const int KcRcNoSuchFile = -14;
    public const int KcRcMin = -15;

    // One higher than KarrowClientState, in whose numbers a transport must answer.
    public const int KcStNotInited = 0;
    public const int KcStInited = 1;
    public const int KcStConnecting = 2;
    public const int KcStConnected = 3;
    public const int KcStDisconnecting = 4;
    public const int KcStUnknown = 5;

    public const int KcWithoutTimeout = -1;

    public const int KcEvUserDefinedPush = 0;
    public const int KcEvConnected = 1;
    public const int KcEvConnectError = 2;
    public const int KcEvConnectFailed = 3;
    public const int KcEvDisconnect = 4;
    public const int KcEvKickedByServer = 5;
    public const int KcEvUnexpectedDisconnect = 6;
    public const int KcEvProtoError = 7;
    public const int KcEvReconnectFailed = 8;
    public const int KcEvReconnectStarted = 9;
    public const int KcEvCount = 10;
    public const int KcEvInvalidHandlerId = -1;

    public const string SerializerProtobuf = "protobuf";
    public const string SerializerJson = "json";

    /// <summary>The code of failures that arise in this library.</summary>
    public const string KarrowInternalError = "KRW-LIB-INT";
}
