/*
 * Builds the request data for the team chosen for a quest. The constructor copies the team's ids
 * and, if its support slot holds a support card, passes that card to SetSupport. Teams other than
 * saved user teams also send each position as a PositionInfo, whose CardInfo objects describe the
 * hero and the sidekick.
 */
using Quillfen.Game.Quest.BoostItem;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Data;

/// <summary>The team that was chosen for a quest.</summary>
public class TeamEditEventResult : QuestEventResultBase
{
    public TeamEditEventResult(UserTeam team, TeamEditStateModel? state)
    {
        // TeamEditQuestEvent passes no state when it skips the screen; both lists are then sent
        // empty, not null.
        BoostItems = state?.BoostItems ?? [];
        QuestEffectSkillIds = state?.QuestEffectSkillIds ?? [];
        (TeamType, TeamId, SupportPosition) = (team.TeamType, team.SavedTeamId, team.SupportPosition);
        // Without a support the properties keep their initial values: group 1, owner type User,
        // and 0 for the ids.
        if (FindSupport(team) is { } support)
        {
            SetSupport(support, state?.QuestEvent);
        }

        // For a saved user team the id is enough; other teams send their positions.
        if (TeamType != TeamType.UserTeam)
        {
            // ToDictionary throws on a repeated key, so position ids must be unique within a team.
            Positions = team.Positions.ToDictionary(item => item.PositionId, item => new PositionInfo(item));
        }
    }

    public override string ParameterKey => "team";

    [JsonProperty("teamType")] public TeamType TeamType { get; }
    [JsonProperty("teamId")] public int TeamId { get; }
    [JsonProperty("supportPosition")] public int SupportPosition { get; }
    [JsonProperty("supportPlayerId")] public int SupportPlayerId { get; private set; }
    [JsonProperty("supportGroupId")] public int SupportGroupId { get; private set; } = 1;
    [JsonProperty("supportPositionId")] public int SupportPositionId { get; private set; }
    [JsonProperty("supportType")] public CardOwnerType SupportType { get; private set; } = CardOwnerType.User;
    [JsonProperty("supportCardId")] public int SupportCardId { get; private set; }
    [JsonProperty("positions")] public Dictionary<int, PositionInfo>? Positions { get; }
    [JsonProperty("boostItems")] public IEnumerable<BoostItemUseSetting> BoostItems { get; }
    [JsonProperty("questEffects")] public List<int> QuestEffectSkillIds { get; }
    [JsonProperty("supportLevelLimit")] public int SupportLevelLimit { get; private set; }
    [JsonProperty("isFixSupportLevel")] public bool IsFixSupportLevel { get; private set; }

    /// <summary>
    /// Null unless the slot at the team's support position is of type Support and its hero is a
    /// SupportHeroCard.
    /// </summary>
    private static SupportHeroCard? FindSupport(UserTeam team) =>
        team.FindPosition(team.SupportPosition) is { PositionType: PositionType.Support } position
            ? position.GetHeroCard() as SupportHeroCard
            : null;

    private void SetSupport(SupportHeroCard support, TeamEditQuestEvent? questEvent)
    {
        (SupportType, SupportCardId, SupportPlayerId) = (support.Owner, support.CardId, support.PlayerId);
        (SupportGroupId, SupportPositionId) = (support.SupportGroupId, support.SupportGroupPosition);
        // Without a quest event, a limit of 0 and an unfixed level are sent.
        SupportLevelLimit = questEvent?.SupportLevelLimit ?? 0;
        IsFixSupportLevel = questEvent?.IsFixSupportLevel ?? false;
    }

    [JsonObject(MemberSerialization.OptIn)]
    public class PositionInfo(TeamPositionInfoBase position)
    {
        /// <summary>
        /// The null check must come first, because the CardInfo constructor that takes a position
        /// dereferences its hero card.
        /// </summary>
        [JsonProperty("hero")]
        public CardInfo? Hero { get; } = position.GetHeroCard() is null ? null : new CardInfo(position);

        /// <summary>
        /// Built from ids alone, so a sidekick keeps CardInfo's defaults for fan value and seal
        /// skill, and sends no equipment skills.
        /// </summary>
        [JsonProperty("sidekick")]
        public CardInfo? Sidekick { get; } = position.GetSidekickCard() is { } sidekick
            ? new CardInfo(sidekick.Owner, sidekick.CardId, sidekick.PlayerId)
            : null;

        [JsonObject(MemberSerialization.OptIn)]
        public class CardInfo(CardOwnerType owner, int cardId, int playerId)
        {
            /// <summary>The hero of a position and how it is used there.</summary>
            public CardInfo(TeamPositionInfoBase position) : this(position.GetHeroCard()!)
            {
                (UseFanValue, UseSealSkillEffect) = (position.UseFanValue, position.UseSealSkillEffect);
                // An empty slot becomes 0 so that the other ids keep their index: skills 12, none,
                // 30 are sent as 12, 0, 30.
                EquipmentSkillIds = position.GetEquipmentSkills()?.ConvertAll(skill => skill?.SkillId ?? 0);
                // The hero's level is sent only for a position with a fixed card level; otherwise
                // it is 0.
                FixedLevel = position is CardLevelFixedCardPositionInfo ? position.GetHeroCard()!.Level : 0;
            }

            private CardInfo(UserHeroCard hero) : this(hero.Owner, hero.CardId, hero.PlayerId)
            {
            }

            [JsonProperty("cardOwnerType")] public CardOwnerType Owner { get; } = owner;
            [JsonProperty("cardId")] public int CardId { get; } = cardId;
            [JsonProperty("playerId")] public int PlayerId { get; } = playerId;
            /// <summary>
            /// The initializers run before the body of the position constructor, which then
            /// overwrites this value and the next with the position's own.
            /// </summary>
            [JsonProperty("useFanValue")] public int UseFanValue { get; } = TeamPositionInfoBase.OwnFanValue;
            [JsonProperty("useSealSkillEffect")] public bool UseSealSkillEffect { get; } = true;
            [JsonProperty("equipmentSkillIds")] public List<int>? EquipmentSkillIds { get; }
            [JsonProperty("fixedLevel")] public int FixedLevel { get; }
        }
    }
}
