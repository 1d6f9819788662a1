/*
 * Works out how each player known to the game content stands to this player, and builds the friend
 * and support lists from that. GetState is the base of it all: a state stored by SetState goes
 * before the one the content gives, and the lists, card owner types and friend points follow from
 * its answer.
 */
using Quillfen.Game.Character;
using Quillfen.Game.Support;

namespace Quillfen.LocalServer.Rules;

/// <summary>The player's friends, friend requests and supporters.</summary>
public sealed class FriendRules(PlayerGame game)
{
    public const int MaxFriends = 100;

    private const int PointsOfFriend = 10, PointsOfOther = 5;

    /// <summary>
    /// A stored None also wins, so someone who is a friend in the content can stop being one.
    /// Without a stored state IsFriend is tested before Asks, and an unknown id gives None.
    /// </summary>
    public FriendState GetState(int playerId) =>
        game.Player.Friends.Find(playerId)?.State
        ?? game.Content.Friends.GetValueOrDefault(playerId) switch
        {
            { IsFriend: true } => FriendState.Friend,
            { Asks: true } => FriendState.Received,
            _ => FriendState.None,
        };

    public void SetState(int playerId, FriendState state) => game.Player.Friends.Put(playerId, new Friendship { State = state });

    /// <summary>The friend points earned by using this player's support hero.</summary>
    public int GetFriendPoints(int playerId) => GetState(playerId) == FriendState.Friend ? PointsOfFriend : PointsOfOther;

    /// <summary>
    /// Evaluated lazily: states are read while the caller enumerates.
    /// </summary>
    public IEnumerable<int> Find(FriendState state) => game.Content.Friends.Keys.Where(id => GetState(id) == state);

    /// <summary>The lists of the friend screens.</summary>
    public FriendList DescribeLists() => new()
    {
        Friends = [.. Find(FriendState.Friend).Select(Describe)],
        Received = [.. Find(FriendState.Received).Select(Describe)],
    };

    /// <summary>All players who offer a support hero, friends first.</summary>
    public List<SupportUserData> DescribeSupporters() =>
        [.. game.Content.Friends.Keys.OrderByDescending(id => GetState(id) == FriendState.Friend).Select(Describe)];

    /// <summary>
    /// The id must be one of the content's, as the indexer throws for others.
    /// </summary>
    public SupportUserData Describe(int playerId)
    {
        var other = game.Content.Friends[playerId];
        var type = GetState(playerId) == FriendState.Friend ? CardOwnerType.Friend : CardOwnerType.Support;
        var owner = new Owner(playerId, type, other.Name);
        // Hours is an age: with 5, the last login is five hours before the present game time, and
        // moves along with it.
        return new SupportUserData
        {
            PlayerId = playerId,
            PlayerName = other.Name,
            PlayerRank = other.Rank,
            LastLogin = JapanTime.ToText(game.Now.AddHours(-other.Hours)),
            FriendPoint = GetFriendPoints(playerId),
            Owner = owner.Type,
            HeroCards = DescribeCards(owner, other.Support),
        };
    }

    /// <summary>The same pair fills the any-element slot and the slot of its own element.</summary>
    private static Dictionary<int, SupportHeroCard?> DescribeCards(Owner owner, SupportPair pair)
    {
        var card = SupportCards.Card(owner, pair);
        // Distinct leaves a single slot if the element's own position is 1 too.
        return SupportCards.InSlots(card, new[] { 1, card.Element.ConvertElementToPositionId() }.Distinct());
    }
}
