/*
 * Turns the card and team entries of a recipe into the player's own records. Characters arrive as
 * stock ids, which Hero and Sidekick resolve to owned cards, while teams and support store card
 * ids. The order of calls matters: sidekicks must be owned before a hero relates to them, and
 * heroes before their trees, teams or support places are set. Whatever can't be found or reached
 * ends in an InvalidDataException.
 */
using Quillfen.LocalServer.Endpoints;

namespace Quillfen.LocalServer.Players;

/// <summary>The cards of a named player, and the teams in which they stand.</summary>
public sealed class CardMaker(PlayerGame game)
{
    /// <summary>
    /// Throws instead of returning null, so callers can use the card at once and an unowned hero
    /// stops the recipe.
    /// </summary>
    public UserHeroCard Hero(int stockId) =>
        game.Inventory.FindHero(stockId) ?? throw new InvalidDataException($"the player has no hero {stockId}");

    public UserSidekickCard Sidekick(int stockId) =>
        game.Inventory.FindSidekick(stockId) ?? throw new InvalidDataException($"the player has no sidekick {stockId}");

    public void AddSidekick(int stockId, OwnSidekickRecipe recipe)
    {
        // One stock id can have a row for each rank, so both are needed to find the card.
        var row = SidekickMaster.GetAllValues().Find(row => row.StockId == stockId && row.LevelZone == recipe.Rank)
            ?? throw new InvalidDataException("there is no such sidekick of this rank");
        // A missing sidekick is added on a clock set back by DaysAgo. One owned at another rank is
        // replaced, and one already at this rank stays untouched, whatever DaysAgo says.
        if (game.Inventory.FindSidekick(stockId) is not { } owned)
        {
            game.Before(TimeSpan.FromDays(recipe.DaysAgo)).Inventory.Add(new Reward(ResourceObjectType.SidekickCard, row.CardId, 1));
        }
        else if (owned.CardId != row.CardId)
        {
            new CardReferences(game).Replace(owned, row);
        }
    }

    public void AddHero(int stockId, OwnHeroRecipe recipe)
    {
        // Own may return a replaced card, so everything below must work on its result and not on a
        // card looked up earlier.
        var card = Own(stockId, recipe);
        (card.LimitBreakCount, card.Fan, card.SkinId) = (recipe.LimitBreaks, recipe.Fans, recipe.Skin);
        (card.SealLevel, card.SealExp) = (recipe.Seal, Known(SealExpMaster.Find(recipe.Seal), "seal level").TotalExp);
        // The weapon is built anew, with its experience taken from the level's row so that the two
        // agree.
        card.ParallelWeapon = new UserParallelWeapon
        {
            Form = recipe.Form,
            Level = recipe.Weapon,
            TotalExp = Known(ParallelWeaponExpMaster.Find(recipe.Weapon), "weapon level").TotalExp,
        };
        LevelUp(card, recipe.Level);
        foreach (var (sidekick, level) in recipe.Relations)
        {
            // Sidekick throws when the player doesn't own it, which is why sidekicks are made
            // before heroes.
            Relate(card, Sidekick(sidekick), level);
        }

        recipe.Learned.ForEach(item => Learn(card, item));
        game.Missions.Reach("heroRank", card.Rarity);
    }

    /// <summary>After the quests, one of which opens the tree.</summary>
    public void LearnTree(int stockId, OwnHeroRecipe recipe)
    {
        var card = Hero(stockId);
        // Used and free slots are counted together: 3 entries and 2 free slots open 5. At 0 the
        // tree isn't touched.
        card.SkillUpgradeStatus.OpenedNum = recipe.Tree.Count + recipe.FreeTreeSlots;
        if (card.SkillUpgradeStatus.OpenedNum > 0)
        {
            game.Growth.ChangeSkillTree(card, recipe.Tree);
        }
    }

    public void FillTeam(int teamId, List<MemberRecipe> members)
    {
        var team = Known(game.Player.Teams.Find(teamId), "team");
        // Only the player's free places are filled; a support place is neither counted nor
        // changed.
        var places = team.Positions.FindAll(place => place.PositionType == PositionType.UserFree);
        if (members.Count > places.Count)
        {
            throw new InvalidDataException($"a team has {places.Count} places");
        }

        // Places beyond the list get an empty member, which clears them: 2 members for 4 places
        // leave the last two empty.
        foreach (var (index, place) in places.Index())
        {
            (place.HeroCardId, place.SidekickCardId, place.EquipmentSkillIds) = Cards(members.ElementAtOrDefault(index) ?? new());
        }

        // Runs after the loop, since it judges the team as a whole.
        TeamEndpoints.Check(team, game);
    }

    /// <summary>
    /// A member without a hero skips the check, so a support place can be left empty.
    /// </summary>
    public void SetSupport(int place, MemberRecipe member)
    {
        var card = Known(game.Player.Support.Find(1)!.SupportCards.GetValueOrDefault(place), "place");
        (card.HeroCardId, card.SidekickCardId, card.EquipmentSkillIds) = Cards(member);
        if (card.HeroCardId != 0)
        {
            FriendEndpoints.Check(card, game);
        }
    }

    private UserHeroCard Own(int stockId, OwnHeroRecipe recipe)
    {
        // Without a rank in the recipe the hero gets the base rarity of its character.
        var rank = recipe.Rank ?? CardMaster.GetBaseRarity(stockId);
        var row = Known(CardMaster.GetAllValues().Find(row => row.StockId == stockId && row.Rarity == rank), "hero of this rank");
        if (game.Inventory.FindHero(stockId) is { } owned)
        {
            return owned.CardId == row.CardId ? owned : new CardReferences(game).Replace(owned, row);
        }

        game.Before(TimeSpan.FromDays(recipe.DaysAgo)).Inventory.Add(new Reward(ResourceObjectType.HeroCard, row.CardId, 1));
        // Looks the new card up again, so the caller gets the player's own record.
        return Hero(stockId);
    }

    /// <summary>A third of the way to the next level, so that gauges show something.</summary>
    private void LevelUp(UserHeroCard card, int level)
    {
        var row = Known(HeroCardExpMaster.Find(level), "level");
        // With a TotalExp of 1000 and a NextExp of 300 the card gets 1100. Level 1 gets its
        // TotalExp alone.
        game.Growth.AddCardExp(card, row.TotalExp + (level == 1 ? 0 : row.NextExp / 3));
        // Reads the level back, so that a level the card didn't reach is refused rather than left
        // lower than the recipe says.
        if (card.Level != level)
        {
            throw new InvalidDataException($"the rank ends at level {card.Level}");
        }
    }

    private void Relate(UserHeroCard hero, UserSidekickCard sidekick, int level)
    {
        var row = Known(SidekickCardExpMaster.Find(level), "relation level");
        // Adds a third of the next step as LevelUp does, but for level 1 too.
        game.Growth.AddRelationExp(hero, sidekick, row.TotalExp + (row.NextExp / 3));
        if (game.Growth.GetRelation(hero, sidekick) != level)
        {
            throw new InvalidDataException($"the rank of sidekick {sidekick.StockId} allows no relation of {level}");
        }
    }

    private void Learn(UserHeroCard hero, int itemId)
    {
        // The pattern fails for null as well as for 0, so an unknown item and one that teaches
        // nothing are refused alike.
        var skill = ItemMaster.Find(itemId)?.GetLearnEquipId() is > 0 and var id
            ? id : throw new InvalidDataException($"item {itemId} teaches no skill");
        new EquipableSkillRules(game).Learn(hero.StockId, skill, EquipmentSkillLearnType.Item);
    }

    /// <summary>
    /// Turns stock ids into card ids and keeps 0 as an empty place. Take gives what there is:
    /// asking for 5 skills of a hero that learned 3 equips 3.
    /// </summary>
    private (int Hero, int Sidekick, List<int> Skills) Cards(MemberRecipe member) => (
        member.Hero == 0 ? 0 : Hero(member.Hero).CardId,
        member.Sidekick == 0 ? 0 : Sidekick(member.Sidekick).CardId,
        [.. (game.Player.EquipableSkills.Find(member.Hero) ?? []).Take(member.Skills)]);

    /// <summary>
    /// Makes a failed lookup an InvalidDataException, which PlayerMaker can report with the entry's
    /// name.
    /// </summary>
    private static T Known<T>(T? found, string what) where T : class => found ?? throw new InvalidDataException($"there is no such {what}");
}
