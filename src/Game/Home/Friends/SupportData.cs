namespace Quillfen.Game.Friend;

/// <summary>Another player with a single hero. The lists from the server hold <see cref="Support.SupportUserData"/> instead.</summary>
public sealed record SupportData(
    int PlayerId, string PlayerName, int PlayerRank, SupportHeroCard? Hero, bool IsFriend, DateTimeOffset LastLogin, int LoveIndexValue);
