namespace Quillfen.Game.TeamEdit;

// The changes of a team. Each is shown at once and saved by a request of its own. A window that changed nothing sends nothing, but the
// banners are drawn anew: details opened from it may have changed a hero's look.
public partial class TeamEditPresenter
{
    /// <summary>A null card or skill list leaves that part of the position as it is.</summary>
    public Task ChangeTeamContent(
        int pos, UserHeroCard? hero, UserSidekickCard? sidekick, List<SkillMaster?>? skills, int fanValue, bool useSeal, bool save)
    {
        NowDrawTeam.SetCard(pos, hero, sidekick, skills, fanValue, useSeal);
        SetBannerInfo();
        return save ? DrawAfter(NowDrawTeam.Save(TeamEditSaveTiming.TeamEdit)) : Task.CompletedTask;
    }

    /// <param name="cardId">0 empties the position.</param>
    public Task SetHero(int pos, int cardId)
    {
        var position = GetPosition(pos);
        if (cardId == 0)
        {
            position.Remove(CardType.Hero);
            position.Remove(CardType.Sidekick);
        }

        return ChangeTeamContent(
            pos, UserHeroCard.FindInAnyRank(cardId), position.GetSidekickCard(), [],
            TeamPositionInfoBase.OwnFanValue, useSeal: true, save: true);
    }

    /// <param name="sidekickId">0 takes the sidekick away.</param>
    public Task SetSidekick(int pos, int sidekickId)
    {
        var position = GetPosition(pos);
        if (sidekickId == 0)
        {
            position.Remove(CardType.Sidekick);
        }

        return ChangeTeamContent(
            pos, position.GetHeroCard(), UserSidekickCard.FindInAnyRank(sidekickId), position.GetEquipmentSkills(),
            position.UseFanValue, position.UseSealSkillEffect, save: true);
    }

    public Task SetEquip(int pos, List<int> skillIds)
    {
        var position = GetPosition(pos);
        return ChangeTeamContent(
            pos, position.GetHeroCard(), position.GetSidekickCard(), skillIds.FindRows(SkillMaster.Find),
            position.UseFanValue, position.UseSealSkillEffect, save: !skillIds.SequenceEqual(position.EquipSkillIds));
    }

    public Task SetSkillViewControl(int pos, bool useSeal, int fanValue)
    {
        var position = GetPosition(pos);
        return ChangeTeamContent(
            pos, position.GetHeroCard(), position.GetSidekickCard(), position.GetEquipmentSkills(), fanValue, useSeal,
            save: (fanValue, useSeal) != (position.UseFanValue, position.UseSealSkillEffect));
    }

    public Task BreakupTeam(bool sidekickOnly)
    {
        NowDrawTeam.Breakup(sidekickOnly);
        SetBannerInfo();
        return DrawAfter(NowDrawTeam.Save(TeamEditSaveTiming.TeamEdit));
    }

    private TeamPositionInfoBase GetPosition(int pos) =>
        NowDrawTeam.FindPosition(pos) ?? throw new ArgumentOutOfRangeException(nameof(pos), pos, "The team has no such position");

    // When the save is given up, the team keeps the change. The answer may have brought cards that were ranked up.
    private async Task DrawAfter(Task saving)
    {
        var team = NowDrawTeam;
        await saving.IgnoreCancel().EndWith(this);
        team.ReloadTeam().RefreshRankUpCharacter();
        SetBannerInfo();
    }
}
