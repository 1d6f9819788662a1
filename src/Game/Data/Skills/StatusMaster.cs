/*
 * Defines the rows of the status table, keyed by StatusId, with the kinds of status that they can
 * have.
 */
namespace Quillfen.Game.Data;

public enum StatusType
{
    DeBuff = 0,
    Buff = 1,
    SystemEffect = 2,
    None = 3,
}

/// <summary>The display data of a buff, debuff or system effect.</summary>
public class StatusMaster : MasterData<int, StatusMaster>
{
    static StatusMaster() => MasterDataFileName = "StatusMaster";

    [JsonProperty("statusId")]
    public int StatusId { get; set; }

    [JsonProperty("statusName")]
    public string Name { get; set; } = "";

    /// <summary>
    /// Tables may store the kind as its number, so the enum's values must stay; a row without one
    /// counts as DeBuff, the default 0.
    /// </summary>
    [JsonProperty("statusType")]
    public StatusType StatusType { get; set; }

    [JsonProperty("description")]
    public string Description { get; set; } = "";

    public override int GetKey() => StatusId;
}
