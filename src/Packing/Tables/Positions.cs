using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;

namespace Quillfen.Packing.Tables;

/// <summary>Where a figure stands on every screen that shows one.</summary>
public sealed class Positions
{
    private const float FigureWidth = 640, FigureHeight = 960;

    private sealed class PositionsRecipe : Recipe
    {
        public Dictionary<string, ScreenRecipe> Screens { get; set; } = [];

        /// <summary>How much higher and nearer small builds come.</summary>
        public Dictionary<string, AimRecipe> Small { get; set; } = [];
        public Dictionary<string, FaceRecipe> Faces { get; set; } = [];
    }

    private sealed class ScreenRecipe
    {
        /// <summary>The game's number for it.</summary>
        public int Screen { get; set; }
        public float X { get; set; }
        public float Y { get; set; }
        public float Scale { get; set; } = 1;

        /// <summary>By character, how far it stands aside.</summary>
        public Dictionary<string, float> Asides { get; set; } = [];

        /// <summary>The height to which faces come.</summary>
        public AimRecipe? Face { get; set; }

        /// <summary>The same in town clothes, where it differs.</summary>
        public AimRecipe? Town { get; set; }

        /// <summary>The same in great pictures.</summary>
        public AimRecipe? Great { get; set; }
    }

    private sealed class AimRecipe
    {
        public float Y { get; set; }
        public float Scale { get; set; } = 1;

        /// <summary>The same for sidekicks, which otherwise stand as on a screen without a "face".</summary>
        public AimRecipe? Companion { get; set; }
    }

    /// <summary>The middle of the face in each picture, from the upper left corner.</summary>
    private sealed class FaceRecipe
    {
        public float[]? Standing { get; set; }
        public float[]? Town { get; set; }
        public float[]? Great { get; set; }
        public float[]? GreatTown { get; set; }
    }

    private readonly TableSet _tables;
    private readonly PositionsRecipe _places;
    private readonly Problems _problems;

    public Positions(TableSet tables, TableSources sources, References references, Problems problems)
    {
        (_tables, _places, _problems) = (tables, sources.Whole<PositionsRecipe>("tables/positions.json"), problems);
        foreach (var who in _places.Json.SelectTokens("$..['asides','faces']").OfType<JObject>().SelectMany(list => list.Properties()))
        {
            references.Number("stock", who.Name, who);
        }
    }

    public void Add(CharacterRecipe character)
    {
        var faces = _places.Faces.GetValueOrDefault(character.Id) ?? new FaceRecipe();
        if (!IsWhole(faces, character))
        {
            var places = character is SidekickRecipe ? "\"standing\"" : "\"standing\", \"town\", \"great\" and \"greatTown\"";
            _problems.Add(_places.Json["faces"]?[character.Id] ?? _places.PlaceOf("faces"),
                $"{character.Id} needs {places} here, or screens cut the head");
        }

        foreach (var place in _places.Screens.Values)
        {
            var x = place.X + place.Asides.GetValueOrDefault(character.Id);
            Add(VisualType.None, 0, new Spot(x, place.Y, place.Scale));
            Add(VisualType.Stand, 0, FindStanding(character.Build, place, x, faces.Standing));
            Add(VisualType.Still, 0, ByFace(x, faces.Great, place.Great));

            // In town nobody holds a tool that would have to stand aside.
            foreach (var dye in character.Dyes.Select(dye => dye.Number).Prepend(0))
            {
                Add(VisualType.Stand, HeroTables.TownSkin + dye, ByFace(place.X, faces.Town, place.Town ?? place.Face));
                Add(VisualType.Still, HeroTables.TownSkin + dye, ByFace(place.X, faces.GreatTown, place.Great));
            }

            void Add(VisualType visualType, int skinId, Spot? spot)
            {
                if (spot is not null)
                {
                    _tables.AddTo("CardPositionMaster", character.Stock, new JObject
                    {
                        ["cardType"] = (int)character.Card,
                        ["skinId"] = skinId,
                        ["visualType"] = (int)visualType,
                        ["displayType"] = place.Screen,
                        ["xPosition"] = spot.X,
                        ["yPosition"] = spot.Y,
                        ["scale"] = spot.Scale,
                    }, character.At);
                }
            }
        }
    }

    /// <summary>A hero is also seen in town clothes and in great pictures.</summary>
    private static bool IsWhole(FaceRecipe faces, CharacterRecipe character) => faces.Standing is [_, _]
        && (character is SidekickRecipe || faces is { Town: [_, _], Great: [_, _], GreatTown: [_, _] });

    /// <returns>Null for those who stand like the screen's others.</returns>
    private Spot? FindStanding(string build, ScreenRecipe place, float x, float[]? face) =>
        ByFace(x, face, build == "companion" ? place.Face?.Companion : place.Face)
        ?? (_places.Small.GetValueOrDefault(build) is { } nearer
            ? new Spot(x, place.Y + (place.Scale * nearer.Y), place.Scale * nearer.Scale)
            : null);

    private static Spot? ByFace(float x, float[]? face, AimRecipe? aim) => face is [var right, var down] && aim is not null
        ? new Spot(x - (aim.Scale * (right - (FigureWidth / 2))), aim.Y - (aim.Scale * ((FigureHeight / 2) - down)), aim.Scale)
        : null;

    private sealed record Spot(float X, float Y, float Scale);
}
