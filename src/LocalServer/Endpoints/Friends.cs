/*
 * Serves friend lists, friend requests and support heroes on top of Neighbourhood, which keeps the
 * state between the player and each neighbour in the content. Ask and Accept both lead to
 * Befriend, which looks at the room in the player's list before it changes the state and counts
 * the mission. SaveSupport reads a complete support card, checks it, puts it in its position and
 * then saves the group.
 */
namespace Quillfen.LocalServer.Endpoints;

public static class Friends
{
    [Get("/api/friend/get")]
    public static void List(Request request, PlayerGame game) => request.Answer["userList"] = new Neighbourhood(game).DescribeLists();

    [Get("/api/friend/search")]
    public static void Search(Request request, PlayerGame game)
    {
        var id = request.Int("playerId", 0);
        // An unknown id is answered with null, so a search without a result isn't an error.
        request.Answer["userInfo"] = request.Content.Neighbours.ContainsKey(id) ? new Neighbourhood(game).Describe(id) : null;
    }

    /// <summary>The neighbours never say no.</summary>
    [Post("/api/friend/request/send")]
    public static void Ask(Request request, PlayerGame game) => Befriend(request, game);

    [Post("/api/friend/request/accept")]
    public static void Accept(Request request, PlayerGame game)
    {
        // Only a request in the state Received can be accepted; any other state is refused before
        // Befriend is reached.
        if (new Neighbourhood(game).GetState(ReadPlayer(request)) != FriendState.Received)
        {
            throw Refusal.BadInput();
        }

        Befriend(request, game);
    }

    /// <summary>Declines a request, or ends a friendship.</summary>
    [Post("/api/friend/request/cancel")]
    public static void Leave(Request request, PlayerGame game)
    {
        var neighbours = new Neighbourhood(game);
        // The state is set before the lists are described, so the answer no longer shows the
        // neighbour under the old state.
        neighbours.SetState(ReadPlayer(request), FriendState.None);
        request.Answer["userList"] = neighbours.DescribeLists();
    }

    /// <summary>Sets a hero whom others can borrow.</summary>
    [Post("/api/support/save")]
    public static void SaveSupport(Request request, PlayerGame game)
    {
        // With 1 as lowest and highest value, no other group gets through, which is why Save below
        // can name group 1 outright.
        var support = game.Player.Support.Find(request.Int("supportGroupId", 1, 1))!;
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
        // Hero 0 means no hero in this position. A sidekick without a hero is still looked up in
        // the bag, while 0 for both needs no lookup.
        if (heroId != 0)
        {
            Check(card, game);
        }
        else if (sidekickId != 0)
        {
            game.Bag.RequireSidekick(sidekickId);
        }

        // The new card replaces the old one whole, so the request has to bring every field, not
        // just the changed ones.
        support.SupportCards[place] = card;
        game.Player.Support.Save(1, support);
    }

    /// <summary>Each place but the first is for one element.</summary>
    private static void Check(MySupportCard card, PlayerGame game)
    {
        var element = game.Bag.RequireHero(card.HeroCardId).Element;
        // An element numbered 0 belongs to position 1, one numbered 3 to position 4. Position 1
        // skips the comparison and takes every element.
        if (card.PositionId != 1 && card.PositionId != (int)element + 1)
        {
            throw Refusal.BadInput();
        }

        new TeamJudge(game).Check([new ChosenHero { HeroCardId = card.HeroCardId, SidekickCardId = card.SidekickCardId, EquipmentSkillIds = card.EquipmentSkillIds }]);
    }

    private static void Befriend(Request request, PlayerGame game)
    {
        var (neighbours, id) = (new Neighbourhood(game), ReadPlayer(request));
        // Only the player's own list is measured. At MaxFriends the answer is 1 and nothing
        // changes; one below it, the answer is 0 and the neighbour is added.
        var isFull = neighbours.Find(FriendState.Friend).Count() >= Neighbourhood.MaxFriends;
        request.Answer["listStatus"] = isFull ? 1 : 0;
        if (isFull)
        {
            return;
        }

        neighbours.SetState(id, FriendState.Friend);
        game.Missions.Count("friend");
    }

    /// <summary>
    /// Refusing unknown ids here means that the callers only ever pass Neighbourhood an id that the
    /// content has.
    /// </summary>
    private static int ReadPlayer(Request request) =>
        request.Int("playerId") is var id && request.Content.Neighbours.ContainsKey(id) ? id : throw Refusal.BadInput();
}
