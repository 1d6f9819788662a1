using Quillfen.Game.Questselect;
using Quillfen.Game.Shop;
using Quillfen.Purchase;
using Xunit;

namespace Quillfen.Tests;

/// <summary>What opens by itself finds the player somewhere else than where it was asked for.</summary>
public sealed class UninvitedWindowTests : PortalTest
{
    private const string Receipt = "/api/purchase/confirm/android";

    /// <summary>The receipt of an order that stayed open is undecided until the player watches the story again.</summary>
    [Fact]
    public void ALatePurchaseThatIsGrantedDuringAStoryIsToldAfterwards()
    {
        const int undecided = 8;
        Visit(Expedition);
        BuyWithPendingReceipt();
        for (var i = 0; i < undecided; i++)
        {
            Server.AnswerNext(Receipt, new() { ["needRetry"] = true });
        }

        TapAndSettle("EtherPlusButton");
        CloseTop();
        TapAndSettle("ScenarioButton");
        Assert.NotNull(Story);
        Assert.NotEmpty(OpenOrders);
        Driver.WaitUntil(() => OpenOrders.Count == 0, "the grant");
        Driver.Settle();
        SkipStory();

        Driver.Settle();
        Driver.WaitFor(GameText.Get("UI_PURCHASE_COMPLETE"));
        CloseTop();
        Assert.True(Driver.CanReach(Shown<RoguePortalPresenter>().StartButton.Object));
        Assert.StartsWith("bgm_map", Music);
    }

    private static IReadOnlyList<StoreOrder> OpenOrders => SimulatedStoreDialog.CreateStore().OpenOrders;

    private void BuyWithPendingReceipt()
    {
        Server.AnswerNext(Receipt, new() { ["pending"] = true });
        TapAndSettle("EtherPlusButton");
        TapAndSettle(Driver.FindAll<BuyEtherBanner>().First().Button.Object);
        TapAndSettle("BuyButton");
        CloseTop();
    }
}
