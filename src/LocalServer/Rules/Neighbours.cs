/*
 * Works out how the player stands to the others and describes those others as JSON for the friend
 * screens and for lending heroes. GetState settles each relation, and the lists, the order of
 * lenders and the points in Describe rest on it. The others come from the game's content; SetState
 * saves just the player's own relation to them.
 */
namespace Quillfen.LocalServer.Rules;

/// <summary>The other players: friends, those who have asked, and those who lend a hand now and then.</summary>
public sealed class Neighbours(PlayerGame game)
{
    public const int MaxFriends = 50;

    const int PointsOfFriend = 10, PointsOfOther = 5;

    /// <summary>
    /// A saved state wins over the relation in the content, so a content friend saved as None
    /// counts as None. An id found in neither gives None too.
    /// </summary>
    public FriendState GetState(int playerId) =>
        game.Player.Friends.Find(playerId)?.State
        ?? game.Content.Others.GetValueOrDefault(playerId)?.Relation switch
        {
            "friend" => FriendState.Friend,
            "request" => FriendState.Received,
            _ => FriendState.None,
        };

    public void SetState(int playerId, FriendState state) => game.Player.Friends.Save(playerId, new Friendship { State = state });

    /// <summary>
    /// Lazy: states are read while the result is enumerated, so a SetState before that still
    /// changes it. Saved ids that the content lacks don't appear.
    /// </summary>
    public IEnumerable<int> Find(FriendState state) => game.Content.Others.Keys.Where(id => GetState(id) == state);

    /// <summary>The lists of the friend screens.</summary>
    public JObject DescribeLists() => new()
    {
        ["friendList"] = new JArray(Find(FriendState.Friend).Select(Describe)),
        ["receivedList"] = new JArray(Find(FriendState.Received).Select(Describe)),
    };

    /// <summary>Everybody who lends a hero, friends first.</summary>
    public JArray DescribeLenders() =>
        new(game.Content.Others.Keys.OrderByDescending(id => GetState(id) == FriendState.Friend).Select(Describe));

    public JObject Describe(int playerId)
    {
        // Throws for an id that the content lacks, where GetState would answer None.
        var other = game.Content.Others[playerId];
        var isFriend = GetState(playerId) == FriendState.Friend;
        var owner = new Owner(playerId, isFriend ? CardOwnerType.Friend : CardOwnerType.Support, other.Name);
        return new JObject
        {
            ["playerId"] = playerId,
            ["playerName"] = other.Name,
            ["playerRank"] = other.Rank,
            // Everybody was here today.
            ["lastLoginAt"] = JapanTime.ToText(JapanTime.EndOfDay(game.Now).AddDays(-1)),
            ["friendPoint"] = isFriend ? PointsOfFriend : PointsOfOther,
            ["supportType"] = (int)owner.Type,
            ["supportHeroCards"] = DescribeCards(owner, other.Cards),
        };
    }

    /// <summary>The first place is for anybody, and each element has one.</summary>
    static JObject DescribeCards(Owner owner, List<OtherCard> cards)
    {
        var places = new JObject();
        foreach (var card in cards)
        {
            var hero = new UserHeroCard { CardId = card.Hero, Level = card.Level, Fan = card.Fan, VisualType = VisualType.Stand };
            var sidekick = card.Sidekick == 0 ? null : new UserSidekickCard { CardId = card.Sidekick };
            foreach (var place in new[] { 1, (int)hero.Element + 1 })
            {
                // The first card to claim a place keeps it, so the order of the cards matters. Of
                // two heroes with element value 2, the first fills places 1 and 3 and the second
                // none.
                if (places.ContainsKey($"{place}")) continue;
                var described = Lending.Card(owner, hero, sidekick, card.Relation);
                described["supportGroupId"] = 1;
                described["supportPositionId"] = place;
                places[$"{place}"] = described;
            }
        }
        return places;
    }
}
