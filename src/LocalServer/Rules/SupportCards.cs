namespace Quillfen.LocalServer.Rules;

/// <summary>Makes the cards that are sent in full, since the client can't look up those that the player doesn't own.</summary>
public static class SupportCards
{
    /// <summary>A hero and its sidekick as sent to another player.</summary>
    /// <param name="relation">The pair's relation level.</param>
    public static SupportHeroCard Card(Owner owner, UserHeroCard hero, UserSidekickCard? sidekick, int relation)
    {
        var card = SupportHeroCard.Take(hero, CardMaster.Find(hero.CardId) ?? throw Refusal.BadInput());
        (card.PlayerId, card.Owner, card.BodyType, card.VoiceType) = (owner.PlayerId, owner.Type, owner.BodyType, owner.VoiceType);
        card.SideKick = sidekick is null ? null : Sidekick(owner, sidekick, relation);
        return card;
    }

    /// <summary>A pair that the content describes: a simulated player's, or a quest's guest.</summary>
    public static SupportHeroCard Card(Owner owner, SupportPair pair)
    {
        var sidekick = pair.Sidekick == 0 ? null : CreateSidekick(pair);
        var card = Card(owner, CreateHero(pair), sidekick, pair.Relation);
        var taught = sidekick is null ? 0 : EquipableSkillRules.FindTaughtSkill(sidekick, pair.Relation);
        card.IsForceHideParameter = pair.HidesParameters;
        card.EquipmentSkillIds = [.. pair.Skills.Prepend(taught).Where(id => id != 0)];
        return card;
    }

    /// <summary>A lender's support slots, each with a copy of the card.</summary>
    public static Dictionary<int, SupportHeroCard?> InSlots(SupportHeroCard card, IEnumerable<int> slots) =>
        slots.ToDictionary(slot => slot, slot => (SupportHeroCard?)card.InSlot(slot));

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

    private static SupportSidekickCard Sidekick(Owner owner, UserSidekickCard sidekick, int relation)
    {
        var row = SidekickMaster.Find(sidekick.CardId) ?? throw Refusal.BadInput();
        var card = SupportSidekickCard.Take(sidekick, row, relation, owner.Name);
        (card.PlayerId, card.Owner, card.BodyType, card.VoiceType) = (owner.PlayerId, owner.Type, owner.BodyType, owner.VoiceType);
        return card;
    }
}
