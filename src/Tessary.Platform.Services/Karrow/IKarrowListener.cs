namespace Karrow;

/// <summary>Hears from the binding what arrives for one client.</summary>
public interface IKarrowListener
{
    void OnRequestResponse(uint rid, byte[] body);

    void OnRequestError(uint rid, KarrowError error);

    void OnNetworkEvent(KarrowNetWorkState state, NetworkError? error);

    void OnUserDefinedPush(string route, byte[] serializedBody);
}
