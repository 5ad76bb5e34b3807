/*
 * Runs 24 cases, four requests of a purchase times six kinds of failure. A case opens a shop,
 * breaks one route, buys the product that needs this route, and compares what the caller heard
 * with what was charged, paid and granted. Then it mends the route and checks that open orders can
 * be claimed and the same product bought. HastyNetwork stands between the services and the real
 * client, so that a missing answer costs one second.
 */
using System.Collections.Specialized;
using Tessary.Platform.Networking;
using Tessary.Platform.Purchases;
using Tessary.Platform.Store;
using Tessary.Platform.Wallet;

namespace Tessary.Platform.Tests.Economy;

/// <summary>Breaks a purchase at each of its requests and in each way, on a client that would gladly try three times.</summary>
public sealed class BrokenPurchaseTests : EconomyTest
{
    const string Silence = "/silence";

    static readonly Dictionary<string, WebAnswer> Mishaps = new()
    {
        ["no answer"] = WebAnswer.Never,
        ["cut line"] = WebAnswer.Abort,
        ["half an answer"] = WebAnswer.CutOff,
        ["500"] = new(500, "oops"),
        ["unreadable"] = new(200, "<html>"),
        ["empty"] = new(200, "{}"),
    };

    public static MatrixTheoryData<string, string> Cases => new([BuyRoute, ConvertRoute, IntentionRoute, ClaimRoute], Mishaps.Keys);

    [Theory]
    [MemberData(nameof(Cases))]
    public void The_caller_hears_once_and_nothing_is_paid_twice_or_lost(string route, string mishap)
    {
        // Only the missing answer needs a short limit. The other mishaps end their request by
        // themselves.
        HastyNetwork network = OpenWith(silent: mishap == "no answer" ? route : null);
        Shop.Break(mishap == "no answer" ? route.Replace(".test", ".test" + Silence) : route, Mishaps[mishap]);
        // The potion is covered by the purse, the sword needs a conversion first, and the quiet
        // product is paid with real money, which takes an intention and a claim.
        string productId = route switch { BuyRoute => "potion", ConvertRoute => "sword", _ => "quiet" };

        Task<string> purchase = BeginBuying(productId);
        if (route == ConvertRoute)
        {
            // The request has ended, but its failure is held back for about a minute of game time:
            // not told after 59 seconds, told after 61. The wait must come first, or those seconds
            // would pass while the request is still open.
            Game.Await(() => network.Open == 0);
            Game.Run(seconds: 59);
            Assert.False(purchase.IsCompleted);
            Game.Run(seconds: 2);
        }
        string outcome = Game.Await(purchase);
        // Leaves time for a late retry or a second callback, which the counts below would reveal.
        Game.Run(seconds: 90);

        // The pattern covers both words, so the route applies to "empty" as well. An intention
        // needs just its status 200, and the purchase goes on whatever the body says.
        bool isBodyIgnored = route == IntentionRoute && mishap is "unreadable" or "empty";
        Assert.Equal(isBodyIgnored ? "bought quiet" : route == ConvertRoute ? "CurrencyConversionFailed" : "ResponseError", outcome);
        Assert.Single(Happened, outcome);
        string[] seen = [.. Server.Requests.Select(request => $"{request}".Replace(Silence, ""))];
        // The client may try three times, but a request that charges must not be repeated, as its
        // first try may have worked.
        Assert.All([BuyRoute, ConvertRoute], paying => Assert.InRange(seen.Count(request => request == paying), 0, 1));

        // What was charged or paid stays granted, whatever the service said.
        int payments = route == ClaimRoute || isBodyIgnored ? 1 : 0;
        Assert.Equal(payments, Happened.Count(line => line.StartsWith("BuyProduct app")));
        Assert.Equal(route == BuyRoute ? 1 : payments, Happened.Count(line => line.StartsWith("granted")));
        // The potion's 30 coins stay spent, 100 - 30 = 70, because its content stays granted too.
        // The other cases leave the purse as it was.
        Assert.Equal($"coins={(route == BuyRoute ? 70 : 100)} gems=10 shells=8 pearls=0", Purse);

        Shop.Mend();
        network.Silent = null;
        // A failed claim is the one case where money was paid and the service doesn't know yet, so
        // the order must still be there to claim.
        Assert.Equal(route == ClaimRoute ? ["order-T1 quiet"] : [], ClaimPending());
        Assert.Equal($"bought {productId}", Buy(productId));
    }

    /// <summary>
    /// Builds the platform as usual and then initializes wallet and store again with the wrapped
    /// network. The wallet goes first, because the store takes its currency charger.
    /// </summary>
    HastyNetwork OpenWith(string? silent)
    {
        Game.Tolerated = ["Currency conversion has failed"];
        Build(WithEvents(logsIn: false).WithNetworkingOptions(new(0, 0, 3)).WithWallet(new(null)).WithStore(new()));
        var network = new HastyNetwork(Platform.NetworkClient) { Silent = silent };
        var wallet = (IWalletInternal)Wallet;
        wallet.Initialize(new(null), Events, Platform.Identification, network);
        ((IStoreInternal)Store).Initialize(
            new(ShopperOptions) { Charger = wallet.CurrencyCharger }, (IPurchasesInternal)Platform.Purchases!, Events,
            Platform.Identification, network);
        AwaitOpening();
        return network;
    }

    /// <summary>Gives up on the one silent route after a second. All others keep their limits, so a slow machine fails no test.</summary>
    sealed class HastyNetwork(IPlatformNetworking real) : IPlatformNetworking
    {
        public string? Silent { get; set; }
        /// <summary>
        /// Requests that are under way. It drops before the callback runs, so a request begun in
        /// there is counted anew.
        /// </summary>
        public int Open { get; private set; }

        public void SendRequest<T>(
            HTTPMethod method, string url, PlatformNetworkingOptions? options, object? body,
            NameValueCollection? queryParams, NameValueCollection? headers, Action<IPlatformNetworkResponse<T>>? callback)
        {
            string path = new Uri(url).AbsolutePath;
            // Requests that charge bring their own limit of 30 seconds, and the others leave it to
            // the client.
            Assert.Equal(path is "/v1/products/buy" or "/v1/wallet/convert" ? 30 : null, options?.RequestTimeoutInSeconds);
            if (Silent?.EndsWith(path) == true)
            {
                // For example, /v1/products/buy becomes /silence/v1/products/buy, the path that
                // the test has broken.
                url = url.Replace(path, Silence + path);   // a slow server may read it only when the route has been mended
                options = (options ?? new(0, 0, 3)) with { RequestTimeoutInSeconds = 1 };
            }

            Open++;
            real.SendRequest<T>(method, url, options, body, queryParams, headers, response =>
            {
                Open--;
                callback?.Invoke(response);
            });
        }
    }
}
