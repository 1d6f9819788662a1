using Quillfen.Game.Spine;

namespace Quillfen.Game.Data;

public interface ISpineCustomLoad
{
    /// <summary>The customisation chosen for the battle model, an empty one when there is none.</summary>
    UserCardSpineCustomData GetCustomData();
}

/// <summary>The items that the player chose to change a hero's battle model.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class UserCardSpineCustomData
{
    public UserCardSpineCustomData()
    {
    }

    public UserCardSpineCustomData(int stockId) => StockId = stockId;

    [JsonProperty("selectItems")]
    public List<int> SelectItems { get; set; } = [];

    [JsonProperty("stockId")]
    public int StockId { get; set; }

    public List<SpineCustomBase> GetNowSelectCustoms() => SpineCustomFactory.CreateCustoms(SelectItems);
}
