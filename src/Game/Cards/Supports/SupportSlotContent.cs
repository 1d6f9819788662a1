namespace Quillfen.Game.Support;

/// <summary>What one support slot is to hold. The player's records change only when the server has stored it.</summary>
public sealed record SupportSlotContent(
    int PositionId,
    int HeroCardId = 0,
    int SidekickCardId = 0,
    List<int>? EquipmentSkillIds = null,
    int UseFanValue = TeamPositionInfoBase.OwnFanValue,
    bool UseSealSkillEffect = true)
{
    /// <summary>The only group of support slots that the game uses.</summary>
    public const int GroupId = 1;

    /// <summary>What the slot holds now, without a card that an update of the game has taken away. A sidekick leaves with its hero.</summary>
    public static SupportSlotContent Of(int positionId) =>
        UserSupport.GetSupportCard(GroupId, positionId) is { } card && card.GetHeroCard() is { } hero
            ? new(positionId, hero.CardId, card.GetSidekickCard()?.CardId ?? 0,
                card.EquipmentSkillIds, card.UseFanValue, card.UseSealSkillEffect)
            : new(positionId);

    /// <summary>Whether the slot holds just this already.</summary>
    public bool IsStored => Of(PositionId) is var stored && this with { EquipmentSkillIds = stored.EquipmentSkillIds } == stored
        && (EquipmentSkillIds ?? []).SequenceEqual(stored.EquipmentSkillIds ?? []);

    /// <summary>Only the sidekick stays: skills, fans and seal were chosen for the hero who leaves.</summary>
    public SupportSlotContent WithHero(int heroCardId) => new(PositionId, heroCardId, SidekickCardId);
}
