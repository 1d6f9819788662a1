namespace Quillfen.LocalServer.Rules;

/// <summary>
/// Completes the step in which the team is chosen: who can be borrowed, who is imposed, and the team of the previous run.
/// </summary>
public sealed class TeamStep(PlayerGame game)
{
    private const int SupportSlots = 6;

    private static readonly Owner Guest = new(0, CardOwnerType.NPC, "");

    public void Complete(JObject step, QuestMaster quest)
    {
        step["isFirstEvent"] = true;
        if (quest.ScoreAttackBonuses.Count > 0)
        {
            step["battleConditionSkillBonus"] ??= DataJson.ToToken(quest.ScoreAttackBonuses);
        }

        if (quest.CanSavePreviousTeam && game.Player.QuestTeams.Find(quest.QuestId) is { } before)
        {
            step["temporaryQuestTeam"] = DataJson.ToToken(before);
        }

        AddLenders(step, quest);
        foreach (var rule in (step["constraints"] as JArray ?? []).OfType<JObject>())
        {
            CompleteRule(rule);
        }
    }

    private void AddLenders(JObject step, QuestMaster quest)
    {
        if ((bool?)step["supportEnable"] == false)
        {
            step.Remove("npcs");
            return;
        }

        step["npcs"] = new JArray((step["npcs"] as JArray ?? []).Select(DescribeNpc));
        step["supportPlayers"] = new FriendRules(game).DescribeSupporters();
        if (!game.Quests.PaysFriendPoints(quest))
        {
            foreach (var lender in step["supportPlayers"]!)
            {
                lender["friendPoint"] = 0;
            }
        }

        // The list shows the heroes as they will fight.
        var (limit, isFixed) = ((int?)step["supportLevelLimit"] ?? 0, (bool?)step["isFixSupportLevel"] ?? false);
        foreach (var card in limit > 0 ? FindOffers(step) : [])
        {
            FixLevel(card, limit, isFixed);
        }
    }

    private static void FixLevel(JObject card, int limit, bool isFixed)
    {
        var hero = DataJson.Convert<UserHeroCard>(card)!.CopyToLevelFix(limit, isFixed);
        card["level"] = hero.Level;
        card["parameter"] = DataJson.ToToken(hero.Parameter);
        card["skillIds"] = new JArray(hero.Skills.Select(skill => skill!.SkillId));
        card["parallelWeapon"] = DataJson.ToToken(hero.ParallelWeapon);
        card["skillUpgradeStatus"] = DataJson.ToToken(hero.SkillUpgradeStatus);
    }

    /// <summary>Every card that a completed step offers to lend.</summary>
    public static IEnumerable<JObject> FindOffers(JObject step) =>
        (step["npcs"] as JArray ?? []).Concat(step["supportPlayers"] as JArray ?? [])
        .SelectMany(lender => ((JObject)lender["supportHeroCards"]!).PropertyValues()).OfType<JObject>();

    /// <summary>An NPC is listed under every element, so its hero fills every slot.</summary>
    private static JObject DescribeNpc(JToken written) => new()
    {
        ["playerId"] = Guest.PlayerId,
        ["playerName"] = written["name"],
        ["supportType"] = (int)Guest.Type,
        ["supportHeroCards"] = SupportCards.InSlots(DescribeGuest(written["support"]!), Enumerable.Range(1, SupportSlots)),
    };

    private void CompleteRule(JObject rule)
    {
        switch ((string?)rule["class"])
        {
            case nameof(SystemCardFixed):
                rule["systemHeroCard"] = DescribeGuest(rule["systemHeroCard"]!);
                break;

            // A card gets a new id with each rank, and the client looks for the very id.
            case nameof(UserCardFixed) when CardMaster.Find((int?)rule["heroCardId"] ?? 0) is { } named:
                rule["heroCardId"] = game.Inventory.FindHero(named.StockId)?.CardId ?? named.CardId;
                break;
        }
    }

    private static JObject DescribeGuest(JToken pair) => SupportCards.Card(Guest, DataJson.Convert<SupportPair>(pair)!);
}
