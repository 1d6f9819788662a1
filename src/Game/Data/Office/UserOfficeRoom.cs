using Quillfen.Game.Office;
using Quillfen.Game.Office.Room;

namespace Quillfen.Game.Data;

/// <summary>A room of the office with its wallpaper, its music and its characters.</summary>
public sealed class UserOfficeRoom : UserData<int, UserOfficeRoom>, IOfficeBackGroundSetter, IOfficeBgmSetter
{
    public const int MaxStaff = 4;

    [JsonProperty("roomId")] public int RoomId { get; set; }
    [JsonProperty("bgmAddress")] public string BgmAddress { get; set; } = "";
    [JsonProperty("bgAddress")] public string BackGroundAddress { get; set; } = "";

    /// <summary>The heroes that the player has placed here.</summary>
    [JsonProperty("roomCharacters")] public List<int> RoomCharacterCardIds { get; set; } = [];

    /// <summary>The characters that an event has placed here.</summary>
    [JsonProperty("eventRoomCharacters")] public List<OfficeEventCharacter>? EventRoomCharacters { get; set; }

    public List<int> EventRoomCharacterCardIds =>
        [.. (EventRoomCharacters ?? []).Select(character => character.HeroCardId)];

    public override int GetKey() => RoomId;

    /// <summary>
    /// The saved staff as the player has it now: an old rank stands for the hero's present card, and who is gone is left out.
    /// </summary>
    public List<int> GetStaffCardIds() =>
        [.. RoomCharacterCardIds.FindExistingRows(UserHeroCard.FindInAnyRank).Select(card => card.CardId).Distinct()];

    public List<BackGroundData> GetPlayableBgData() => UserItem.GetPlayableBgData();

    /// <summary>Null when the player no longer holds the wallpaper.</summary>
    public BackGroundData? GetNowBgData() => GetPlayableBgData().Find(data => data.BgAddress == BackGroundAddress);

    public Task SetBg(BackGroundData data) => OfficeAPIConnector.SaveOfficeWallpaper(data.BgAddress, RoomId);

    public List<BgmData> GetPlayableBgmData() => UserItem.GetPlayableBgmData();

    public Task SetBgm(BgmData data) => OfficeAPIConnector.SaveOfficeBgm(data.BgmAddress, RoomId);

    /// <summary>Null when the player no longer holds the music.</summary>
    public BgmData? GetNowBgmData() => GetPlayableBgmData().Find(data => data.BgmAddress == BgmAddress);
}
