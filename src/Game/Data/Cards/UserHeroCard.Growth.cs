namespace Quillfen.Game.Data;

// How far the card has come and can go.
public partial class UserHeroCard
{
    public int GetLevelLimitValue() => HeroCardExpMaster.RankMaxLv(this);

    public bool IsMaxLv() => Level == GetLevelLimitValue();

    public bool IsMaxRarity() => Rarity == MaxRarity;

    /// <summary>What the next limit break costs; empty when there is none.</summary>
    public List<CardLimitBreakItem> GetLimitBreakItems() => Row?.GetLimitBreakItems(LimitBreakCount + 1) ?? [];

    public bool HasNextLimitBreak() => GetLimitBreakItems().Count > 0;

    public bool CanLimitBreak() =>
        GetLimitBreakItems() is { Count: > 0 } items
        && items.TrueForAll(item => item.IsNeedValueHaving)
        && IsMaxRarity()
        && IsMaxLv();

    /// <summary>Whether the card has a picture beside the standing figure.</summary>
    public bool HasStill() => Rarity > 4 && !CardMaster.IsCommonCharacter(StockId);

    public SkillUpgradeState GetSkillUpgradeState() =>
        CardMaster.Find(CardId)?.HasSkillUpgrade != true ? SkillUpgradeState.NotImplemented
        : SkillUpgradeStatus.SkillUpgrade < 1 ? SkillUpgradeState.CanBeUpgrade
        : SkillUpgradeState.Upgraded;

    /// <summary>The achieved skill-tree entries that go when one is removed: itself and all that follow it.</summary>
    public List<int> RemoveStatusSkillUpgradeIds(int removeEntryId)
    {
        var following = SkillUpgradeMaster.Find(removeEntryId)?.GetAllNextEntryIds() ?? [];
        var removed = following.Prepend(removeEntryId).Distinct();
        return [.. removed.Where(SkillUpgradeStatus.AchievedSkillEntryIds.Contains)];
    }

    /// <summary>The achieved skill-tree entries that stay when one is removed.</summary>
    public List<int> AfterRemoveStatusSkillUpgradeIds(int removeEntryId)
    {
        var rest = new List<int>(SkillUpgradeStatus.AchievedSkillEntryIds);
        foreach (var id in RemoveStatusSkillUpgradeIds(removeEntryId))
        {
            rest.Remove(id);
        }

        return rest;
    }

    public UserHeroCard CopyToLevelFix(UserCardLevelFixed constraint) =>
        CopyToLevelFix(constraint.FixedLevel, constraint.IsFix);

    /// <summary>
    /// A copy at exactly the level, or at most at it. It has neither the weapon nor the skill upgrade of the card.
    /// </summary>
    public UserHeroCard CopyToLevelFix(int level, bool isLevelFix) => new()
    {
        PlayerId = PlayerId,
        Owner = Owner,
        CardId = CardId,
        Level = isLevelFix ? level : Math.Min(Level, level),
        TotalExp = TotalExp,
        VisualType = VisualType,
        IsActive = IsActive,
        Fan = Fan,
        SealExp = SealExp,
        SealLevel = SealLevel,
        GetAtStr = GetAtStr,
        SpineCustomInformation = SpineCustomInformation,
        LimitBreakCount = LimitBreakCount,
        SkinId = SkinId,
    };
}
