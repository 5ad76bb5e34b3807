using Tessary.Persistency;

namespace Tessary.Platform.Account.Providers;

/// <summary>Lets a tester type any identity, and remembers it over restarts until he signs out.</summary>
sealed class DummyProvider : LoginProvider
{
    readonly IFilePersistency _persistency;

    public DummyProvider(IFilePersistency persistency) : base(ProviderType.Dummy) =>
        (_persistency, Identity) = (persistency, persistency.Read<PlayerInfoFromProvider>());

    public override void Login(Action<PlayerInfoFromProvider>? success = null, Action<string>? failure = null)
    {
        if (Identity is not null)
        {
            success?.Invoke(Identity);
            return;
        }

        IsWaiting = true;
        var popup = new DummyProviderLoginViewController();
        popup.Present();
        popup.Setup(GetProviderName(), Confirm, Cancel);

        void Confirm(string id, string token)
        {
            popup.Dismiss();
            Identity = new(id, token);
            _persistency.Write(Identity);
            IsWaiting = false;
            success?.Invoke(Identity);
        }

        void Cancel()
        {
            popup.Dismiss();
            IsWaiting = false;
            failure?.Invoke("Canceled");
        }
    }

    public override bool Logout()
    {
        _persistency.Delete();
        Identity = null;
        return true;
    }
}
