/*
 * Serves the friend lists, friend requests and the player's support heroes, with simulated players
 * from the content as the other side. FriendRules holds the state between the player and each of
 * them; sending and accepting both end in Befriend, which checks for room, changes the state and
 * counts the mission. SaveSupport builds a whole support card from the request, has it checked and
 * then puts it in its position.
 */
namespace Quillfen.LocalServer.Endpoints;

public static class FriendEndpoints
{
    [Get("/api/friend/get")]
    public static void List(Request request, PlayerGame game) =>
        request.Answer["userList"] = DataJson.ToToken(new FriendRules(game).DescribeLists());

    [Get("/api/friend/search")]
    public static void Search(Request request, PlayerGame game)
    {
        var id = request.Int("playerId", 0);
        // An id that belongs to nobody is a normal search result, answered with null instead of a
        // refusal.
        request.Answer["userInfo"] = request.Content.Friends.ContainsKey(id) ? DataJson.ToToken(new FriendRules(game).Describe(id)) : null;
    }

    /// <summary>Simulated players accept every request for which both lists have room.</summary>
    [Post("/api/friend/request/send")]
    public static void Ask(Request request, PlayerGame game) => Befriend(request, game);

    /// <summary>Accepting a friend again changes nothing: the game may not have heard of the first time.</summary>
    [Post("/api/friend/request/accept")]
    public static void Accept(Request request, PlayerGame game)
    {
        // Only a player with no tie at all is turned away; an existing friend passes on to
        // Befriend, which handles the repeat.
        if (new FriendRules(game).GetState(ReadPlayer(request)) == FriendState.None)
        {
            throw Refusal.BadInput();
        }

        Befriend(request, game);
    }

    /// <summary>Declines a request, or ends a friendship.</summary>
    [Post("/api/friend/request/cancel")]
    public static void Leave(Request request, PlayerGame game)
    {
        var friends = new FriendRules(game);
        // One state change covers both cases, and the lists are described after it so that the
        // answer shows the result.
        friends.SetState(ReadPlayer(request), FriendState.None);
        request.Answer["userList"] = DataJson.ToToken(friends.DescribeLists());
    }

    /// <summary>Sets one of the player's support heroes.</summary>
    [Post("/api/support/save")]
    public static void SaveSupport(Request request, PlayerGame game)
    {
        // Both bounds are 1, so group 1 is the only one accepted.
        var support = game.Player.Support.Find(request.Int("supportGroupId", 1, 1))!;
        // Positions count from 1 and index SupportCards as they are, without a shift.
        var place = request.Int("positionId", 1, support.SupportCards.Count);
        var (heroId, sidekickId) = (request.Int("heroCardId", 0), request.Int("sidekickCardId", 0));
        var card = new MySupportCard
        {
            PositionId = place,
            HeroCardId = heroId,
            SidekickCardId = sidekickId,
            EquipmentSkillIds = request.Ints("equipmentSkillIds"),
            UseFanValue = request.Int("useFanValue", TeamPositionInfoBase.OwnFanValue, CardMaster.MaxFan),
            UseSealSkillEffect = request.Flag("useSealSkillEffect"),
        };
        // Hero 0 leaves the position without a hero. A sidekick alone only has to be in the
        // inventory, and with both at 0 there is nothing to look up.
        if (heroId != 0)
        {
            Check(card, game);
        }
        else if (sidekickId != 0)
        {
            game.Inventory.RequireSidekick(sidekickId);
        }

        support.SupportCards[place] = card;
    }

    /// <summary>Every slot but the first is restricted to one element.</summary>
    public static void Check(MySupportCard card, PlayerGame game)
    {
        var element = game.Inventory.RequireHero(card.HeroCardId).Element;
        // The position follows from the element's number: a hero whose element is 2 fits position
        // 3, or position 1, which takes any element.
        if (card.PositionId != 1 && card.PositionId != (int)element + 1)
        {
            throw Refusal.BadInput();
        }

        // The validator works on a list of heroes, so the support card is passed as a team of one.
        new TeamValidator(game).Check(
        [
            new ChosenHero
            {
                HeroCardId = card.HeroCardId,
                SidekickCardId = card.SidekickCardId,
                EquipmentSkillIds = card.EquipmentSkillIds,
            },
        ]);
    }

    private static void Befriend(Request request, PlayerGame game)
    {
        var (friends, id) = (new FriendRules(game), ReadPlayer(request));
        // This comes before the count of friends, so a repeated request succeeds even when the
        // list has since become full, and the mission isn't counted twice.
        if (friends.GetState(id) == FriendState.Friend)
        {
            request.Answer["listStatus"] = (int)ListFullStatus.NotFull;
            return;
        }

        // The player's own list is judged first, so when both are full the answer is MyListFull.
        var status = friends.Find(FriendState.Friend).Count() >= FriendRules.MaxFriends ? ListFullStatus.MyListFull
            : request.Content.Friends[id].IsFull ? ListFullStatus.DistinationListFull
            : ListFullStatus.NotFull;
        // A full list is no refusal: the status is answered and the call ends normally, with no
        // state changed and no mission counted.
        request.Answer["listStatus"] = (int)status;
        if (status != ListFullStatus.NotFull)
        {
            return;
        }

        friends.SetState(id, FriendState.Friend);
        game.Missions.Count("friend");
    }

    /// <summary>
    /// Ids without a simulated player are refused here, so Befriend can index Friends without a
    /// check of its own.
    /// </summary>
    private static int ReadPlayer(Request request) =>
        request.Int("playerId") is var id && request.Content.Friends.ContainsKey(id) ? id : throw Refusal.BadInput();
}
