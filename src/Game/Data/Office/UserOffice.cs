/*
 * Holds the player's single office record, which a reload replaces as a whole, and answers what
 * the room shows and plays. Level and experience come straight from the record. Wallpaper and
 * music go through the room's row to the items the player holds, so addresses are null and titles
 * empty when either step finds nothing. The guest setting lives in the preferences, so replacing
 * the record leaves it alone.
 */
using Quillfen.Game.Office.Room;

namespace Quillfen.Game.Data;

/// <summary>The player's office: its progress and its room's wallpaper and music.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class UserOffice : IOfficeInfo
{
    public const int RoomId = 1;

    private const string GuestPreference = "officeGuest";

    /// <summary>Empty before the server has sent it.</summary>
    public static UserOffice Instance { get; private set; } = new();

    [JsonProperty("nowSidekickCount")] public int NowSidekickCount { get; set; }
    [JsonProperty("nowOfficeExp")] public int NowOfficeExp { get; set; }
    [JsonProperty("nowOfficeLevel")] public int NowOfficeLevel { get; set; }
    [JsonProperty("nextLevelExp")] public int NextLevelExp { get; set; }
    [JsonProperty("nowOfficeRelation")] public int NowOfficeRelations { get; set; }

    /// <summary>
    /// Looked up again on each read, and null when there is no row for the room.
    /// </summary>
    public UserOfficeRoom? Room => UserOfficeRoom.Find(RoomId);

    /// <summary>
    /// Read Instance again after this call: a reference taken earlier still points to the replaced
    /// record.
    /// </summary>
    public static void Reload(string json) => Instance = DataJson.Read<UserOffice>(json);

    public string? GetNowBackGroundAddress() => Room?.GetNowBgData()?.BgAddress;

    public string? GetNowBgmAddress() => Room?.GetNowBgmData()?.BgmAddress;

    public string GetBgmTitle() => Room?.GetNowBgmData()?.BgmTitle ?? "";

    public string GetBackGroundTitle() => Room?.GetNowBgData()?.BgTitle ?? "";

    public int GetNowOfficeExp() => NowOfficeExp;

    public int GetNextLvNeedExp() => NextLevelExp;

    public int GetNowOfficeLv() => NowOfficeLevel;

    public int GetNowOfficeRelation() => NowOfficeRelations;

    public int NowSidekickSlot() => NowSidekickCount;

    public string GetEnhancementText() => "";

    /// <summary>
    /// Just 1 reads back as shown; 0 or 2, for example, reads back as hidden.
    /// </summary>
    public void SaveNowGuestSetting(int value) => Preferences.Set(GuestPreference, value);

    /// <summary>Whether the guest is shown; true by default.</summary>
    public bool GetNowGuestSetting() => Preferences.GetInt(GuestPreference, 1) == 1;
}
