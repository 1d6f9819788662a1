
/*
 * Puts the battle scenes together from the drawing methods of the stage classes. Each scene has a
 * name, an Hour for its light, and layers listed from back to front, which hold delegates to paint
 * with. The crowd given to the constructor is shared by the watchers of the scenes and the
 * balconies of the theatre.
 */
namespace Quillfen.Packing.Places;

/// <summary>
/// Battle stages: a place above y 262, people who watch, and a floor for combatants between y 250 and y 760 (<see cref="StageFloor"/>).
/// </summary>
internal sealed class Stages(Crowd crowd)
{
    /// <summary>
    /// The with expression copies Hour.Night, so changes here do not touch the plain night, which
    /// RooftopStage still uses for its sky.
    /// </summary>
    private static readonly Hour Festival = Hour.Night with { Grading = ["#5f6ab0", "#a8a0cc"], Tint = "#dcd8f0" };
    private static readonly Hour WorkshopLight = UnderARoof("day", ["#ffffff", "#ffffff"], "#f0c090", .85f);
    private static readonly Hour TheatreLight = UnderARoof("evening", ["#d8b0a8", "#ffe8d0"], "#f0c090", .9f);
    private static readonly Hour DeadLamps = UnderARoof("evening", ["#70789c", "#a8a8c0"], "#8890b0", .15f);

    /// <summary>
    /// Each read builds new scenes, so keep the result if the same objects are needed twice.
    /// </summary>
    public IEnumerable<Scene> All =>
    [
        Street("battle-street", Hour.Day), Street("battle-evening", Hour.Evening), Street("battle-night", Festival),
        Street("battle-rain", Hour.Rain),
        Harbour(), Harbour("battle-storm", Hour.Rain),
        Workshop(), Shrine(), Rooftop(), Theatre(), OldTheatre(),
    ];

    private Scene Shrine() => new(
        "battle-shrine", Hour.Day,
        new("place", ShrineStage.DrawPlace), Watchers(48, "#e4ecbc"), new("floor", ShrineStage.DrawFloor));

    private Scene Harbour() => Harbour("battle-harbour", Hour.Day);

    private Scene Harbour(string name, Hour hour) => new(
        name, hour,
        new("place", brush => HarbourStage.DrawPlace(brush, hour)), Watchers(44, "#f4ecd4"), new("floor", HarbourStage.DrawFloor));

    private Scene Street(string name, Hour hour) => new(
        name, hour,
        new("place", brush => StreetStage.DrawPlace(brush, hour)), Watchers(40, "#fbe0c0"), new("floor", StreetStage.DrawFloor));

    private Scene Workshop() => new(
        "battle-workshop", WorkshopLight,
        new("place", WorkshopStage.DrawPlace), Watchers(46, "#c88a60", .12f), new("floor", WorkshopStage.DrawFloor));

    /// <summary>
    /// The sky is its own layer so that IsGraded: false leaves it out of the grading while houses
    /// and floor still get it.
    /// </summary>
    private Scene Rooftop() => new(
        "battle-rooftop", Festival,
        new("sky", RooftopStage.DrawSky, IsGraded: false), new("place", RooftopStage.DrawPlace), Watchers(46, "#a8a8d8", .1f),
        new("floor", RooftopStage.DrawFloor));

    /// <summary>
    /// The drapes come last and are marked as in front, since they hang before the floor and
    /// whoever stands on it.
    /// </summary>
    private Scene Theatre() => new(
        "battle-theatre", TheatreLight,
        new("place", brush => TheatreStage.DrawHouse(brush, crowd)), Watchers(42, "#a85448", .2f),
        new("floor", TheatreStage.DrawFloor), new("drapes", TheatreStage.DrawDrapes, IsInFront: true));

    /// <summary>The same house after a hundred years in the dark: empty seats, dead lamps and dust.</summary>
    private static Scene OldTheatre() => new(
        "battle-old-theatre", DeadLamps,
        new("place", brush => TheatreStage.DrawHouse(brush, null)), new("seats", TheatreStage.DrawEmptyStalls),
        new("floor", TheatreStage.DrawFloor), new("drapes", TheatreStage.DrawDustyDrapes, IsInFront: true));

    // No sky is seen, and there are no clouds.
    private static Hour UnderARoof(string name, string[] over, string haze, float lit) =>
        new(name, ["#000000", "#000000"], over, haze, "#ffffff", "#ffffff", lit);

    /// <summary>Two rows of people behind the floor.</summary>
    private Layer Watchers(float gap, string haze, float strength = .16f) => new(Layer.Crowd, brush =>
    {
        // The back row goes first with .2 more haze, and its people stand closer: a gap of 48
        // becomes 38.4 here and 41.3 in front. Both rows reach below y 265, so the floor layer has
        // to follow and cover them.
        brush.Haze(haze, strength + .2f, () => crowd.DrawRow(brush, -50, 700, 284, 108, gap * .8f, 3));
        brush.Haze(haze, strength, () => crowd.DrawRow(brush, -30, 700, 310, 114, gap * .86f, 11));
    });
}
