/*
 * Carries one combatant through the suspend file. The public constructor copies the state of a
 * living object into plain properties, with statuses and routine as JSON text; after loading,
 * CreateBattleCharacter builds a new combatant from them. Statuses are added last because they
 * need the finished character data as their receiver.
 */
using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>One combatant in the suspend file, with its statuses and the record that it was made from.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class BattleCharacterSaveData
{
    /// <summary>
    /// Json.NET creates the object through this constructor and then fills the properties, whose
    /// private setters it may use because they are marked.
    /// </summary>
    [JsonConstructor]
    private BattleCharacterSaveData()
    {
    }

    public BattleCharacterSaveData(BattleCharacter character)
    {
        NowHp = character.Data.NowHp;
        NowStatusList = [.. character.Data.NowOwnEffectReact.Snapshot
            .Select(status => SavedEffect.Write(status).ToString(Formatting.None))];
        PositionId = character.PositionId;
        BattleId = character.BattleId;
        IsSub = character.IsSub;
        IsEnemy = character.IsEnemy;
        IsBoss = character.IsBoss;
        IsTeamSub = character.IsTeamSubCharacter;
        CharacterData = character.BattleHero;
        // Only a decision tree has state worth saving; for other routines the cast gives null and
        // the text stays empty.
        SkillRoutine = (character.Skill.SkillRoutine as SkillNodeRoutine)?.Write() ?? "";
    }

    [JsonProperty] public int NowHp { get; private set; }

    /// <summary>The JSON text of each status.</summary>
    [JsonProperty] public List<string> NowStatusList { get; private set; } = [];

    [JsonProperty] public int PositionId { get; private set; }
    [JsonProperty] public int BattleId { get; private set; }
    [JsonProperty] public bool IsSub { get; private set; }
    [JsonProperty] public bool IsEnemy { get; private set; }
    [JsonProperty] public bool IsBoss { get; private set; }
    [JsonProperty] public bool IsTeamSub { get; private set; }
    [JsonProperty] public UserBattleHero CharacterData { get; private set; } = new();

    /// <summary>The JSON text of an enemy's routine; empty for everybody else.</summary>
    [JsonProperty] public string SkillRoutine { get; private set; } = "";

    /// <exception cref="InvalidDataException">The combatant could not act.</exception>
    public BattleCharacter CreateBattleCharacter()
    {
        // An empty text passes null, leaving the combatant without a saved routine. A text whose
        // "nodes" is null still gives a SkillNodeRoutine, one that uses the first skill.
        var routine = SkillRoutine.Length > 0
            ? SkillNodeRoutine.Create(DataJson.ReadObject(SkillRoutine)["nodes"] as JObject)
            : null;
        var character = new BattleCharacter(
            CharacterData, BattleId, NowHp, PositionId, IsSub, IsEnemy, IsBoss, routine, IsTeamSub)
        {
            IsFallCounted = NowHp <= 0,
        };
        // Routines fall back to the first skill, so a combatant without any is refused here,
        // before its statuses are restored.
        if (character.Skill.HeroSkills.Count == 0)
        {
            throw new InvalidDataException($"The saved combatant {BattleId} has no skill that the tables know.");
        }

        foreach (var status in NowStatusList)
        {
            // A status that cannot be turned into an effect is skipped, and the rest are still
            // restored in their saved order.
            if (SavedEffect.Read(DataJson.ReadObject(status)) is not { } effect)
            {
                continue;
            }

            effect.SetReceiverData(character.Data);
            character.Data.NowOwnEffectReact.Add(effect);
        }

        return character;
    }
}
