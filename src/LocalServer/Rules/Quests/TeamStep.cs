using Quillfen.Game.Support;

namespace Quillfen.LocalServer.Rules;

/// <summary>
/// The step in which the team is chosen, with what depends on the player: who can be borrowed, who is imposed, and the team of the
/// previous run.
/// </summary>
public sealed class TeamStep(PlayerGame game)
{
    private const int SupportSlots = 6;

    private static readonly Owner Guest = new(0, CardOwnerType.NPC, "");

    /// <param name="written">The content has pairs in place of the guests' cards.</param>
    public TeamEditQuestEvent Create(JObject written, QuestMaster quest)
    {
        Replace<FriendRecipe>(written, "npcs[*]", DescribeNpc);
        Replace<SupportPair>(written, "constraints[*].systemHeroCard", pair => SupportCards.Card(Guest, pair));
        var step = DataJson.Convert<TeamEditQuestEvent>(written)!;
        if (quest.ScoreAttackBonuses.Count > 0)
        {
            step.BattleConditionSkillBonus ??= quest.ScoreAttackBonuses;
        }

        if (quest.CanSavePreviousTeam && game.Player.QuestTeams.Find(quest.QuestId) is { } before)
        {
            step.TemporaryQuestTeam = DataJson.Convert<TemporaryQuestTeam>(DataJson.ToToken(before));
        }

        AddLenders(step, quest);
        step.Constraints?.OfType<UserCardFixed>().ToList().ForEach(NameOwnCard);
        return step;
    }

    /// <summary>Every card that a step offers to lend.</summary>
    public static IEnumerable<SupportHeroCard> FindOffers(TeamEditQuestEvent step) =>
        step.Supports.SelectMany(lender => lender.HeroCards!.Values).OfType<SupportHeroCard>();

    private static void Replace<T>(JObject written, string path, Func<T, object> describe)
    {
        foreach (var one in written.SelectTokens(path).ToList())
        {
            one.Replace(DataJson.ToToken(describe(DataJson.Convert<T>(one)!)));
        }
    }

    /// <summary>An NPC is listed under every element, so its hero fills every slot.</summary>
    private static SupportUserData DescribeNpc(FriendRecipe npc) => new()
    {
        PlayerId = Guest.PlayerId,
        PlayerName = npc.Name,
        Owner = Guest.Type,
        HeroCards = SupportCards.InSlots(SupportCards.Card(Guest, npc.Support), Enumerable.Range(1, SupportSlots)),
    };

    private void AddLenders(TeamEditQuestEvent step, QuestMaster quest)
    {
        if (!step.SupportEnable)
        {
            step.NPCs = null;
            return;
        }

        step.SupportPlayer = new FriendRules(game).DescribeSupporters();
        if (!game.Quests.PaysFriendPoints(quest))
        {
            step.SupportPlayer.ForEach(lender => lender.FriendPoint = 0);
        }

        // The list shows the heroes as they will fight.
        foreach (var card in step.SupportLevelLimit > 0 ? FindOffers(step) : [])
        {
            card.TakeStrength(card.CopyToLevelFix(step.SupportLevelLimit, step.IsFixSupportLevel));
        }
    }

    /// <summary>A card gets a new id with each rank, and the client looks for the very id.</summary>
    private void NameOwnCard(UserCardFixed rule)
    {
        if (CardMaster.Find(rule.HeroCardId) is { } named)
        {
            rule.HeroCardId = game.Inventory.FindHero(named.StockId)?.CardId ?? named.CardId;
        }
    }
}
