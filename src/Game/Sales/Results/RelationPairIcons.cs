using Quillfen.Game.Character;

namespace Quillfen.Game.Sales;

/// <summary>A hero and a sidekick with their relation before and after a job. Their records already hold the gain.</summary>
public sealed class RelationPairIcons : Component
{
    [Fill] public HeroSimpleIconObject HeroIcon { get; set; } = null!;
    [Fill] public SidekickSimpleIconObject SidekickIcon { get; set; } = null!;
    [Fill] public Text GetRelation { get; set; } = null!;
    [Fill] public Text GetBeforeRelationShip { get; set; } = null!;
    [Fill] public Text GetAfterRelationShip { get; set; } = null!;
    [Fill] public RelationExpSlider RelationBar { get; set; } = null!;

    /// <summary>Hides itself when one of the two cards is gone.</summary>
    public void Draw(SalesRelationGetPair pair)
    {
        if (UserHeroCard.FindInAnyRank(pair.HeroCardId) is not { } hero
            || UserSidekickCard.FindInAnyRank(pair.SidekickCardId) is not { } sidekick)
        {
            Object.ActiveSelf = false;
            return;
        }

        var expBefore = Math.Max(0, UserFavorability.GetTotalExp(hero, sidekick) - pair.GetRelationValue);
        GetRelation.SetNumber(pair.GetRelationValue);
        GetBeforeRelationShip.SetNumber(SidekickCardExpMaster.CalculateLevelCondition(expBefore).ReachLevel);
        GetAfterRelationShip.SetNumber(UserFavorability.GetFavorability(hero, sidekick));
        HeroIcon.CreateIcon(hero);
        SidekickIcon.CreateIconAsync(sidekick).Forget();
        RelationBar.Draw(hero, sidekick);
        RelationBar.StartAnimation();
    }
}
