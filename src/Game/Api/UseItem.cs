/*
 * Turns the chosen items and their amounts into the list that requests send: three of item 5
 * become [{"itemId":5,"value":3}], and no choice becomes [].
 */
namespace Quillfen.Game.Data;

/// <summary>Items that a request uses up.</summary>
public sealed record UseItem([property: JsonProperty("itemId")] int ItemId, [property: JsonProperty("value")] int Value)
{
    public static List<UseItem> ConvertSelectItems(IReadOnlyDictionary<UserItem, int> chosen) =>
        [.. chosen.Select(item => new UseItem(item.Key.ItemId, item.Value))];

    public static JArray ConvertSelectItemToJson(IReadOnlyDictionary<UserItem, int> chosen) =>
        JArray.FromObject(ConvertSelectItems(chosen));
}
