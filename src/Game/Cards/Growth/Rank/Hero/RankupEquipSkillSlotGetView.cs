namespace Quillfen.Game.Powerup;

/// <summary>Tells of the equipment slot that the last rank or the first limit break has opened.</summary>
public sealed class RankupEquipSkillSlotGetView : Component
{
    [Fill] public Text Words { get; set; } = null!;
    [Fill] public string ReachRank6TextKey { get; set; } = "";
    [Fill] public string ReachBloomingTextKey { get; set; } = "";

    /// <param name="card">The card after the step.</param>
    public static bool HasGainedSlot(UserHeroCard card) => card.IsMaxRarity() && card.LimitBreakCount <= 1;

    /// <inheritdoc cref="HasGainedSlot"/>
    public void SetText(UserHeroCard card)
    {
        if (HasGainedSlot(card))
        {
            Words.Value = GameText.Get(card.LimitBreakCount == 0 ? ReachRank6TextKey : ReachBloomingTextKey);
        }
    }
}
