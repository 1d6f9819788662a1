namespace Quillfen.LocalServer.Rules;

/// <summary>
/// A rank-up gives a card a new id. This updates every reference to it: teams, the running quest,
/// sales, the office and the support cards.
/// </summary>
public sealed class CardReferences(PlayerGame game)
{
    public UserHeroCard Replace(UserHeroCard card, CardMaster next)
    {
        var after = Retire(game.Player.Heroes, card, next.CardId);
        Change(place => place.HeroCardId == card.CardId, place => place.HeroCardId = next.CardId);
        ChangeSupport(place => place.HeroCardId == card.CardId, place => place.HeroCardId = next.CardId);
        ChangeQuest(hero => hero.HeroCardId == card.CardId, hero => hero.HeroCardId = next.CardId);
        ChangeSales(member => member.HeroCardId == card.CardId, member => member.HeroCardId = next.CardId);
        foreach (var room in game.Player.OfficeRooms.All.Where(room => room.RoomCharacterCardIds.Contains(card.CardId)).ToList())
        {
            room.RoomCharacterCardIds = room.RoomCharacterCardIds.ConvertAll(id => id == card.CardId ? next.CardId : id);
            game.Player.OfficeRooms.Save(room.RoomId, room);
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
        Change(
            place => IsOf(place.HeroCardId, stockId) && place.EquipmentSkillIds.Contains(oldSkill),
            place => place.EquipmentSkillIds = place.EquipmentSkillIds.ConvertAll(Renew));
        ChangeSupport(
            place => IsOf(place.HeroCardId, stockId) && place.EquipmentSkillIds.Contains(oldSkill),
            place => place.EquipmentSkillIds = place.EquipmentSkillIds.ConvertAll(Renew));

        int Renew(int skill) => skill == oldSkill ? newSkill : skill;
    }

    private static bool IsOf(int cardId, int stockId) => CardMaster.Find(cardId)?.StockId == stockId;

    /// <summary>The old record is kept, hidden, so that the client receives the change.</summary>
    private static TCard Retire<TCard, TMaster>(Table<TCard> cards, UserCard<TCard, TMaster> card, int nextId)
        where TCard : UserCard<TCard, TMaster>
        where TMaster : CardMasterBase<TMaster>
    {
        var after = (TCard)card.Clone();
        after.CardId = nextId;
        card.IsActive = false;
        cards.Save(card.CardId, (TCard)card);
        cards.Save(nextId, after);
        return after;
    }

    private void Change(Predicate<TeamPlace> isMeant, Action<TeamPlace> change)
    {
        foreach (var teams in new[] { game.Player.Teams, game.Player.QuestTeams })
        {
            foreach (var key in teams.Keys.ToList())
            {
                var team = teams.Find(key)!;
                var places = team.Positions.FindAll(isMeant);
                places.ForEach(change);
                if (places.Count > 0)
                {
                    teams.Save(key, team);
                }
            }
        }

        var travellers = game.Player.Roguelike.Value.SaveData.Team.Positions.FindAll(isMeant);
        travellers.ForEach(change);
        if (travellers.Count > 0)
        {
            game.Player.Roguelike.Save();
        }
    }

    private void ChangeQuest(Predicate<ChosenHero> isMeant, Action<ChosenHero> change)
    {
        var heroes = game.Player.Quest.Value.Team?.FindAll(isMeant) ?? [];
        heroes.ForEach(change);
        if (heroes.Count > 0)
        {
            game.Player.Quest.Save();
        }
    }

    private void ChangeSales(Predicate<SalesMember> isMeant, Action<SalesMember> change)
    {
        foreach (var slot in game.Player.SalesSlots.All.ToList())
        {
            var members = (slot.SalesMembers ?? []).Concat(slot.PrevSalesMembers ?? []).Where(member => isMeant(member)).ToList();
            members.ForEach(change);
            if (members.Count > 0)
            {
                game.Player.SalesSlots.Save(slot.AllocationId, slot);
            }
        }
    }

    private void ChangeSupport(Func<MySupportCard, bool> isMeant, Action<MySupportCard> change)
    {
        var support = game.Player.Support.Find(1)!;
        var places = support.SupportCards.Values.Where(isMeant).ToList();
        places.ForEach(change);
        if (places.Count > 0)
        {
            game.Player.Support.Save(1, support);
        }
    }
}
