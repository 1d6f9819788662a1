namespace Quillfen.Game.Office.Room;

/// <summary>Puts up the wallpaper. One that the player no longer holds leaves the picture as it is.</summary>
public sealed class OfficeBackGroundSetter : Component, IOfficeRoomSetter
{
    [Fill] public Image BackGround { get; set; } = null!;

    public Task Set(IOfficeInfo info) =>
        info.GetNowBackGroundAddress() is { } address ? UniUtility.SetFigure(BackGround, address, this) : Task.CompletedTask;
}
