using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>One combatant's share of <see cref="BattleProgress"/>: chiefly what it has received and not yet applied.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class CombatantProgress
{
    /// <summary>It is fixed when the combatant enters, so its present statuses may give another.</summary>
    [JsonProperty("maxHp", Required = Required.Always)] public int MaxHp { get; init; }

    [JsonProperty("temporaryHp", Required = Required.Always)] public int TemporaryHp { get; init; }
    [JsonProperty("predictedHp", Required = Required.Always)] public int PredictedHp { get; init; }
    [JsonProperty("sustainedDamage")] public int SustainedDamage { get; init; }
    [JsonProperty("predictedDamage")] public int PredictedDamage { get; init; }
    [JsonProperty("isTakeOff")] public bool IsTakeOff { get; init; }

    /// <summary>Effects of active skills that wait for a hit. Only reserves have any when a turn ends.</summary>
    [JsonProperty("activeEffects", ItemConverterType = typeof(EffectConverter))]
    public List<SkillEffectBase> ActiveEffects { get; init; } = [];

    [JsonProperty("passiveEffects", ItemConverterType = typeof(EffectConverter))]
    public List<SkillEffectBase> PassiveEffects { get; init; } = [];

    // Read with the file, so that a damaged effect is found before the battle begins.
    private sealed class EffectConverter : JsonConverter<SkillEffectBase>
    {
        public override void WriteJson(JsonWriter writer, SkillEffectBase? value, JsonSerializer serializer) =>
            SavedEffect.Write(value!).WriteTo(writer);

        public override SkillEffectBase ReadJson(
            JsonReader reader, Type type, SkillEffectBase? existing, bool hasExisting, JsonSerializer serializer) =>
            SavedEffect.Read(JObject.Load(reader)) ?? throw new JsonSerializationException("An effect is empty.");
    }
}
