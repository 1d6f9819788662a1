/*
 * Holds one hero and an optional sidekick, and opens each growth window with the ids of the cards
 * held at the moment of the tap. Initialization sets both cards and the state of the buttons;
 * ReSetHero later swaps in the present cards and redraws icons and names. The button handlers read
 * the properties rather than captured cards, so they follow that swap without being bound again.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup;

/// <summary>The eight ways to grow, each leading straight to its window for one hero and that hero's sidekick.</summary>
public sealed class TeamCharacterPowerUpPresenter : PowerUpMenu
{
    [Fill] public Button SkillTreeButton { get; set; } = null!;

    /// <summary>Says how a tree that is still locked opens.</summary>
    [Fill] public SceneObject TreeNote { get; set; } = null!;
    [Fill] public HeroSimpleIconObject HeroIcon { get; set; } = null!;
    [Fill] public Text HeroName { get; set; } = null!;
    [Fill] public SidekickSimpleIconObject SidekickIcon { get; set; } = null!;
    [Fill] public Text SidekickName { get; set; } = null!;

    public UserHeroCard HeroCard { get; private set; } = null!;

    public UserSidekickCard? SidekickCard { get; private set; }

    public void Initialization(UserHeroCard heroCard, UserSidekickCard? sidekickCard)
    {
        (HeroCard, SidekickCard) = (heroCard, sidekickCard);
        // Both windows need a sidekick's card id. Turning the buttons off without one keeps their
        // handlers from reading a null SidekickCard.
        LoveindexupButton.Interactable = SidekickRankupButton.Interactable = sidekickCard is not null;
        SkillTreeButton.Interactable = heroCard.SkillUpgradeStatus.SkillUpgrade > 0;
        // Three cases: with SkillUpgrade at 1 the button shows and works, without the note; at 0
        // it shows disabled beside the note; at 0 with the state NotImplemented, button and note
        // are both hidden.
        SkillTreeButton.Object.ActiveSelf =
            SkillTreeButton.Interactable || heroCard.GetSkillUpgradeState() != SkillUpgradeState.NotImplemented;
        TreeNote.ActiveSelf = SkillTreeButton.Object.ActiveSelf && !SkillTreeButton.Interactable;
        DrawCards();
    }

    /// <summary>Follows both characters to their present cards: a rank up gives a card a new id.</summary>
    public void ReSetHero()
    {
        // The stock id survives a rank up while the card id does not, so it leads to the new card.
        // If the lookup finds nothing, the old card stays and HeroCard does not become null.
        HeroCard = UserHeroCard.FindByStock(HeroCard.StockId) ?? HeroCard;
        SidekickCard = SidekickCard is null ? null : UserSidekickCard.FindByStock(SidekickCard.StockId) ?? SidekickCard;
        DrawCards();
    }

    protected override void OnStarted()
    {
        Opens(PowerupButton, () => WindowMessage.CreateLvUpWindow(SceneName, HeroCard.CardId));
        Opens(RankupButton, () => WindowMessage.CreateRankUpWindow(SceneName, HeroCard.CardId, lvupSequence: false));
        Opens(LoveindexupButton, () => WindowMessage.CreateLoveIndexUpWindow(SceneName, HeroCard.CardId, SidekickCard!.CardId));
        Opens(SidekickRankupButton, () => WindowMessage.CreateRankUpSidekickWindow(SceneName, SidekickCard!.CardId));
        Opens(IncreaseFanButton, () => WindowMessage.CreateBaseViewUpWindow(SceneName, HeroCard.CardId));
        OpensWeapon(() => WindowMessage.CreatePWPowerUpwindow(SceneName, HeroCard.CardId));
        Opens(EquipGetButton, () => WindowMessage.CreateEquipGetWindow(SceneName, HeroCard.CardId));
        Opens(SkillTreeButton, () => WindowMessage.CreateSkillTreeWindow(SceneName, HeroCard.CardId));
    }

    private void DrawCards()
    {
        HeroIcon.CreateIcon(HeroCard);
        HeroName.Value = HeroCard.Name;
        SidekickName.Value = SidekickCard?.Name ?? GameText.Get("UI_GROWTH_NO_SIDEKICK");
        SidekickIcon.Object.ActiveSelf = SidekickCard is not null;
        if (SidekickCard is not null)
        {
            SidekickIcon.CreateIconAsync(SidekickCard).Forget();
        }
    }
}
