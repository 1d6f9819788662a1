namespace Quillfen.Game.Office.Room;

/// <summary>What the office screens ask of the office.</summary>
public interface IOfficeInfo
{
    string? GetNowBackGroundAddress();

    string? GetNowBgmAddress();

    string GetBgmTitle();

    string GetBackGroundTitle();

    int GetNowOfficeExp();

    int GetNextLvNeedExp();

    int GetNowOfficeLv();

    int GetNowOfficeRelation();

    int NowSidekickSlot();
}

/// <summary>Where a wallpaper is chosen.</summary>
public interface IOfficeBackGroundSetter
{
    List<BackGroundData> GetPlayableBgData();

    BackGroundData? GetNowBgData();

    Task SetBg(BackGroundData data);
}

/// <summary>Where music is chosen.</summary>
public interface IOfficeBgmSetter
{
    List<BgmData> GetPlayableBgmData();

    Task SetBgm(BgmData data);

    BgmData? GetNowBgmData();
}
