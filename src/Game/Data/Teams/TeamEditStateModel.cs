using Quillfen.Game.Character;
using Quillfen.Game.Quest.BoostItem;
using Quillfen.Game.Support;

namespace Quillfen.Game.TeamEdit;

/// <summary>What the window, the boards and the banners of one team screen share: its mode and the choices for the quest.</summary>
public class TeamEditStateModel
{
    /// <summary>The banners show the power-up button in place of the hero's values.</summary>
    public ReactiveProperty<bool> IsPowerUpMode { get; } = new(false);

    /// <summary>The player has been asked already whether to use the team of the quest's previous run.</summary>
    public bool TemporaryIsOpenBeforeTeamWindow { get; set; }

    /// <summary>Null when teams are edited outside a quest.</summary>
    public TeamEditQuestEvent? QuestEvent { get; set; }

    public IEnumerable<BoostItemUseSetting>? BoostItems { get; set; }
    public List<int>? QuestEffectSkillIds { get; set; } = [];
    public Element SupportElement { get; set; }
    public SupportUserData? SupportData { get; set; }

    /// <summary>The screen shows the one team that the quest imposes, without paging.</summary>
    public bool SystemTeam { get; set; }

    public SupportHeroCard? SupportHero => SupportData?.GetHeroCard(SupportElement);

    public void SetMode(bool isPowerUpMode) => IsPowerUpMode.Value = isPowerUpMode;

    public void ChangeToDifferentMode() => SetMode(!IsPowerUpMode.Value);

    /// <summary>The skills that the battle will give to the hero of a position: as a guest, and by the chosen effects.</summary>
    public virtual IEnumerable<SkillMaster> GetGrantedSkills(TeamPositionInfoBase position) =>
        QuestBattleConditionSkillBonusGroup.FindSkills(
            QuestEvent?.BattleConditionSkillBonus, position.GetHeroCard()?.StockId, position.GetSidekickCard()?.StockId)
        .Concat(QuestEffectSkillIds.FindExistingRows(SkillMaster.Find));

    /// <summary>Lowers the count of each boost item to what the player holds.</summary>
    public void CorrectBoostItems()
    {
        BoostItems = BoostItems?.ToList();
        foreach (var setting in BoostItems ?? [])
        {
            setting.UseValue = Math.Min(setting.UseValue, UserItem.Find(setting.ItemId)?.Value ?? 0);
        }
    }

    public string GetSupportBannerAddress() => QuestEvent?.SupportSelectBannerAddress ?? "";

    public string GetTeamEditBoardAddress() => QuestEvent?.TeamEditBoardAddress ?? "";

    public bool CanSelectSupport() =>
        QuestEvent is { SupportEnable: true } && QuestEvent.Supports.Exists(support => support.HeroCards is { Count: > 0 });
}
