namespace Quillfen.Game.Data;

/// <summary>A tag of cards. The table isn't among the downloaded ones and stays empty.</summary>
public class TagMaster(int tagId, string tagJson) : MasterData<int, TagMaster>
{
    [JsonProperty("tagId")]
    public int TagId { get; } = tagId;

    [JsonProperty("tagJson")]
    public string TagJSON { get; } = tagJson;

    public override int GetKey() => TagId;
}
