namespace Quillfen.Game.Office.Room;

/// <summary>Shows in the room what the extensions bought so far have added.</summary>
public sealed class OfficeExtensionSetter : Component, IOfficeRoomSetter
{
    /// <summary>In the order of their products, which are numbered from 1.</summary>
    [Fill] public List<SceneObject> Extensions { get; set; } = [];

    public Task Set(IOfficeInfo info)
    {
        foreach (var (index, extension) in Extensions.Index())
        {
            extension.ActiveSelf = UserOfficeProduct.GetExchangedCount(index + 1) > 0;
        }

        return Task.CompletedTask;
    }
}
