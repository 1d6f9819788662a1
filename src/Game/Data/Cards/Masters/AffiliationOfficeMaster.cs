namespace Quillfen.Game.Data;

/// <summary>An office that characters belong to; cards name it by its name.</summary>
public class AffiliationOfficeMaster : MasterData<int, AffiliationOfficeMaster>
{
    static AffiliationOfficeMaster() => MasterDataFileName = "AffiliationOfficeMaster";

    [JsonProperty("officeId")]
    public int OfficeId { get; set; }

    [JsonProperty("officeName")]
    public string OfficeName { get; set; } = "";

    /// <summary>The id of the office, 0 for an unknown name.</summary>
    public static int GetOfficeId(string? officeName) =>
        Datas.Values.FirstOrDefault(row => row.OfficeName == officeName)?.OfficeId ?? 0;

    public static string GetOfficeName(int officeId) =>
        Datas.Values.FirstOrDefault(row => row.OfficeId == officeId)?.OfficeName ?? "";

    public override int GetKey() => OfficeId;
}
