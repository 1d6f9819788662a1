namespace Quillfen.Game.Battle;

/// <summary>
/// What one turn leaves behind for the next, besides HP, statuses and counters. Each model of the battle saves and
/// restores its own share. Combatants are named by battle id.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class BattleProgress
{
    /// <summary>The combatant that acted last: passives at the start of a turn still refer to it.</summary>
    [JsonProperty("actorId")] public int? ActorId { get; set; }

    /// <summary>The hero who raised the combo last, and so cannot raise it next.</summary>
    [JsonProperty("comboHeroId")] public int? ComboHeroId { get; set; }

    /// <summary>By status id.</summary>
    [JsonProperty("comboBonuses")] public Dictionary<int, int> ComboBonuses { get; set; } = [];

    [JsonProperty("lastViewChange")] public int? LastViewChange { get; set; }

    /// <summary>The HP changes since the last action, which the statistics credit to the next actor.</summary>
    [JsonProperty("uncreditedHpChanges")] public List<int> UncreditedHpChanges { get; set; } = [];

    /// <summary>The combatants that have been granted one more action in the coming turn.</summary>
    [JsonProperty("grantedTurns")] public List<int> GrantedTurns { get; set; } = [];

    /// <summary>The follow-ups and counters that have not begun yet.</summary>
    [JsonProperty("extraActions")] public List<SavedExtraAction> ExtraActions { get; set; } = [];

    [JsonProperty("combatants")] public Dictionary<int, CombatantProgress> Combatants { get; set; } = [];

    public static BattleProgress Save(BattleDataHolder battle)
    {
        var progress = new BattleProgress
        {
            ActorId = battle.NowAttackCharacter?.BattleId,
            Combatants = battle.BattleCharacterDict.ToDictionary(pair => pair.Key, pair => pair.Value.Data.Save()),
        };
        battle.ComboModel.Save(progress);
        battle.ViewHolder.Save(progress);
        battle.Statistics.Save(progress);
        battle.BattleOrderModel.Save(progress);
        battle.SkillInvoker.Save(progress);
        return progress;
    }

    /// <summary>Call it once all combatants are in the battle.</summary>
    public void Restore(BattleDataHolder battle)
    {
        if (Find(ActorId) is { } actor)
        {
            battle.SetNowAttackCharacter(actor);
        }

        foreach (var (battleId, combatant) in Combatants)
        {
            Find(battleId)?.Data.Restore(combatant);
        }

        battle.ComboModel.Restore(this);
        battle.ViewHolder.Restore(this);
        battle.Statistics.Restore(this);
        battle.BattleOrderModel.Restore(this);
        battle.SkillInvoker.Restore(this);
    }

    internal static BattleCharacter? Find(int? battleId) =>
        battleId is { } id ? BattleDataHolder.Instance.GetCharacterFromBattleId(id) : null;
}

public sealed record SavedExtraAction(
    [property: JsonProperty("invokerId")] int InvokerId,
    [property: JsonProperty("targetId")] int? TargetId,
    [property: JsonProperty("skillId")] int SkillId,
    [property: JsonProperty("isActive")] bool IsActive,
    [property: JsonProperty("isReCalculateTarget")] bool IsReCalculateTarget);
