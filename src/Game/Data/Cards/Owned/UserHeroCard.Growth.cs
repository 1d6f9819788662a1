namespace Quillfen.Game.Data;

// The card's growth: its progress and its limits.
public partial class UserHeroCard
{
    public int GetLevelLimitValue() => HeroCardExpMaster.RankMaxLv(this);

    public bool IsMaxLv() => Level == GetLevelLimitValue();

    public bool IsMaxRarity() => Rarity == MaxRarity;

    public bool HasNextRank() => CardMaster.GetNextRankCard(CardId) is not null;

    public bool CanRankUp() => HasNextRank() && IsMaxLv() && Row!.RankUpItems.TrueForAll(item => item.IsNeedValueHaving);

    /// <summary>Whether a rank up or a limit break is still to come.</summary>
    public bool HasNextStep() => HasNextRank() || HasNextLimitBreak();

    /// <summary>What the next rank costs or, when that lists nothing, the next limit break.</summary>
    public IReadOnlyList<CardRankUpItem> GetNextStepItems() => Row?.RankUpItems is { Count: > 0 } items ? items : GetLimitBreakItems();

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

    /// <summary>The unlock step after the card's present one; null when there is none.</summary>
    public SkillUpgradeQuestInformation? GetNextSkillUpgradeStep() =>
        CardMaster.Find(CardId)?.SkillUpgradeQuestInfos.Find(info => info.SkillUpgrade == SkillUpgradeStatus.SkillUpgrade + 1);

    /// <summary>The achieved skill-tree entries that are removed with an entry: itself and all that depend on it.</summary>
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

    /// <summary>The card, or a copy that is as strong as at the level when its own is below it.</summary>
    public UserHeroCard WithLeastLevel(int level)
    {
        if (Level >= level)
        {
            return this;
        }

        var copy = (UserHeroCard)MemberwiseClone();
        copy.LeastLevel = level;
        return copy;
    }

    /// <summary>The card, or a copy without its seal where that is switched off.</summary>
    public UserHeroCard WithSeal(bool isUsed)
    {
        if (isUsed)
        {
            return this;
        }

        var copy = (UserHeroCard)MemberwiseClone();
        copy.UseSealSkillEffect = false;
        return copy;
    }

    public UserHeroCard CopyToLevelFix(UserCardLevelFixed constraint) =>
        CopyToLevelFix(constraint.FixedLevel, constraint.IsFix);

    /// <summary>
    /// A copy fixed to the level, or capped at it. The card's weapon and skill upgrade are not copied.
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
        UseSealSkillEffect = UseSealSkillEffect,
        GetAtStr = GetAtStr,
        SpineCustomInformation = SpineCustomInformation,
        LimitBreakCount = LimitBreakCount,
        SkinId = SkinId,
    };
}
