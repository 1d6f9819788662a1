namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>Lies over a hero's icon and tells why its skill tree is not open.</summary>
public sealed class SkillUpgradeCellViewFrame : Component
{
    [Fill] public SceneObject BlackOutFrame { get; set; } = null!;

    /// <summary>The tree needs a limit break first.</summary>
    [Fill] public SceneObject BloomingConditionFrame { get; set; } = null!;

    /// <summary>The hero has a tree, but only from its last rank on.</summary>
    [Fill] public SceneObject RankConditionFrame { get; set; } = null!;

    /// <summary>The tree waits for the hero's own quest.</summary>
    [Fill] public SceneObject LockObject { get; set; } = null!;

    public void Draw(int cardId)
    {
        var card = UserHeroCard.FindInAnyRank(cardId);
        var hasBloomed = card?.LimitBreakCount >= 1;
        var isClosed = !hasBloomed || card!.SkillUpgradeStatus.SkillUpgrade < 1;
        var hasTree = card?.Master?.HasSkillUpgrade == true;
        BlackOutFrame.ActiveSelf = isClosed && !(hasTree && hasBloomed);
        BloomingConditionFrame.ActiveSelf = hasTree && !hasBloomed;
        RankConditionFrame.ActiveSelf = !hasTree && CardMaster.GetFinalRankCard(cardId)?.HasSkillUpgrade == true;
        LockObject.ActiveSelf = isClosed && hasTree && hasBloomed;
    }
}
