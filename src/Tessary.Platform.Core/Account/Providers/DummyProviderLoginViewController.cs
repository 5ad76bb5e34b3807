namespace Tessary.Platform.Account.Providers;

/// <summary>Opens and closes the popup in which a tester types an identity.</summary>
sealed class DummyProviderLoginViewController
{
    DummyProviderLoginPopup? _view;

    DummyProviderLoginPopup View => _view.OrNull ?? LoadView();

    /// <summary>Makes the popup, hidden. It outlasts a change of scene, or the login would wait for ever.</summary>
    public DummyProviderLoginPopup LoadView()
    {
        _view = Game.Current.Scenes.Persistent.Create(DummyProviderLoginPopup.Template);
        _view.Object.IsActive = false;
        return _view;
    }

    public void Present() => View.Object.IsActive = true;

    public void Setup(string providerName, Action<string, string> confirmAction, Action cancelAction) =>
        View.Setup(providerName, confirmAction, cancelAction);

    public void Dismiss()
    {
        _view.OrNull?.Object.Destroy();
        _view = null;
    }
}
