namespace Quillfen.Packing.Places;

/// <summary>The places of the game.</summary>
public static class AllPlaces
{
    public static IReadOnlyList<Scene> Of(Crowd crowd) =>
    [
        Streets.Home(Hour.Day), Streets.Home(Hour.Evening), Streets.Home(Hour.Night), Title.Scene(),
        Rooms.Office() with { Spots = [.. Rooms.Standing.Select(p => new Spot("", p.X, p.Y, p.Metre))] },
        Rooms.Quest(), Rooms.Scout(),
        .. new Stages(crowd).All.Select(s => s with { HasCrowd = true }),
        Map.Ground() with { Spots = [.. Map.Spots.Select(p => new Spot(p.Name, p.X, p.Y))] },
        Rooms.Room(), Outdoors.Street(), Rooms.Cafe(), Rooms.StageDoor(), Outdoors.Rain(),
    ];
}
