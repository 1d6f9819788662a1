using Quillfen.Packing.Drawing;
using static Quillfen.Packing.Places.Interior;

namespace Quillfen.Packing.Places;

/// <summary>Calm grounds for stories, all seen from the same distance.</summary>
internal static class StoryRooms
{
    /// <summary>The back wall stands this many metres away.</summary>
    public const float Back = 4.4f;

    /// <summary>Where the back wall meets the floor.</summary>
    public static readonly float FloorEdge = Level.OnGround(0, Back).Y;

    private static readonly Hour CafeEvening =
        new("evening", ["#7fb0c8", "#f0c0a0", "#ffe0b0"], ["#f2d2c0", "#fff0dc"], "#f5c89c", "#ffe0c8", "#d8a0a0", .5f);

    private static readonly Hour Dusk =
        new("evening", ["#6a6aa8", "#c88a98"], ["#a898b8", "#d8b8a8"], "#d8a8a0", "#ffd8c0", "#b88a98", .95f) { Tint = "#fff0e6" };

    public static Scene Room() =>
        new("story-room", Hour.Day, new("room", LivingRoom.Draw), new("near", LivingRoom.DrawForeground, IsInFront: true));

    public static Scene Cafe() => Cafe("story-cafe", Level);

    /// <summary>The café as the office's wallpaper: moved up, so that the floor begins where the office's does.</summary>
    public static Scene OfficeCafe() => Cafe("office-cafe", Level with { Y = Level.Y - 220 });

    private static Scene Cafe(string name, Camera camera) =>
        new(name, CafeEvening, new("room", brush => CafeRoom.Draw(brush, camera)), new("near", CafeRoom.DrawLamps, IsInFront: true));

    public static Scene StageDoor() =>
        new("story-stage-door", Dusk, new("alley", StageDoorAlley.Draw), new("near", StageDoorAlley.DrawForeground, IsInFront: true));

    /// <summary>Draws in centimetres on the back wall; the origin is the middle of its foot.</summary>
    public static void OnBackWall(Brush brush, Action draw) => brush.At(320, FloorEdge, Level.FocalLength / Back / 100, () =>
    {
        brush.Ink = 1.1f;
        draw();
    });
}
