namespace Quillfen.LocalServer.Rules;

/// <summary>Builds full support card data, since the client can't look up cards that the player doesn't own.</summary>
public static class SupportCards
{
    /// <summary>A hero and its sidekick as sent to another player.</summary>
    /// <param name="relation">The pair's relation level.</param>
    public static JObject Card(Owner owner, UserHeroCard hero, UserSidekickCard? sidekick, int relation)
    {
        var row = CardMaster.Find(hero.CardId) ?? throw Refusal.BadInput();
        var card = Common(owner, row, row.Name);
        card.Merge(new JObject
        {
            ["heroCardId"] = hero.CardId,
            ["level"] = hero.Level,
            ["element"] = (int)row.Element,
            ["rarity"] = row.Rarity,
            ["role"] = (int)row.Role,
            ["heroType"] = (int)row.HeroType,
            ["visualType"] = (int)hero.VisualType,
            ["skinId"] = hero.SkinId,
            ["skillIds"] = new JArray(hero.Skills.Select(skill => skill!.SkillId)),
            ["equipmentSkills"] = new JArray(),
            ["parameter"] = DataJson.ToToken(hero.Parameter),
            ["fanValue"] = hero.Fan,
            ["sealExp"] = hero.SealExp,
            ["sealLevel"] = hero.SealLevel,
            ["limitBreakCount"] = hero.LimitBreakCount,
            ["parallelWeapon"] = DataJson.ToToken(hero.ParallelWeapon),
            ["skillUpgradeStatus"] = DataJson.ToToken(hero.SkillUpgradeStatus),
            ["spineCustom"] = hero.SpineCustomInformation is { } custom ? DataJson.ToToken(custom) : null,
            ["sidekick"] = sidekick is null ? null : Sidekick(owner, sidekick, relation),
        });
        return card;
    }

    /// <summary>A pair that the content describes: a simulated player's, or a quest's guest.</summary>
    public static JObject Card(Owner owner, SupportPair pair)
    {
        var sidekick = pair.Sidekick == 0 ? null : CreateSidekick(pair);
        var card = Card(owner, CreateHero(pair), sidekick, pair.Relation);
        var taught = sidekick is null ? 0 : EquipableSkillRules.FindTaughtSkill(sidekick, pair.Relation);
        card["forceHideParameter"] = pair.HidesParameters;
        card["equipmentSkills"] = new JArray(pair.Skills.Prepend(taught).Where(id => id != 0));
        return card;
    }

    /// <summary>A lender's support slots, each with a copy of the card.</summary>
    public static JObject InSlots(JObject card, IEnumerable<int> slots) =>
        new(slots.Select(slot => new JProperty($"{slot}", new JObject(card) { ["supportGroupId"] = 1, ["supportPositionId"] = slot })));

    private static UserHeroCard CreateHero(SupportPair pair)
    {
        var stock = CardMaster.Find(pair.Hero)?.StockId;
        return new UserHeroCard
        {
            CardId = CardMaster.GetAllDatas().Values.First(row => row.StockId == stock && row.Rarity == pair.Rank).CardId,
            Level = pair.Level,
            VisualType = VisualType.Stand,
            Fan = pair.Fans,
            SealLevel = pair.Seal,
            SealExp = SealExpMaster.Find(pair.Seal)?.TotalExp ?? 0,
            ParallelWeapon = new()
            {
                Form = pair.Form,
                Level = pair.Weapon,
                TotalExp = ParallelWeaponExpMaster.Find(pair.Weapon)?.TotalExp ?? 0,
            },
        };
    }

    /// <summary>At the lowest rank that allows the pair's relation level.</summary>
    private static UserSidekickCard CreateSidekick(SupportPair pair)
    {
        var stock = SidekickMaster.Find(pair.Sidekick)?.StockId;
        return SidekickMaster.GetAllDatas().Values.Where(row => row.StockId == stock).OrderBy(row => row.LevelZone)
            .Select(row => new UserSidekickCard { CardId = row.CardId })
            .First(card => SidekickCardExpMaster.RankMaxLv(card) >= pair.Relation);
    }

    private static JObject Sidekick(Owner owner, UserSidekickCard sidekick, int relation)
    {
        var row = SidekickMaster.Find(sidekick.CardId) ?? throw Refusal.BadInput();
        // The player's own character has the name of the player.
        var name = row.CharacterId == SidekickMaster.PlayerCharacterId ? owner.Name : row.Name;
        var card = Common(owner, row, name);
        card.Merge(new JObject
        {
            ["sidekickCardId"] = sidekick.CardId,
            ["level"] = relation,
            ["levelZone"] = row.LevelZone,
            ["element"] = (int)row.Element,
            ["rarity"] = row.Rarity,
            ["role"] = (int)row.Role,
            ["visualType"] = (int)sidekick.VisualType,
            ["skinId"] = sidekick.SkinId,
            ["skillIds"] = new JArray(row.SkillIds ?? []),
            ["parameter"] = DataJson.ToToken(row.GetParameterByLevel(relation) ?? new CardParameter()),
        });
        return card;
    }

    private static JObject Common<TMaster>(Owner owner, CardMasterBase<TMaster> row, string name)
        where TMaster : CardMasterBase<TMaster> => new()
        {
            ["playerId"] = owner.PlayerId,
            ["supportType"] = (int)owner.Type,
            ["playerBodyType"] = owner.BodyType,
            ["playerVoiceType"] = owner.VoiceType,
            ["characterId"] = row.CharacterId,
            ["stockId"] = row.StockId,
            ["cardName"] = name,
            ["resourceName"] = row.ResourceName,
            ["affiliationOffice"] = row.AffiliationOffice,
            ["job"] = row.Job,
            ["illustrator"] = row.Illustrator,
            ["characterVoice"] = row.CharacterVoiceActor,
        };
}
