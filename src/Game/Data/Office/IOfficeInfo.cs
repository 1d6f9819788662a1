namespace Quillfen.Game.Office.Room;

/// <summary>The office data that the office screens read.</summary>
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

/// <summary>Gets and sets the wallpaper selection.</summary>
public interface IOfficeBackGroundSetter
{
    List<BackGroundData> GetPlayableBgData();

    BackGroundData? GetNowBgData();

    Task SetBg(BackGroundData data);
}

/// <summary>Gets and sets the music selection.</summary>
public interface IOfficeBgmSetter
{
    List<BgmData> GetPlayableBgmData();

    Task SetBgm(BgmData data);

    BgmData? GetNowBgmData();
}
