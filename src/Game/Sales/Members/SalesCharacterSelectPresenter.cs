/*
 * Connects the shared model to the screen in both directions. Taps on cards and on the recommend
 * and previous-team buttons change the model's choices; its counts and its list type then redraw
 * the bonuses, the confirm button and the list. Initialization has to run first, since the other
 * methods read Model. Opening the confirmation blocks taps on cards until Resume lifts the block.
 */
using Quillfen.Game.Sales.Bonus;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>Ties the two card lists, the bonuses and the buttons to the choice of members.</summary>
public sealed class SalesCharacterSelectPresenter : Component
{
    [Fill] public Button ConfirmButton { get; set; } = null!;
    [Fill] public Button RecommendButton { get; set; } = null!;
    [Fill] public Button PrevSettingButton { get; set; } = null!;
    [Fill] public Button BackButton { get; set; } = null!;
    [Fill] public SalesCardSelector Selector { get; set; } = null!;
    [Fill] public SalesSidekickSelector SidekickSelector { get; set; } = null!;
    [Fill] public SalesBonusView BonusView { get; set; } = null!;
    [Fill] public SalesCharacterSelectSalesBannerView SalesBannerView { get; set; } = null!;

    public SalesCharacterSelectModel Model { get; private set; } = null!;

    /// <summary>False while the confirmation is open: taps on cards are then ignored.</summary>
    public bool IsMessageAcceptable { get; private set; } = true;

    public Task Initialization(SalesCharacterSelectModel model)
    {
        Model = model;
        Selector.SetModel(model);
        SidekickSelector.SetModel(model);
        SalesBannerView.Draw(model.Master);
        var loading = BonusView.Initialization(model.Master);
        ConnectControls();
        // Comes last because subscribing delivers the present values at once: a list is opened and
        // the bonuses are drawn right here, which needs the selectors' model and the bonus view
        // set up above.
        FollowModel();
        return loading;
    }

    /// <summary>After a window above has closed; the message may be the reply of a sort or filter window.</summary>
    public void Resume(WindowMessage reply)
    {
        IsMessageAcceptable = true;
        // Only the list in view is redrawn; the other is opened anew by OpenList when the player
        // switches to it.
        if (Model.NowSelectIconType.Value == IconType.Sidekick)
        {
            SidekickSelector.RedrawSidekickCardSelector(reply);
        }
        else
        {
            Selector.RedrawHeroCardSelector(reply);
        }
    }

    private void ConnectControls()
    {
        Listen(Selector, Model.Heroes, UserHeroCard.HasCard);
        Listen(SidekickSelector, Model.Sidekicks, UserSidekickCard.HasCard);
        RecommendButton.OnTap(this, Model.SetRecommendCharacter);
        PrevSettingButton.OnTap(this, Model.SetPrevCharacter);
        // Decided once, when the screen is set up. A last team of which only sidekicks are free
        // does not count, as a choice without a hero cannot be confirmed.
        PrevSettingButton.Interactable = Model.GetPrevCharacters().HeroIds.Count > 0;
        ConfirmButton.OnTap(this, OpenConfirmWindow);
        BackButton.OnTap(this, () => WindowMessage.CreateDestroyWindowMessage(SceneName).Publish());
    }

    private void Listen(CardSelector selector, SalesCardChoice choice, Func<int, bool> isOwned)
    {
        selector.OnCard(tap: IfAcceptable(choice.Toggle), longPress: IfAcceptable(selector.OpenDetail));

        // The returned action tests the flag and the ownership at each tap, not when it is
        // connected.
        Action<int> IfAcceptable(Action<int> act) => id =>
        {
            if (IsMessageAcceptable && isOwned(id))
            {
                act(id);
            }
        };
    }

    private void FollowModel()
    {
        Model.NowSelectIconType.Subscribe(OpenList).AddTo(this);
        Model.Heroes.Count.Subscribe(DrawHeroes).AddTo(this);
        Model.Sidekicks.Count.Subscribe(_ => BonusView.SetSidekickBonusText(Model.GetBonusText())).AddTo(this);
    }

    private void OpenList(IconType type)
    {
        if (type == IconType.Sidekick)
        {
            Selector.Object.ActiveSelf = false;
            SidekickSelector.OpenSidekickSelector(new SalesSidekickFilter(), []);
        }
        else
        {
            SidekickSelector.Object.ActiveSelf = false;
            Selector.OpenHeroSelector(new SalesHeroFilter(), []);
        }
    }

    private void DrawHeroes(int count)
    {
        // The count serves only to enable the button, so sidekicks stay optional; the heroes
        // themselves are read from the model.
        ConfirmButton.Interactable = count > 0;
        BonusView.ProgressIndicator(Model.Heroes.Ids.FindExistingRows(UserHeroCard.FindInAnyRank));
    }

    private void OpenConfirmWindow()
    {
        // Lowered before the popup is requested, so that no further tap on a card changes the
        // choice behind it.
        IsMessageAcceptable = false;
        WindowMessage.CreateSalesConfirmWindow(SceneName, Model.AllocationId, Model.SalesId, Model.Heroes.Ids,
            Model.Sidekicks.Ids).Publish();
    }
}
