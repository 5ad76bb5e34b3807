/*
 * Runs the purchases service against Billing, a scripted plug-in whose replies are set as text,
 * and checks what the game hears and which calls the plug-in gets. Most tests begin with Start,
 * which builds a platform and waits for the answer of its initialization, and go on with Pay,
 * which turns success and failure into one string. Calls, events and notes gather in Happened in
 * the order they occur, and Forget drops what came before the part under test.
 */
using Tessary.Platform.Purchases;
using Tessary.Platform.Purchases.Client.Internal;

namespace Tessary.Platform.Tests.Economy;

public sealed class BillingTests : EconomyTest
{
    /// <summary>
    /// The pearls are configured twice with different types. The first entry counts, as the list
    /// and the purchases below treat them as consumable.
    /// </summary>
    static readonly ProductConfiguration[] Products =
    [
        new("sku.pearls", ProductType.ConsumableInAppPurchase),
        new("sku.club", ProductType.Subscription),
        new("sku.pearls", ProductType.Subscription),
    ];

    IPurchasesInternal Purchases => (IPurchasesInternal)Platform.Purchases!;

    [Theory]
    [InlineData("FALSE", "true", null, "FailedToInitialize: ")]
    [InlineData("perhaps", "true", null, "FailedToInitialize: ")]
    [InlineData("true", "false", null, "ProductsRetrievalFailed: ")]
    [InlineData("true", "true", "Init", "FailedToInitialize: Init is broken.")]
    [InlineData("true", "true", "UpdateProducts", "ProductsRetrievalFailed: UpdateProducts is broken.")]
    public void A_failed_start_can_be_repeated_and_each_is_answered_once(string starts, string lists, string? broken, string expected)
    {
        // Failures are logged as errors, so the expected ones are named here. The second message
        // belongs to the repeated start in the loop.
        Game.Tolerated = ["Purchases initialization failed.", "A problem occured :AlreadyInitialized reason: Sdk was already initialized"];
        (Billing.Starts, Billing.Lists, Billing.Broken) = (starts, lists, broken);
        Assert.Equal(expected, $"{Start()}");

        (Billing.Starts, Billing.Lists, Billing.Broken) = ("true", "true", null);
        Forget();
        // The first round succeeds and the second finds the service initialized. Both pass two
        // sets of callbacks, and each set must hear exactly once per round, with an empty "options
        // " meaning no error.
        for (int i = 0; i < 2; i++)
        {
            Purchases.Initialize(new([], error => Note($"options {error?.Error}")), [], () => Note("success"), error => Note("failure"));
            Game.Run(seconds: 1);
        }

        Assert.Equal(
            [
                "purchases:FlowStart_InitializationStarted", "Init app [] [] [] False", "UpdateProducts", "purchases:FlowEnd_InitializationSucceeded",
                $"SetCustomPlayerId {AccountId}", "success", "options ", "failure", "options AlreadyInitialized",
            ],
            Happened);
        RecordedEvent end = Events.Events[1];
        // Start and end of one initialization share a flow id, which ties the two events together.
        Assert.Equal(Events.Events[0]["purchasesFlowId"], end["purchasesFlowId"]);
        Assert.InRange(long.Parse(end["totalElapsedTime"]!), 33, 34);   // two frames
    }

    [Fact]
    public void The_plug_in_hears_of_a_login_that_ends_after_its_start()
    {
        var login = new TaskCompletionSource();
        WebAnswer created = WebAnswer.Json(new { account = new { id = AccountId, securityToken = "token" } });
        // Holds back the answer to the account's creation, so the plug-in is initialized while the
        // player is still unknown.
        Server.On("POST accounts.test", created with { After = login.Task });
        Game.Answer<PurchaseError?>(answer => Build(WithEvents().WithPurchases(new(Products, answer))));
        // Whatever was noted during the start is dropped, so the awaited line can only stem from
        // the login.
        Forget();

        login.SetResult();

        Game.Await(() => Happened.Contains($"SetCustomPlayerId {AccountId}"));
    }

    [Fact]
    public void The_desktop_has_no_shop_and_says_so()
    {
        Restart();
        Game.Tolerated = ["Purchases initialization failed. Error=FailedToInitialize", "The sdk was not initialized"];

        Assert.Equal(PurchaseErrorType.FailedToInitialize, Start()!.Error);

        Assert.Equal("NotInitialized: The sdk was not initialized", Pay("sku.pearls"));
        Assert.Equal("Buy", Event("purchases:FlowStart_NotInitialized")["method"]);
        // Null means that no list was ever loaded, unlike the empty list that an unreadable cache
        // gives.
        Assert.Null(Purchases.GetProductsList());
        // Called directly on the class, the subscription ends in PaymentFailed, where Buy above
        // answered NotInitialized.
        PurchaseError error = Game.Answer<PurchaseError>(answer =>
            ((Tessary.Platform.Purchases.Client.Internal.Purchases)Purchases).BuySubscription(new("sku.club", ""), null, Fail, answer));
        Assert.Equal(PurchaseErrorType.PaymentFailed, error.Error);
    }

    [Fact]
    public void The_list_has_the_configured_products_that_can_be_read_and_is_kept_for_the_next_start()
    {
        // Products are split by "|" and their fields by ";": name, sku, price, currency, price in
        // millionths, type. So 990000 becomes 0.99 and "n/a" becomes 0. A seventh field is
        // ignored, five are too few, and sku.odd is left out because it isn't configured. The type
        // comes from the configuration, not from the "subs" given here.
        Billing.Products = "Pearls;sku.pearls;0,99 €;EUR;990000;subs;more|Club;sku.club;?;EUR;n/a;subs|Odd;sku.odd;1;EUR;1;inapp|a;b;c;d;e|";
        Start();

        Product[] expected =
        [
            new("sku.pearls", "Pearls", "0,99 €", 0.99f, "EUR", ProductType.ConsumableInAppPurchase),
            new("sku.club", "Club", "?", 0, "EUR", ProductType.Subscription),
        ];
        Assert.Equal(expected, Purchases.GetProductsList());
        Assert.True(HasLogged(LogLevel.Warning, "IAP: missing parameters coming from native call"));
        Assert.EndsWith(
            """{"Sku":"sku.club","Name":"Club","Price":"?","PriceValue":0,"CurrencyCode":"EUR","ProductType":2}]""",
            Game.Preferences.Text(ProductsCache.ProductsKey));

        // This instance is never initialized, so its list can only come from the preferences. It
        // reads them again on the next call, which is why the damaged text below takes effect.
        var next = new Tessary.Platform.Purchases.Client.Internal.Purchases(Platform.Identification, Platform.Logger, Events);
        Assert.Equal(expected, next.GetProductsList());
        Game.Preferences.Set(ProductsCache.ProductsKey, "[{");
        Assert.Empty(next.GetProductsList()!);
    }

    [Fact]
    public void Only_a_subscription_replaces_another_and_a_callback_may_begin_the_next_purchase()
    {
        Start();
        Game.Tolerated = ["A problem occured :ProductNotLoaded"];
        Forget();
        // Entries that are empty or null are left out, and the others keep their order: {b=1,a=2}.
        var payload = new Dictionary<string, string?> { ["b"] = "1", ["empty"] = "", ["none"] = null, ["a"] = "2" };

        // The pearls are no subscription, so "sku.old" is ignored for them. Their callback starts
        // the second purchase before the first transaction is finished, so the service must
        // already be free by then. The second purchase sets an empty payload, which keeps the
        // first one's from sticking to it.
        Purchase second = Game.Answer<Purchase>(answer => Purchases.BuyAndReplace(
            new("sku.pearls", "shop", payload), "sku.old", () => Purchases.BuyAndReplace(new("sku.club", "inn"), "sku.old", answer, Fail), Fail));

        Assert.Equal(new("sku.club", "T2"), second);
        Assert.Equal(
            [
                "SetCustomPayload {b=1,a=2}", "BuyProduct app sku.pearls shop", "SetCustomPayload {}", "BuySubscription app sku.club inn sku.old",
                "FinishTransaction sku.pearls", "FinishTransaction sku.club",
            ],
            Happened);
        Assert.Equal("ProductNotLoaded: This product was not set in the initialize method", Pay("sku.other"));
    }

    /// <summary>
    /// The plug-in sends a type and a text parted by ";", and anything after a second ";" is
    /// dropped. Case doesn't matter in the type. An unknown type, a bare number or nothing at all
    /// becomes PaymentFailed, so "5" isn't read as the fifth error type.
    /// </summary>
    [Theory]
    [InlineData("user_canceled;x", "UserCanceled: x")]
    [InlineData("PRODUCT_ALREADY_OWNED;x;y", "ProductAlreadyOwned: x")]
    [InlineData("PURCHASE_PENDING", "PurchasePending: ")]
    [InlineData("SKU_INVALID;x", "PaymentFailed: x")]
    [InlineData("5;x", "PaymentFailed: x")]
    [InlineData("", "PaymentFailed: ")]
    public void The_plug_ins_errors_get_their_types(string message, string expected)
    {
        Start();
        Billing.Pays = false;
        // Said before the purchase begins, yet heard by it, because the plug-in's words are
        // delivered later.
        Billing.Say(listener => listener.onPurchaseError(message));

        Assert.Equal(expected, Pay("sku.pearls"));
    }

    [Fact]
    public void A_payment_that_the_plug_in_throws_on_is_over()
    {
        Start();
        Billing.Broken = "BuyProduct";
        Assert.Equal("PaymentFailed: BuyProduct is broken.", Pay("sku.pearls"));

        Billing.Broken = null;
        Assert.Equal("T1", Pay("sku.pearls"));   // and only this caller hears of it
    }

    [Fact]
    public void A_success_without_its_order_is_a_failure_and_stays_unfinished()
    {
        Start();
        Billing.Pays = false;
        // Just the sku arrives, without the order that normally follows it.
        Billing.Say(listener => listener.onPurchaseSuccess("sku.pearls"));

        Assert.Equal("PaymentFailed: ", Pay("sku.pearls"));
        Assert.DoesNotContain("FinishTransaction sku.pearls", Happened);
    }

    [Fact]
    public void Payments_that_nobody_waits_for_are_finished_and_held_for_the_first_listener()
    {
        Start();
        Billing.Pay("sku.club");
        Billing.Pay("sku.old");
        // The two earlier payments took T1 and T2. This one goes to its caller and must not turn
        // up in the event below.
        Assert.Equal("T3", Pay("sku.pearls"));
        Assert.Equal(3, Happened.Count(line => line.StartsWith("FinishTransaction")));
        List<string> heard = [];

        // Subscribing first hands over T1 and T2 at once. The second listener comes too late for
        // them and hears T4 alone.
        Purchases.PendingPurchaseSucceeded += purchase => heard.Add($"first {purchase.OrderId}");
        Purchases.PendingPurchaseSucceeded += purchase => heard.Add($"second {purchase.OrderId}");
        Billing.Pay("sku.pearls");
        Game.Await(() => Billing.IsSilent);

        Assert.Equal(["first T1", "first T2", "first T4", "second T4"], heard);
    }

    /// <summary>
    /// Names in the result are matched by case, so a lowercase "success" counts as none and the
    /// restoring fails. A success without a list restores nothing, and an "Error" beside a success
    /// is ignored.
    /// </summary>
    [Theory]
    [InlineData("""{"Success":true,"Error":"x","RestoredPurchases":[{"Sku":"a","OrderId":"1"},{"Sku":"b"}]}""",
        "restored a1 b", "FinishTransaction a", "FinishTransaction b")]
    [InlineData("""{"Success":true}""", "restored ")]
    [InlineData("""{"success":true}""", "PurchaseRestoreFailed: Failed to restore purchases")]
    [InlineData("[", "PurchaseRestoreFailed: Failed to restore purchases")]
    public void Restored_purchases_are_told_and_then_finished(string result, params string[] expected)
    {
        Start();
        Forget();
        Billing.Restores = result;

        Purchases.RestorePurchases(all => Note($"restored {string.Join(' ', all.Select(one => one.Sku + one.OrderId))}"), error => Note($"{error}"));
        Game.Await(() => Billing.IsSilent);

        // The game is told before the first transaction is finished, so it hears of the purchases
        // while they are still open.
        Assert.Equal(["RestorePurchases", .. expected], Happened);
    }

    /// <summary>
    /// Gives null when the initialization succeeded. The platform is built inside the wait because
    /// the answer is bound to its options.
    /// </summary>
    PurchaseError? Start() => Game.Answer<PurchaseError?>(answer => Build(WithEvents(logsIn: false).WithPurchases(new(Products, answer))));

    /// <summary>The order's id, or the error.</summary>
    string Pay(string sku) =>
        Game.Answer<string>(answer => Purchases.Buy(new(sku, "shop"), purchase => answer(purchase.OrderId!), error => answer(error.ToString())));
}
