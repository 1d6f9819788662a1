namespace Quillfen.Packing.Places;

/// <summary>The places of the game.</summary>
public static class AllPlaces
{
    public static IReadOnlyList<Scene> Of(Crowd crowd) =>
    [
        Streets.Home(Hour.Day), Streets.Home(Hour.Evening), Streets.Home(Hour.Night), Title.Scene(),
        Office.Scene() with { Spots = [.. Office.Standing.Select(p => new Spot("", p.X, p.Y, p.Metre))] },
        StoryRooms.OfficeCafe(), Lobbies.Quest(), Lobbies.Gacha(),
        .. new Stages(crowd).All.Select(scene => scene with { HasCrowd = true }),
        Map.Ground() with { Spots = [.. Map.Spots.Select(p => new Spot(p.Name, p.X, p.Y))] },
        StoryRooms.Room(), Outdoors.Street(), StoryRooms.Cafe(), StoryRooms.StageDoor(), Outdoors.Rain(),
    ];
}
