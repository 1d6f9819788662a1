/*
 * Lets the player pick a reception character from a hero list or a sidekick list. Card taps and
 * the remove button go through Choose, which replaces the pending choice and redraws the figure,
 * the name bar and the skin button. The choice stays local until CloseWindow registers it.
 * HomeCharacterChangeWindow calls Initialization first, and the two redraw methods each time the
 * window is enabled.
 */
using Quillfen.Game.Character.Detail;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Home;

/// <summary>Keeps the pending choice, draws it, and registers it when the player leaves.</summary>
public sealed class HomeCharacterChangePresenter : Component
{
    private HomeCharacterChangeModel _choice = HomeCharacterChangeModel.Nobody;
    /// <summary>
    /// Decides which selector is active; it starts with the heroes even if the current choice is a
    /// sidekick.
    /// </summary>
    private bool _showsHeroes = true;

    /// <summary>Switches between the two lists.</summary>
    [Fill] public Button ChangeButton { get; set; } = null!;
    [Fill] public CardTypeChangeButtonView ChangeButtonView { get; set; } = null!;
    [Fill] public HeroCardSelector HeroCardSelector { get; set; } = null!;
    [Fill] public SidekickCardSelector SidekickCardSelector { get; set; } = null!;
    [Fill] public Button RemoveButton { get; set; } = null!;
    [Fill] public Button BackButton { get; set; } = null!;
    [Fill] public Button SkinChangeButton { get; set; } = null!;
    [Fill] public HomeReceptionCharacterView HomeReceptionCharacterView { get; set; } = null!;
    [Fill] public NameBarController NameBarController { get; set; } = null!;

    public void Initialization()
    {
        Choose(new(UserHomeCharacter.Instance.StockId, UserHomeCharacter.Instance.CardType));
        SidekickCardSelector.OpenSidekickSelector(new HomeSidekickSelectFilter(), []);
        HeroCardSelector.OpenHeroSelector(new NotFiltering(), []);
        // Both selectors have to be opened before this, since it redraws the one on show.
        RedrawSelector(null);

        // The selectors report a card's id, but the choice holds the stock id, hence the lookup.
        // It relies on the player owning the card that was tapped.
        HeroCardSelector.OnCard(id => Choose(new(UserHeroCard.FindInAnyRank(id)!.StockId, CardType.Hero)));
        SidekickCardSelector.OnCard(id => Choose(new(UserSidekickCard.FindInAnyRank(id)!.StockId, CardType.Sidekick)));
        ChangeButton.OnTap(this, ChangeType);
        RemoveButton.OnTap(this, () => Choose(HomeCharacterChangeModel.Nobody));
        SkinChangeButton.OnTap(this, OpenSkinWindow);
        BackButton.OnTap(this, CloseWindow);
    }

    /// <param name="reply">Of a filter or sort window, for the list that is shown.</param>
    public void RedrawSelector(WindowMessage? reply)
    {
        HeroCardSelector.Object.ActiveSelf = _showsHeroes;
        SidekickCardSelector.Object.ActiveSelf = !_showsHeroes;
        // The button names the list a tap leads to: Sidekick while the heroes are shown, Hero
        // otherwise.
        ChangeButtonView.ChangeType(_showsHeroes ? CardType.Sidekick : CardType.Hero);
        if (_showsHeroes)
        {
            HeroCardSelector.RedrawHeroCardSelector(reply);
        }
        else
        {
            SidekickCardSelector.RedrawSidekickCardSelector(reply);
        }
    }

    public void RedrawCharacter()
    {
        SkinChangeButton.Interactable = _choice.HasSkins;
        // Not awaited, so quick taps can start several draws at once; the view sorts out which of
        // them counts.
        HomeReceptionCharacterView.Draw(_choice).Forget();
        NameBarController.SetInitCharacter(_choice.StockId, _choice.Type);
    }

    private void Choose(HomeCharacterChangeModel choice)
    {
        _choice = choice;
        RedrawCharacter();
    }

    private void ChangeType()
    {
        _showsHeroes = !_showsHeroes;
        RedrawSelector(null);
    }

    /// <summary>
    /// Does nothing when nobody is chosen, as both lookups then give null.
    /// </summary>
    private void OpenSkinWindow()
    {
        if (_choice.Hero is { } hero)
        {
            WindowMessage.CreateHeroSkinChangeWindow(SceneName, hero.CardId).Publish();
        }
        else if (_choice.Sidekick is { } sidekick)
        {
            WindowMessage.CreateSidekickSkinChangeWindow(SceneName, sidekick.CardId).Publish();
        }
    }

    /// <summary>This is the only way out, so it also closes after a request that was given up.</summary>
    private async Task CloseWindow()
    {
        // The answer is not looked at: the closing message follows whether or not the request was
        // given up.
        await _choice.Registration().WasGivenUp().EndWith(this);
        WindowMessage.CreateHomeChangeWindowDestroyMessage(SceneName).PublishFrom(this);
    }
}
