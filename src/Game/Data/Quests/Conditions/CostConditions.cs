/*
 * Compares the costs of a run with what the player has now, without spending anything;
 * ExecuteConditions adds up the amounts.
 */
namespace Quillfen.Game.Data.Playable.Condition;

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class Stamina : ExecuteConditionBase
{
    [JsonProperty("stamina")] public int NeedStamina { get; set; }

    /// <summary>
    /// Before the server has sent the stamina it counts as 0.
    /// </summary>
    public override bool CheckPlayable() => (UserStamina.Instance?.NowStamina ?? 0) >= NeedStamina;
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class ItemConsume : ExecuteConditionBase
{
    [JsonProperty("itemId")] public int ItemId { get; set; }
    [JsonProperty("value")] public int Value { get; set; }

    public override bool CheckPlayable() => UserItem.Find(ItemId).Value >= Value;
}
