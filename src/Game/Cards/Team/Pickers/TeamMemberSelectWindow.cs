using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;

namespace Quillfen.Game.TeamEdit;

/// <summary>What the pickers of a team's heroes and sidekicks share. They only return a card; the team screen places it.</summary>
public abstract class TeamMemberSelectWindow : WindowBase
{
    /// <summary>A copy of the edited team; never saved.</summary>
    public UserTeam TemporaryTeam { get; private set; } = null!;

    public int NowSelectPositionId => Position.PositionId;

    protected TeamPositionInfoBase Position { get; private set; } = null!;

    /// <summary>The hero in the position; 0 for none.</summary>
    protected int HeroId => Position.GetHeroCard()?.CardId ?? 0;

    /// <summary>The sidekick in the position; 0 for none.</summary>
    protected int SidekickId => Position.GetSidekickCard()?.CardId ?? 0;

    public override void Initialization(WindowMessage message)
    {
        TemporaryTeam = UserTeamConverter.Read(message.Read<string>("team")) ?? throw new ArgumentException("The team is of no known kind");
        Position = TemporaryTeam.FindPosition(message.Read<int>("position"))
            ?? throw new ArgumentException("The team has no such position");
        OpenSelector(message, message.Read<List<QuestBonusRewardBase>>("event", []));
        Messenger.Publish(new BaseBackGroundMessage(false));
    }

    public override void OnEnableAction(WindowMessage message) => Messenger.Publish(new BaseBackGroundMessage(true));

    protected abstract void OpenSelector(WindowMessage message, List<QuestBonusRewardBase> rewards);

    /// <summary>The picker's own filter and, where the quest has a rule for the position, that rule's.</summary>
    protected static Dictionary<FilterKind, ISelectorFilter> CreateFilters(ISelectorFilter own, ISelectorFilter? ofConstraint) =>
        new[] { own, ofConstraint }.OfType<ISelectorFilter>().ToDictionary(filter => filter.FilterKind);
}
