/*
 * Checks how text maps to a provider type and how the Facebook, Google Play Games and dummy
 * providers log in. Scripted libraries go into the Layer before a provider is constructed, while
 * the dummy provider is driven through its real popup with clicks and typed letters. Login folds
 * the two callbacks of a provider into one task, so a test compares a single text: id and token,
 * or the reason of the failure. The dummy provider keeps its identity in DummyFile, which ties
 * several instances and restarts together.
 */
using System.Text;
using Tessary.Persistency;
using Tessary.Platform.Account;
using Tessary.Platform.Account.Providers;
using Tessary.Platform.Desktop;
using Tessary.Platform.Serialization;

namespace Tessary.Platform.Tests.Account;

public sealed class ProviderTests : PlatformTest
{
    const string DummyFile = "dummy.json";

    /// <summary>
    /// Case does not matter, and a number works like a name. Enum.TryParse alone would also accept
    /// a list with commas or an undefined number such as -1, and here both must give null.
    /// </summary>
    [Theory]
    [InlineData("APPLEid", ProviderType.SignInWithApple)]
    [InlineData("googleplay", ProviderType.GooglePlayGames)]
    [InlineData("googleplaygames", ProviderType.GooglePlayGames)]
    [InlineData("deviceid", ProviderType.DeviceId)]
    [InlineData("99", ProviderType.Dummy)]
    [InlineData("facebook,dummy", null)]
    [InlineData("-1", null)]
    [InlineData("", null)]
    public void A_provider_is_known_by_its_names_and_its_number(string text, ProviderType? type) => Assert.Equal(type, ProviderTypes.From(text));

    [Fact]
    public void Facebook_says_why_a_login_failed_and_asks_only_while_nobody_is_signed_in()
    {
        var sdk = new ScriptedFacebook();
        Layer.Replace<IFacebookSdk>(sdk);
        Game.Tolerated = ["FacebookProvider: Failed to login on Facebook"];
        var provider = new FacebookProvider(Platform.Logger);
        // Kept aside, because Ending overwrites the result of the library on each call.
        FacebookLoginResult good = sdk.Result!;

        Assert.Equal("ILoginResult was null", Ending(null));
        // An error wins over the cancelled flag. Further down, a result with neither error nor raw
        // text also counts as cancelled.
        Assert.Equal("Too young", Ending(new() { Error = "Too young", IsCancelled = true }));
        Assert.Equal("Cancelled", Ending(new() { IsCancelled = true, RawResult = "x" }));
        Assert.Equal("Cancelled", Ending(new()));
        Assert.Equal("AccessToken was null", Ending(new() { RawResult = "x" }));
        // The result holds a token, but the library reports nobody as signed in, and that decides.
        Assert.Equal("Nobody is logged in", Ending(good, signsIn: false));
        Assert.Equal("fb-7 a+b&c", Ending(good));
        // Seven logins repeat these calls, so Distinct reduces them to the first occurrence of
        // each, still in order.
        Assert.Equal(["activate", "public_profile email user_friends"], sdk.Calls.Distinct());

        sdk.Calls.Clear();
        // The previous login left its token in the library, so the null result is never looked at
        // and no call reaches the library.
        Assert.Equal("fb-7 a+b&c", Ending(null));
        Assert.Equal((0, false), (sdk.Calls.Count, provider.IsWaitingLoginResponse()));

        string Ending(FacebookLoginResult? result, bool signsIn = true)
        {
            (sdk.Result, sdk.SignsIn) = (result, signsIn);
            return Game.Await(Login(provider));
        }
    }

    [Fact]
    public void Google_Play_Games_needs_an_id_token_and_names_the_player_by_his_address()
    {
        var sdk = new PlayGames();
        Layer.Replace<IPlayGamesPlatform>(sdk);
        Game.Tolerated = ["GooglePlayGamesProvider: Failed to login"];
        Assert.Throws<ArgumentException>(() => new GooglePlayGamesProvider(Platform.Logger, new()));
        var provider = new GooglePlayGamesProvider(Platform.Logger);

        // The scripted library only keeps the callback, so the login stays open until the test
        // invokes Answer.
        Task<string> first = Login(provider);
        Assert.True(provider.IsWaitingLoginResponse());
        sdk.Answer!(false, "");
        Assert.Equal("Authenticate result was false and error message was empty", Game.Await(first));

        Task<string> second = Login(provider);
        sdk.Answer(true, null);
        // The identity carries the user's id, g-1, whereas GetUserId below returns the mail
        // address.
        Assert.Equal("g-1 id-token", Game.Await(second));
        Assert.Equal(("ann@mail.test", "id-token", false), (provider.GetUserId(), provider.GetUserToken(), provider.IsWaitingLoginResponse()));
    }

    [Fact]
    public void A_typed_identity_holds_over_restarts_until_it_signs_out()
    {
        Task<string> login = OpenPopup(Dummy());
        // Typed without a click, so the id field must have the focus when the popup opens. The
        // backspace removes the x: "anx" becomes "an", then "ann".
        Type("anx\bn");
        Game.Click("Token:");
        // Starts with a backspace, and the token must still come out as "t1".
        Type("\bt1");
        Game.Click("Log in");

        Assert.Equal("ann t1", Game.Await(login));
        Assert.Equal("""{"Id":"ann","Token":"t1"}""", Encoding.UTF8.GetString(Layer.Files.Read(DummyFile)));
        Assert.Empty(Game.Canvases);

        Restart();
        DummyProvider provider = Dummy();
        // Nobody clicks or types here, so the identity must come from the file.
        Assert.Equal("ann t1", Game.Await(Login(provider)));
        provider.Logout();
        // The second, fresh instance reads the file again, so signing out must also have cleared
        // what was stored.
        Assert.False(provider.IsLogged() || Dummy().IsLogged());
    }

    [Fact]
    public void The_popup_fits_a_wide_window_covers_the_game_and_leaves_nothing_when_cancelled()
    {
        Game.WindowSize = new(2400, 1080);
        // A click that reaches this panel fails the test. It lies under the popup and must be
        // covered by it.
        var hud = new Panel { Name = "Hud", Clicked = _ => Assert.Fail() };
        hud.Add<Canvas>(canvas => canvas.Order = 20);
        Game.Scenes.Current.Children.Add(hud);
        DummyProvider provider = Dummy();
        Task<string> login = OpenPopup(provider);

        Box box = Game.Scenes.Persistent.FindAll<Element>().Single(element => element.Name == "Box").BoxOnScreen;
        // The layout scales by height: 1080 / 768 = 1.40625, so a box of 600 x 400 becomes 843.75
        // x 562.5 around the middle of the window. The two distances together may differ by less
        // than 0.1.
        Assert.True(Vector2.Distance(box.Middle, new(1200, 540)) + Vector2.Distance(box.Size, new Vector2(600, 400) * 1080 / 768) < 0.1f, $"{box}");
        // Far outside the box, which begins near x = 778. The click must neither reach the panel
        // below nor close the popup.
        Game.ClickAt(new(10, 10));
        Assert.True(provider.IsWaitingLoginResponse());
        Game.Click("Cancel");

        Assert.Equal("Canceled", Game.Await(login));
        Assert.False(provider.IsWaitingLoginResponse() || Layer.Files.Exists(DummyFile));
    }

    static DummyProvider Dummy() => new(new FilePersistency(DummyFile, new JsonSerializer()));

    /// <summary>Ends with the identity, or with the reason why there is none.</summary>
    static Task<string> Login(ILoginProvider provider)
    {
        // A failure is a result here, not an exception. SetResult throws when called twice, so a
        // provider may call back only once.
        TaskCompletionSource<string> ending = new();
        provider.Login(identity => ending.SetResult($"{identity.Id} {identity.Token}"), ending.SetResult);
        return ending.Task;
    }

    Task<string> OpenPopup(DummyProvider provider)
    {
        Task<string> login = Login(provider);
        // Gives the popup time to appear before the test types or clicks.
        Game.Run(seconds: 1);
        return login;
    }

    void Type(string letters)
    {
        foreach (char letter in letters)
            Game.Keyboard.Type(letter);
        // One frame follows the whole text, so the field has to take several letters at once and
        // in order.
        Game.RunFrame();
    }

    sealed class PlayGames : IPlayGamesPlatform
    {
        public Action<bool, string?>? Answer { get; private set; }
        public bool DebugLogEnabled { get; set; }
        public PlayGamesUser LocalUser => new("g-1", "id-token", "ann@mail.test");

        /// <summary>
        /// An assertion inside the double: it checks that the provider asks for the mail address,
        /// which it later returns as the user's id.
        /// </summary>
        public void InitializeInstance(PlayGamesClientConfiguration configuration) => Assert.Equal(["email"], configuration.OauthScopes);

        public void Activate() { }

        public void Authenticate(Action<bool, string?> callback) => Answer = callback;

        public bool IsAuthenticated() => true;

        public void SignOut() { }
    }
}
