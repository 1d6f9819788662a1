using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup;

/// <summary>Chooses the hero for a rank up or a limit break.</summary>
public sealed class RankupCharacterSelectWindow : PowerUpHeroSelectWindowBase
{
    /// <summary>When set, the choice is handed to the window below in place of opening the rank up.</summary>
    public bool LvupSequence { get; private set; }

    public override void Initialization(WindowMessage message)
    {
        LvupSequence = message.Read("lvupSequence", false);
        OpenCardSelector();
        Selector.OnCard(SelectCardAct);
    }

    protected override ISelectorFilter CreateFilter() => new RankUpFilter();

    protected override void SelectCardAct(int cardId) => (LvupSequence
        ? WindowMessage.CreateRankUpCharacterSelectCloseMessage(SceneName, cardId, lvupSequence: false)
        : WindowMessage.CreateRankUpWindow(SceneName, cardId, lvupSequence: false)).Publish();

    /// <summary>Covers the heroes that have taken every step.</summary>
    public sealed class RankUpFilter() : GrowthHeroFilter(FilterKind.DefaultRankUpHeroFilter)
    {
        protected override bool CanGrow(UserHeroCard hero) => hero.HasNextStep();
    }
}
