namespace Quillfen.Game.Office.Room;

/// <summary>Plays the room's music, unless another window covers the room.</summary>
public sealed class OfficeBgmSetter : Component, IOfficeRoomSetter
{
    public Task Set(IOfficeInfo info)
    {
        if (IsActive && info.GetNowBgmAddress() is { } address)
        {
            Audio.PlayBGM(address);
        }

        return Task.CompletedTask;
    }
}
