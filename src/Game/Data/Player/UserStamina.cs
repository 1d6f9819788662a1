namespace Quillfen.Game.Data;

/// <summary>The player's stamina, counted back from the time at which the server says that it is full.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class UserStamina
{
    /// <summary>None before the server has sent it.</summary>
    public static UserStamina? Instance { get; private set; }

    public int MaxStamina => UserRankMaster.Find(UserProfile.Instance?.UserRank ?? 1)?.MaxStamina ?? 0;
}
