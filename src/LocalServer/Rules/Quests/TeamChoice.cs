using Quillfen.Game.Quest.BoostItem;

namespace Quillfen.LocalServer.Rules;

/// <summary>The team that the player has chosen for a quest, as the game reports it.</summary>
[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class TeamChoice : IRequestRecord
{
    public TeamType TeamType { get; set; }
    public int TeamId { get; set; }
    public int SupportPosition { get; set; }
    public int SupportPlayerId { get; set; }
    public int SupportPositionId { get; set; }
    public int SupportCardId { get; set; }

    /// <summary>An NPC's player id is 0.</summary>
    public bool HasSupport => SupportPlayerId != 0 || SupportCardId != 0;

    /// <summary>By place; none for one of the player's own teams.</summary>
    public Dictionary<int, ChosenPlace>? Positions { get; set; }

    public List<BoostItemUseSetting> BoostItems { get; set; } = [];

    /// <summary>The skills of the quest's effects that are on.</summary>
    public List<int> QuestEffects { get; set; } = [];

    public bool IsWellFormed() =>
        Enum.IsDefined(TeamType) && BoostItems.TrueForAll(boost => boost is not null)
        && (Positions ?? []).Values.All(place => place is not null);
}

[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class ChosenPlace
{
    public ChosenCard? Hero { get; set; }
    public ChosenCard? Sidekick { get; set; }
}

[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class ChosenCard
{
    public CardOwnerType CardOwnerType { get; set; }
    public int CardId { get; set; }
    public int UseFanValue { get; set; } = TeamPositionInfoBase.OwnFanValue;
    public bool UseSealSkillEffect { get; set; } = true;
    public List<int>? EquipmentSkillIds { get; set; }

    /// <summary>The level at which the quest lets the hero play; 0 where it sets none.</summary>
    public int FixedLevel { get; set; }
}
