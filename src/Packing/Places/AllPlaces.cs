/*
 * Gathers the scenes into one list, built anew on each call. The office gets nameless spots taken
 * from its standing places, and the scenes of the stages are marked as having a crowd.
 */
namespace Quillfen.Packing.Places;

/// <summary>The places of the game.</summary>
internal static class AllPlaces
{
    public static IReadOnlyList<Scene> Of(Crowd crowd) =>
    [
        HomeStreet.Scene(Hour.Day), HomeStreet.Scene(Hour.Evening), HomeStreet.Scene(Hour.Night), Title.Scene(),
        Office.Scene() with { Spots = [.. Office.Standing.Select(place => new Spot("", place.X, place.Y, place.Metre))] },
        StoryRooms.OfficeCafe(), Lobbies.Quest(), Lobbies.Gacha(),
        .. new Stages(crowd).All.Select(scene => scene with { HasCrowd = true }),
        Map.Scene(),
        StoryRooms.Room(), StoryStreets.Sunny(), StoryRooms.Cafe(), StoryRooms.StageDoor(), StoryStreets.Rainy(),
    ];
}
