/*
 * Moves a hero or sidekick to a new card id, or a character's places to a new skill id. For a
 * card, Retire first stores a copy under the new id, then the Change methods rewrite the old id in
 * the places that hold it. Each of them covers one kind of holder and takes a test that picks the
 * entries and an action that edits them in place.
 */
namespace Quillfen.LocalServer.Rules;

/// <summary>
/// A rank-up gives a card a new id. This updates every reference to it: teams, the running quest,
/// sales, the office and the support cards.
/// </summary>
public sealed class CardReferences(PlayerGame game)
{
    /// <summary>
    /// Go on with the returned record, since the card passed in is the hidden one afterwards.
    /// </summary>
    public UserHeroCard Replace(UserHeroCard card, CardMaster next)
    {
        // Only the copy gets the new id. The card keeps its old one, which the tests below compare
        // with.
        var after = Retire(game.Player.Heroes, card, next.CardId);
        Change(place => place.HeroCardId == card.CardId, place => place.HeroCardId = next.CardId);
        ChangeSupport(place => place.HeroCardId == card.CardId, place => place.HeroCardId = next.CardId);
        ChangeQuest(hero => hero.HeroCardId == card.CardId, hero => hero.HeroCardId = next.CardId);
        ChangeSales(member => member.HeroCardId == card.CardId, member => member.HeroCardId = next.CardId);
        foreach (var room in game.Player.OfficeRooms.All.Where(room => room.RoomCharacterCardIds.Contains(card.CardId)))
        {
            // The order stays: with 7 becoming 8, the list 5, 7, 9 turns into 5, 8, 9.
            room.RoomCharacterCardIds = room.RoomCharacterCardIds.ConvertAll(id => id == card.CardId ? next.CardId : id);
        }

        return after;
    }

    public UserSidekickCard Replace(UserSidekickCard card, SidekickMaster next)
    {
        var after = Retire(game.Player.Sidekicks, card, next.CardId);
        Change(place => place.SidekickCardId == card.CardId, place => place.SidekickCardId = next.CardId);
        ChangeSupport(place => place.SidekickCardId == card.CardId, place => place.SidekickCardId = next.CardId);
        ChangeQuest(hero => hero.SidekickCardId == card.CardId, hero => hero.SidekickCardId = next.CardId);
        ChangeSales(member => member.SidekickCardId == card.CardId, member => member.SidekickCardId = next.CardId);
        return after;
    }

    /// <summary>Swaps a skill in every slot where the character has it equipped.</summary>
    public void ReplaceSkill(int stockId, int oldSkill, int newSkill)
    {
        // Matched by stock id and not by card id, because the ranks of a character share what it
        // has learned.
        Change(
            place => IsOf(place.HeroCardId, stockId) && place.EquipmentSkillIds.Contains(oldSkill),
            place => place.EquipmentSkillIds = place.EquipmentSkillIds.ConvertAll(Renew));
        ChangeSupport(
            place => IsOf(place.HeroCardId, stockId) && place.EquipmentSkillIds.Contains(oldSkill),
            place => place.EquipmentSkillIds = place.EquipmentSkillIds.ConvertAll(Renew));

        int Renew(int skill) => skill == oldSkill ? newSkill : skill;
    }

    /// <summary>
    /// A card id without a master gives null, which equals no stock id, so such a place is left
    /// alone.
    /// </summary>
    private static bool IsOf(int cardId, int stockId) => CardMaster.Find(cardId)?.StockId == stockId;

    /// <summary>The old record is kept, hidden, so that the client receives the change.</summary>
    private static TCard Retire<TCard, TMaster>(Table<TCard> cards, UserCard<TCard, TMaster> card, int nextId)
        where TCard : UserCard<TCard, TMaster>
        where TMaster : CardMasterBase<TMaster>
    {
        // Copied before the old card is hidden, or the copy would be hidden too.
        var after = (TCard)card.Clone();
        after.CardId = nextId;
        card.IsActive = false;
        cards.Put(nextId, after);
        return after;
    }

    private void Change(Predicate<TeamPlace> isMeant, Action<TeamPlace> change)
    {
        foreach (var team in game.Player.Teams.All.Concat(game.Player.QuestTeams.All).Append(game.Player.Roguelike.Value.SaveData.Team))
        {
            team.Positions.FindAll(isMeant).ForEach(change);
        }
    }

    /// <summary>
    /// Without a team in the quest record there is nothing to change.
    /// </summary>
    private void ChangeQuest(Predicate<ChosenHero> isMeant, Action<ChosenHero> change) =>
        game.Player.Quest.Value.Team?.FindAll(isMeant).ForEach(change);

    private void ChangeSales(Predicate<SalesMember> isMeant, Action<SalesMember> change)
    {
        foreach (var slot in game.Player.SalesSlots.All)
        {
            // Present and previous members are separate lists, and either can be null.
            slot.SalesMembers?.FindAll(isMeant).ForEach(change);
            slot.PrevSalesMembers?.FindAll(isMeant).ForEach(change);
        }
    }

    /// <summary>
    /// Relies on support record 1 being there.
    /// </summary>
    private void ChangeSupport(Func<MySupportCard, bool> isMeant, Action<MySupportCard> change) =>
        game.Player.Support.Find(1)!.SupportCards.Values.Where(isMeant).ToList().ForEach(change);
}
