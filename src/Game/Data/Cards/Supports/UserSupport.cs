using Quillfen.Game.Character;

namespace Quillfen.Game.Data;

/// <summary>The player's support cards, which others may borrow: one for each element.</summary>
public class UserSupport : ServerData<int, UserSupport>
{
    private const string FirstGroupKey = "1";

    [JsonProperty("supportGroupId")]
    public int SupportGroupId { get; set; } = 1;

    [JsonProperty("supportGroupName")]
    public string SupportGroupName { get; set; } = "";

    /// <summary>The card at each support position.</summary>
    [JsonProperty("supportCards")]
    public Dictionary<int, MySupportCard> SupportCards { get; set; } = [];

    /// <summary>
    /// Replaces all groups. A single card (the format for players who never had several) becomes the first position
    /// of the first group.
    /// </summary>
    public static void Load(JToken token)
    {
        if (token is not JObject json)
        {
            Datas = [];
        }
        else if (json.ContainsKey(FirstGroupKey))
        {
            Reload(json.ToString(Formatting.None), true);
        }
        else
        {
            Datas = new() { [1] = new() { SupportCards = { [1] = MySupportCard.Load(json.ToString(), 1) } } };
        }
    }

    /// <summary>The support card for an element, or null.</summary>
    public static MySupportCard? GetSupportCard(int groupId, Element supportElement) =>
        GetSupportCard(groupId, supportElement.ConvertElementToPositionId());

    public static MySupportCard? GetSupportCard(int groupId, int positionId) =>
        Find(groupId)?.SupportCards.GetValueOrDefault(positionId);

    public override int GetKey() => SupportGroupId;
}
