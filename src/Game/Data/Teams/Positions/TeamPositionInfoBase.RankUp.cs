namespace Quillfen.Game.Data;

// A rank-up gives a card a new id within its stock. These methods update the ids in a team saved earlier.
public abstract partial class TeamPositionInfoBase
{
    // The last two digits of a skill's id are its stage.
    private const int SkillStages = 100;

    public void HeroRankUpProcess() => HeroCardId = UserHeroCard.FindInAnyRank(HeroCardId)?.CardId ?? HeroCardId;

    public void SidekickRankUpProcess() => SidekickCardId = UserSidekickCard.FindInAnyRank(SidekickCardId)?.CardId ?? SidekickCardId;

    /// <summary>Replaces each skill that is no longer equipable with the hero's current stage of that skill.</summary>
    public void EquipSkillRankUpProcess()
    {
        HeroRankUpProcess();
        if (UserHeroCard.FindInAnyRank(HeroCardId) is not { } hero)
        {
            return;
        }

        var equipable = (hero.EquipableSkills ?? []).OfType<SkillMaster>().Select(skill => skill.SkillId).ToList();
        EquipSkillIds = EquipSkillIds.ConvertAll(id => id == 0 || equipable.Contains(id)
            ? id
            : equipable.Find(current => current / SkillStages == id / SkillStages));
    }
}
