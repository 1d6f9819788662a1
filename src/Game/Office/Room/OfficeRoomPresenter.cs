namespace Quillfen.Game.Office.Room;

/// <summary>Draws one aspect of the room.</summary>
public interface IOfficeRoomSetter
{
    Task Set(IOfficeInfo info);
}

/// <summary>Draws the room from the player's office.</summary>
public sealed class OfficeRoomPresenter : Component
{
    [Fill] public List<IOfficeRoomSetter> OfficeRoomSetters { get; set; } = [];

    public Task InitializationAsync() => Task.WhenAll(OfficeRoomSetters.Select(setter => setter.Set(UserOffice.Instance)));
}
