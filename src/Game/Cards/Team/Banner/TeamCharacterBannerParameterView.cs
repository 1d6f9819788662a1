namespace Quillfen.Game.TeamEdit;

/// <summary>A hero's values on a banner. Name, level and relation are drawn where the banner has room for them.</summary>
public class TeamCharacterBannerParameterView : Component
{
    [Fill(Optional = true)] public Text? HeroName { get; set; }
    [Fill(Optional = true)] public Text? LvTitle { get; set; }
    [Fill(Optional = true)] public Text? LvValue { get; set; }
    [Fill] public Text HpValue { get; set; } = null!;
    [Fill] public Text AtkValue { get; set; } = null!;
    [Fill] public Text AgiValue { get; set; } = null!;
    [Fill] public Text ViewValue { get; set; } = null!;

    /// <summary>Hidden without a sidekick.</summary>
    [Fill(Optional = true)] public Text? RelationValue { get; set; }

    /// <summary>A position that holds a hero, with the boost items chosen for the quest.</summary>
    public virtual void Draw(TeamPositionInfoBase position, TeamEditStateModel stateModel)
    {
        var (boosts, granted) = (stateModel.BoostItems, stateModel.GetGrantedSkills(position).ToList());
        DrawCards(position.GetHeroCard()!, position.GetSidekickCard());
        DrawValues(
            position.GetHp(boosts, granted), position.GetAtk(boosts, granted), position.GetAgi(granted), position.GetView(granted));
    }

    /// <param name="fanValue">Negative for all of the hero's fans.</param>
    public virtual void Draw(UserHeroCard hero, UserSidekickCard? sidekick, IReadOnlyList<SkillMaster?> skills, int fanValue)
    {
        DrawCards(hero, sidekick);
        DrawValues(
            ParameterCalculator.GetHP(hero, sidekick, skills, null),
            ParameterCalculator.GetAtk(hero, sidekick, skills, null),
            ParameterCalculator.GetAgi(hero, sidekick, skills, null),
            ParameterCalculator.GetView(hero, sidekick, skills, null, fanValue));
    }

    public virtual void Draw(SupportHeroCard hero) => Draw(hero, hero.SideKick, hero.EquipmentSkills, TeamPositionInfoBase.OwnFanValue);

    public void ResetText()
    {
        foreach (var text in new[] { HeroName, LvValue, HpValue, AtkValue, AgiValue, ViewValue, RelationValue })
        {
            text?.Value = "";
        }

        LvTitle?.Object.ActiveSelf = false;
        RelationValue?.Object.ActiveSelf = false;
    }

    /// <summary>Light letters on the dark banner of a quest's own hero; a warning colour for a level that the quest has changed.</summary>
    public virtual void SetBannerType(UserHeroCard? hero, TeamPositionInfoBase position)
    {
        var isSystemCard = hero?.Owner == CardOwnerType.NPC && position.PositionType == PositionType.SystemCardFixed;
        var isLevelChanged = hero?.Owner == CardOwnerType.User && position.PositionType == PositionType.UserCardLevelFixed
            && hero.Level != UserHeroCard.FindInAnyRank(hero.CardId)?.Level;
        var ink = Theme.Current.Color(isSystemCard ? "paper" : "ink");
        HeroName?.Color = ink;
        LvTitle?.Color = ink;
        LvValue?.Color = isLevelChanged ? Theme.Current.Color("cherry") : ink;
    }

    private void DrawCards(UserHeroCard hero, UserSidekickCard? sidekick)
    {
        HeroName?.Value = hero.Name;
        LvTitle?.Object.ActiveSelf = true;
        LvValue?.SetNumber(hero.Level);
        RelationValue?.Object.ActiveSelf = sidekick is not null;
        RelationValue?.Value = sidekick is null ? "" : GameText.Get("UI_TEAM_RELATION", GetRelation(hero, sidekick));
    }

    // Another player's relations aren't in our records: the level of a lent sidekick is its relation.
    private static int GetRelation(UserHeroCard hero, UserSidekickCard sidekick) =>
        sidekick is SupportSidekickCard lent ? lent.Level : UserFavorability.GetFavorability(hero, sidekick);

    private void DrawValues(int hp, int attack, int agility, int view)
    {
        HpValue.SetNumber(hp);
        AtkValue.SetNumber(attack);
        AgiValue.SetNumber(agility);
        ViewValue.SetNumber(view);
    }
}
