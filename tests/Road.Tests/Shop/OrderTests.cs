/*
 * Takes paid orders through the server's two steps, receipt and commit, and disturbs them on the
 * way: with refusals, undecided answers, held requests, changes of account and runs that ended
 * early. What counts afterwards is the paid sparks, the orders still open on the device and the
 * requests that the server has received. Some tests buy through the store's window, others call
 * PurchaseExecutor with a store of their own. LeaveOpenOrder prepares an unfinished order, which
 * the next PurchaseExecutor.Initialize takes up. It names the current player as the buyer, so the
 * game must have been started and the right account logged in before.
 */
using Quillfen.Purchase;
using Xunit;

namespace Quillfen.Tests;

/// <summary>Whatever happens to a paid order, it is granted once or stays open.</summary>
public sealed class OrderTests : PurchaseTest
{
    private static string Complete => GameText.Get("UI_PURCHASE_COMPLETE");

    /// <summary>
    /// A pending payment leaves its order open. Unlike an undecided receipt, it isn't sent again
    /// until the store is next opened.
    /// </summary>
    private static JObject Pending => new() { ["pending"] = true };

    [Fact]
    public void DecliningInTheStoreBuysNothingAndLeavesTheStoreUsable()
    {
        OpenStore();
        BuyTier(answer: "DeclineButton");
        Assert.True(Driver.Sees(GameText.Get("UI_PURCHASE_INTERRUPTED")));
        // Without a payment there is nothing to report, so no receipt may reach the server.
        Assert.Empty(Server.BodiesOf(Receipt));
        CloseTop();
        BuyTier();
        AssertGrantedOnce();
    }

    /// <summary>
    /// The steps are those of LeaveOpenOrder: 0 is paid only, 1 has sent the receipt, 2 has also
    /// been committed. In the last case the sparks are already granted, and taking the order up
    /// again must not add them twice.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void AnOrderOfAnEarlierRunArrivesOnceWhateverStepItHadReached(int stepsDone)
    {
        Start();
        LeaveOpenOrder(stepsDone);
        OpenStore();
        AssertGrantedOnce();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AReceiptThatIsPendingOrGivenUpWaitsForTheNextOpening(bool isPending)
    {
        OpenStore();
        if (isPending)
        {
            Server.AnswerNext(Receipt, Pending);
            BuyTier();
        }
        else
        {
            Server.RefuseNext(Receipt);
            BuyTier();
            GiveUpRequest();
        }

        // An undecided receipt is repeated after one second. Three seconds are long enough for a
        // wrong repetition to show up in the count below.
        Driver.Seconds(3);
        Assert.Equal((Held, 1, 1), (PaidSparks, OpenOrders.Count, Server.BodiesOf(Receipt).Count));
        // Two windows are the home and the store, so no message is left on top and CloseTop closes
        // the store itself.
        Assert.Equal(2, Stage.WindowsOf(HomeScene).WindowStack.Count);
        CloseTop();
        OpenStore();
        AssertGrantedOnce();
    }

    /// <summary>
    /// An answer without needRetry counts as undecided, just like true. An explicit false rejects
    /// the order, as a test below shows.
    /// </summary>
    [Theory]
    [InlineData("""{ "needRetry": true }""")]
    [InlineData("{}")]
    public void AnUndecidedReceiptIsSentAgainAfterASecond(string answer)
    {
        OpenStore();
        Server.AnswerNext(Receipt, JObject.Parse(answer));
        BuyTier();
        // This must be checked before the wait in AssertGrantedOnce, during which the second
        // receipt is sent.
        Assert.Single(Server.BodiesOf(Receipt));
        AssertGrantedOnce();
        Assert.Equal(2, Server.BodiesOf(Receipt).Count);
    }

    [Fact]
    public void ACommitThatIsGivenUpSendsTheReceiptAgain()
    {
        OpenStore();
        Server.RefuseNext(Commit);
        BuyTier();
        GiveUpRequest();
        AssertGrantedOnce();
        // The loop starts over with the receipt instead of repeating the commit alone, hence two
        // receipts for one grant.
        Assert.Equal(2, Server.BodiesOf(Receipt).Count);
    }

    [Fact]
    public void AnOrderIsGrantedAlsoWhenItsCommitIsGivenUpForTheTitle()
    {
        OpenStore();
        Server.RefuseNext(Commit);
        BuyTier();
        // The way to the title is taken by its message, without a tap. The order's loop must
        // outlive that and commit again by itself.
        Messenger.Publish(WebErrorMessage.GoTitleMessage);
        Driver.WaitUntil(() => OpenOrders.Count == 0, "the next commit");
        Assert.Equal(Held + FirstTier, PaidSparks);
    }

    [Fact]
    public void ARejectedOrderIsClosedAndItsNumberShown()
    {
        OpenStore();
        Server.AnswerNext(Receipt, new() { ["needRetry"] = false });
        BuyTier();
        Assert.True(Driver.Sees($"transactionId : {Assert.Single(Server.BodiesOf(Receipt))["transactionId"]}"));
        // Rejected means closed without a grant: no sparks are added, and no open order is left to
        // be sent again.
        Assert.Equal((Held, 0), (PaidSparks, OpenOrders.Count));
    }

    /// <summary>
    /// The receipt of the first payment is given up. What the player then tries to buy is only sold if it can still be granted.
    /// </summary>
    [Theory]
    [InlineData(PurchaseProduct.Pack038, PurchaseProduct.Pack038, "{}", 250)]
    [InlineData(PurchaseProduct.Price001, PurchaseProduct.Price001, "{}", 60)]
    [InlineData(PurchaseProduct.Price004, PurchaseProduct.Price004, """{ "age": 15 }""", 1500)]
    [InlineData(PurchaseProduct.Price004, PurchaseProduct.Pack040, """{ "age": 15 }""", 1500)]
    public void EveryPaymentIsGrantedAndNothingIsPaidTwice(PurchaseProduct first, PurchaseProduct second, string changes, int sparks)
    {
        Start(changes: changes);
        var payments = 0;
        // The condition is true at each call; its purpose is to count how often the store takes a
        // payment.
        var store = new SimulatedStore(id => new(id, id, ""), _ => Task.FromResult(++payments > 0));
        var executor = Run(() => PurchaseExecutor.Initialize("", store));
        Server.RefuseNext(Receipt);
        // The purchase isn't awaited yet, because it can't end before the refused request is given
        // up. It then returns false although the money is paid, since nothing has been granted.
        var purchase = executor.Purchase(first);
        GiveUpRequest();
        Assert.False(Run(() => purchase));

        // The result is left open, as what matters is that no second payment is taken. For the age
        // of 15, paying 2,940 yen twice would make 5,880, above the month's 5,000.
        Run(() => executor.Purchase(second));
        // Takes up whatever is still open, so that the first payment is granted by now at the
        // latest.
        Run(() => PurchaseExecutor.Initialize("", store));
        Driver.Settle();
        Assert.Equal((1, Held + sparks, 0), (payments, PaidSparks, OpenOrders.Count));
    }

    /// <summary>An account without a birthday comes in between, when the order has been paid, registered or granted.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void AnOrderWaitsForTheAccountThatPaidIt(int stepsDone)
    {
        Start();
        // Registering another user replaces the stored key, so the buyer's must be read before
        // that.
        var buyer = UserAPIConnector.LoadUserKey()!;
        LeaveOpenOrder(stepsDone);
        Run(() => UserAPIConnector.RegistUser(new UserProfile("ゆき", BodyType.HumanFemale, VoiceType.A, Gender.Female)));
        OpenStoreAs(UserAPIConnector.LoadUserKey()!);
        // The new account starts without paid sparks. Zero therefore means that the buyer's order
        // wasn't granted to it, and the order must still be there for its owner.
        Assert.Equal((0, 1), (PaidSparks, OpenOrders.Count));

        OpenStoreAs(buyer);
        Assert.Equal((Held + FirstTier, 0), (PaidSparks, OpenOrders.Count));
    }

    /// <summary>The receipt is undecided when another account is transferred to the device, whose records come with the login.</summary>
    [Fact]
    public void AnOrderDoesNotFollowToAnAccountThatIsTransferred()
    {
        Start();
        var buyer = UserAPIConnector.LoadUserKey()!;
        Run(() => UserAPIConnector.RegistUser(new UserProfile("ゆき", BodyType.HumanFemale, VoiceType.A, Gender.Female)));
        // The code belongs to the second account. The device then goes back to the buyer, so that
        // the second account can arrive by transfer.
        var code = Run(() => UserAPIConnector.RegistPassword("password"));
        OpenStoreAs(buyer);

        Server.AnswerNext(Receipt, new() { ["needRetry"] = true });
        LeaveOpenOrder();
        Run(() => PurchaseExecutor.Initialize(""));
        // The transfer must fall into the pause after the undecided answer, when the loop is about
        // to send the receipt again.
        Driver.WaitUntil(() => Server.BodiesOf(Receipt).Count == 1, "the receipt");
        Run(() => UserAPIConnector.ConfirmPassword(code, "password"));
        // Longer than the second until the next try, so a loop that carried on under the new
        // account would be caught.
        Driver.Seconds(3);
        OpenStoreAs(UserAPIConnector.LoadUserKey()!);
        Assert.Equal((0, 1), (PaidSparks, OpenOrders.Count));
    }

    /// <summary>An order of an earlier version names no account, but the server knows whose it is.</summary>
    [Fact]
    public void AnothersOldOrderLeavesTheProductOnSale()
    {
        Start();
        // The receipt is sent while the first account is logged in. That is how the server knows
        // the owner, though the order itself names none.
        LeaveOpenOrder(stepsDone: 1, isNamed: false);
        Run(() => UserAPIConnector.RegistUser(new UserProfile("ゆき", BodyType.HumanFemale, VoiceType.A, Gender.Female)));
        OpenStoreAs(UserAPIConnector.LoadUserKey()!);
        // The store asks an account without a birthday for its age first, which would stand in the
        // way of the purchase.
        Run(() => UserAPIConnector.SetBirthday(new DateTime(1990, 1, 1)));

        var executor = Run(() => PurchaseExecutor.Initialize("", StoreThatAsks(Task.FromResult(true))));
        Assert.True(Run(() => executor.Purchase(PurchaseProduct.Price001)));
        // The new account had no sparks, so it now holds just those of its own purchase. The order
        // that stays open is the other account's.
        Assert.Equal((FirstTier, 1), (PaidSparks, OpenOrders.Count));
    }

    [Fact]
    public void AnOrderHasOneLoopHoweverOftenTheStoreIsInitialized()
    {
        Start();
        LeaveOpenOrder();
        var held = Server.HoldNext(Receipt);
        Run(() => PurchaseExecutor.Initialize(""));
        // The first loop must be waiting for its answer when the store is initialized again. A
        // second loop would then send a receipt of its own and make the count two.
        WaitFor(held);
        Run(() => PurchaseExecutor.Initialize(""));
        held.Release();
        Driver.Settle();
        Assert.Equal((1, 1, 0), (Server.BodiesOf(Receipt).Count, Server.BodiesOf(Commit).Count, OpenOrders.Count));
    }

    [Fact]
    public void AnOrderThatOutlastsItsSceneIsAnnouncedWhereTheStoreWasOpenedLast()
    {
        StartHome();
        LeaveOpenOrder();
        var held = Server.HoldNext(Receipt);
        // The order begins under the shop's scene, but the home is what the player sees. The
        // message can appear there only if the loop uses the scene of the latest Initialize.
        Run(() => PurchaseExecutor.Initialize(nameof(SceneCategory.Add_Shop)));
        WaitFor(held);
        Run(() => PurchaseExecutor.Initialize(HomeScene));
        held.Release();
        AssertGrantedOnce();
    }

    [Fact]
    public void APurchaseEndsOnlyByItsOwnOrder()
    {
        Start();
        LeaveOpenOrder();
        var answer = new TaskCompletionSource<bool>();
        var held = Server.HoldNext(Receipt);
        var executor = Run(() => PurchaseExecutor.Initialize("", StoreThatAsks(answer.Task)));
        WaitFor(held);
        var purchase = executor.Purchase(PurchaseProduct.Price002);
        // While a purchase of the product is waiting for the store, another one is turned away at
        // once.
        Assert.False(Run(() => executor.Purchase(PurchaseProduct.Price002)));

        held.Release();
        Driver.WaitUntil(() => OpenOrders.Count == 0, "the earlier order");
        // Gives the waiting purchase time to end wrongly through the earlier order, which was for
        // another product.
        Driver.Settle();
        Assert.False(purchase.IsCompleted);
        answer.SetResult(false);
        Assert.False(Run(() => purchase));
    }

    /// <summary>
    /// The store's task is already complete when Buy returns, so the purchase mustn't miss an
    /// answer that comes before it starts to wait.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AStoreThatAnswersAtOnceEndsThePurchase(bool buys)
    {
        Start();
        var executor = Run(() => PurchaseExecutor.Initialize("", StoreThatAsks(Task.FromResult(buys))));
        Assert.Equal(buys, Run(() => executor.Purchase(PurchaseProduct.Price001)));
        Assert.Equal(buys ? Held + FirstTier : Held, PaidSparks);
    }

    [Fact]
    public void AStoreThatFailsToInitializeSellsNothing()
    {
        // This store would accept any payment, so the refusal below can come only from the failed
        // initialization.
        var broken = new SimulatedStore(_ => throw new IOException("No store"), _ => Task.FromResult(true));
        var executor = Run(() => PurchaseExecutor.Initialize("", broken));
        Assert.True(executor.InitializeFailed);
        Assert.False(Run(() => executor.Purchase(PurchaseProduct.Price001)));
    }

    /// <summary>
    /// Each payment gets the same task: a completed one answers at once, an open one keeps the
    /// purchase waiting until the test sets its result.
    /// </summary>
    private static SimulatedStore StoreThatAsks(Task<bool> answer) => new(id => new(id, id, ""), _ => answer);

    /// <summary>Pays for the first tier, as a run that ended before it told the server. Only the disk knows of it.</summary>
    private void LeaveOpenOrder(int stepsDone = 0, bool isNamed = true)
    {
        var (store, id) = (StoreThatAsks(Task.FromResult(true)), PurchaseProduct.Price001.ToAliasName());
        Run(() => store.Initialize([id]));
        var order = Run(() => store.Buy(id, isNamed ? $"{UserProfile.Instance!.PlayerId}" : null!))!;
        // Drops what is in memory and reads the order back from the disk, as a new run would.
        Preferences.Reload();
        // The pattern "is var" matches whatever comes back, so it merely names the result within
        // the condition. With 0 steps nothing is sent, with 1 the last test stops after the
        // receipt, and with 2 the commit follows.
        if (stepsDone >= 1 && Run(() => PurchaseAPIConnector.SendReceipt(order)) is var verdict && stepsDone >= 2)
        {
            Run(() => PurchaseAPIConnector.CommitPurchase(verdict.PurchaseId));
        }
    }

    private void OpenStoreAs(string key)
    {
        // The order matters: the key is saved, the remembered one dropped, and only then does the
        // login use the new one. The executor comes last, since it takes up open orders for
        // whoever is logged in.
        UserKeyFile.Save(key);
        UserAPIConnector.ResetUserKey();
        Run(() => UserAPIConnector.LoginUser(checkNewData: false));
        Run(() => PurchaseExecutor.Initialize(""));
        Driver.Settle();
    }

    private void AssertGrantedOnce()
    {
        // The message marks the end of the grant. Settling before the count gives a second message
        // time to appear, which would mean a second grant.
        Driver.WaitFor(Complete);
        Driver.Settle();
        Assert.Single(Driver.FindAll(Complete));
        Assert.Equal((Held + FirstTier, 0), (PaidSparks, OpenOrders.Count));
    }
}
