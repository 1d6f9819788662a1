namespace Quillfen.Game.Event;

/// <summary>Where the gacha, mission and store buttons of a portal stand, with and without a gacha.</summary>
public sealed class EventPortalSubButtonLayout : Component
{
    public enum SubButtonType
    {
        None = 0,
        Gacha = 1,
        Mission = 2,
        Shop = 3,
    }

    [Fill] public List<EventPortalSubButtonLayoutEntity> PosDict { get; set; } = [];
    [Fill] public List<EventPortalSubButtonLayoutEntity> NotGachaPosDict { get; set; } = [];

    /// <summary>Null for a button that the layout does not place.</summary>
    public Vector2? GetPos(SubButtonType buttonType, bool existGacha) =>
        (existGacha ? PosDict : NotGachaPosDict).Find(entity => entity.SubButtonType == buttonType)?.Place.Position;
}
