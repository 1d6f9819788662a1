using Quillfen.Game.Quest.BoostItem;
using Quillfen.Game.Tutorial;

namespace Quillfen.LocalServer.Storage;

// The records for which the game has no class that could be used here.

[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class Profile
{
    public int PlayerId { get; set; }
    public string PlayerName { get; set; } = "";
    public int BodyTypeId { get; set; }
    public int VoiceTypeId { get; set; }
    public int GenderId { get; set; }
    public int ActiveTeamId { get; set; } = 1;
    public int ActiveSupportTeamId { get; set; } = 1;
    public int UserRank { get; set; } = 1;
    public int UserTotalExp { get; set; }

    /// <summary>The last login bonus day that was granted.</summary>
    public int LoginBonusCount { get; set; }
    public int TotalLoginDays { get; set; }
    public TutorialFlags TutorialFlags { get; set; } = new();
    public bool IsParallelWeaponReleased { get; set; }
}

[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class StaminaRecord
{
    /// <summary>Points above the maximum.</summary>
    public int OverValue { get; set; }

    /// <summary>When it is full again; empty when it is.</summary>
    public string RepairAt { get; set; } = "";
}

[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class HeldItem
{
    public int ItemId { get; set; }
    public int Value { get; set; }
}

[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class Team : IRequestRecord
{
    public const int Places = 5;

    public TeamType TeamType { get; set; }
    public int TeamId { get; set; }
    public string TeamName { get; set; } = "";
    public List<TeamPlace> Positions { get; set; } = [];

    /// <summary>The position of the support hero; 0 for none.</summary>
    public int SupportPosition { get; set; } = Places;

    public bool IsWellFormed() => Enum.IsDefined(TeamType) && Positions.TrueForAll(place => place is not null);
}

[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class TeamPlace
{
    /// <summary>Counted from 1.</summary>
    public int PositionId { get; set; }
    public PositionType PositionType { get; set; }
    public int HeroCardId { get; set; }
    public int SidekickCardId { get; set; }
    public List<int> EquipmentSkillIds { get; set; } = [];
    public int UseFanValue { get; set; } = TeamPositionInfoBase.OwnFanValue;
    public bool UseSealSkillEffect { get; set; } = true;

    public ChosenHero ToHero() => new()
    {
        HeroCardId = HeroCardId,
        SidekickCardId = SidekickCardId,
        EquipmentSkillIds = EquipmentSkillIds,
        UseFanValue = UseFanValue,
        UseSealSkillEffect = UseSealSkillEffect,
    };
}

/// <summary>What the server keeps about a player besides the game.</summary>
public sealed class Account
{
    /// <summary>The player has asked for the account to be deleted.</summary>
    public bool IsDeleted { get; set; }

    /// <summary>When a request last changed the player's records.</summary>
    public DateTimeOffset LastSaved { get; set; }

    /// <summary>The latest time from which the clock has gone back: it was ahead then, or is behind now.</summary>
    public DateTimeOffset LatestTime { get; set; }

    /// <summary>Grows with each change, whatever the clock does.</summary>
    [JsonIgnore] public DateTimeOffset Progress => LatestTime > LastSaved ? LatestTime : LastSaved;

    /// <summary>The day that has begun for the player, in Japan time.</summary>
    public DateOnly LastDay { get; set; }

    /// <summary>That day has begun, and no login has told the player yet.</summary>
    public bool IsDayNews { get; set; }

    /// <summary>The request that was told last. Its answer may have been lost.</summary>
    public string DayNewsRequest { get; set; } = "";

    /// <summary>The edition of the news page that was last handed out.</summary>
    public string SeenNews { get; set; } = "";

    /// <summary>The request that got them. Its answer may have been lost.</summary>
    public string NewsRequest { get; set; } = "";

    /// <summary>The records were damaged, and those of this time have taken their place.</summary>
    public DateTimeOffset? RestoredTo { get; set; }

    /// <summary>The request that was told so; null when none was.</summary>
    public string? RestoredRequest { get; set; }

    public DateOnly? Birthday { get; set; }

    /// <summary>In yen, by month ("2026-05"): what is bought while the clock is wrong leaves the other months as they are.</summary>
    public Dictionary<string, int> Spent { get; set; } = [];

    /// <summary>What was spent in the month of <see cref="LastPurchase"/>. Only older files have it.</summary>
    public int SpentThisMonth { get; set; }

    /// <inheritdoc cref="SpentThisMonth"/>
    public DateOnly LastPurchase { get; set; }

    /// <summary>By pack.</summary>
    public Dictionary<int, int> PurchaseCounts { get; set; } = [];
}

/// <summary>Something bought in the device's store.</summary>
public sealed class Order
{
    public const string Kind = "orders";

    /// <summary>Counted from 1 for each player.</summary>
    public int Number { get; set; }

    public int ProductId { get; set; }

    /// <summary>The purchase has been granted.</summary>
    public bool IsGranted { get; set; }
}

/// <summary>The code with which a player can go on playing on another device.</summary>
public sealed class Transfer
{
    public const string Kind = "transfer";

    public string Salt { get; set; } = "";
    public string PasswordDigest { get; set; } = "";

    /// <summary>Another device has been given the account's key.</summary>
    public bool IsTaken { get; set; }
}

/// <summary>The friend state between the player and another.</summary>
public sealed class Friendship
{
    public FriendState State { get; set; }
}

public enum FriendState
{
    /// <summary>Not friends, and no request is pending.</summary>
    None,
    Friend,

    /// <summary>The other player has sent a request.</summary>
    Received,
}

/// <summary>A contest's record in one round.</summary>
public sealed class RoundScore
{
    /// <summary>The round's first day.</summary>
    public DateOnly Start { get; set; }

    public UserQuestScore Score { get; set; } = new();
}

/// <summary>The quest that a player is in.</summary>
[JsonConverter(typeof(RunConverter<QuestRun>))]
public sealed class QuestRun : IRun
{
    private const int NoQuest = -1;

    /// <summary>0 when the player is in none.</summary>
    public int QuestId { get; set; }

    /// <summary>It costs what it did then and counts for that day. Null in a run that began before this was kept.</summary>
    public DateTimeOffset? Begin { get; set; }

    /// <summary>Older files have only the day of it.</summary>
    [JsonProperty("Day")] private DateOnly? BeginDay { set => Begin ??= value is { } day ? JapanTime.Start(day) : null; }

    /// <summary>The step that the player is at; the number of steps when all are done.</summary>
    public int Step { get; set; }

    /// <summary>The step as sent to the client, so that a resumed quest gets the same one.</summary>
    [JsonConverter(typeof(StepConverter))] public IQuestEvent? Event { get; set; }

    /// <summary>The heroes chosen for the quest, by their places; none before a choice.</summary>
    public List<ChosenHero>? Team { get; set; }

    public int SupportPosition { get; set; }

    public List<BoostItemUseSetting> BoostItems { get; set; } = [];
    public List<int> Effects { get; set; } = [];

    /// <summary>The rewards of the battles won so far, granted at the end.</summary>
    public List<Reward> Earned { get; set; } = [];

    /// <summary>The last battle was lost.</summary>
    public bool IsLost { get; set; }

    /// <summary>What the quest's first clear brought, when its battle is fought once more after that.</summary>
    public List<Reward> FirstRewards { get; set; } = [];

    /// <summary>It ends as if its quest were gone. With nothing but the step missing, it would count as played to the end.</summary>
    public void BreakOff() => QuestId = QuestId == 0 ? 0 : NoQuest;
}

/// <summary>A hero as it was chosen for a quest.</summary>
public sealed record ChosenHero
{
    public int HeroCardId { get; set; }

    /// <summary>0 for none.</summary>
    public int SidekickCardId { get; set; }
    public List<int> EquipmentSkillIds { get; set; } = [];
    public int UseFanValue { get; set; } = TeamPositionInfoBase.OwnFanValue;
    public bool UseSealSkillEffect { get; set; } = true;

    /// <summary>The quest's level limit, under which it plays without weapon and skill tree; 0 without one.</summary>
    public int FixedLevel { get; set; }

    /// <summary>A player below the limit plays at it, too. Older files only have the level that came of it.</summary>
    public bool IsLevelFixed { get; set; } = true;

    /// <summary>The full card of a support or guest hero; null for the player's own. Save files hold it as "Lent".</summary>
    [JsonProperty("Lent")] public SupportHeroCard? SupportCard { get; set; }
}
