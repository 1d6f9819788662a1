using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Jobs;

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

        /// <summary>The face of the player's own character, which has a figure for each body.</summary>
        public int[] Player { get; set; } = [0, 0];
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

    private readonly TableSet _tables;
    private readonly IReadOnlyList<CharacterRecipe> _characters;
    private readonly PositionsRecipe _places;

    public Positions(TableSet tables, TableSources sources, References references, IReadOnlyList<CharacterRecipe> characters)
    {
        (_tables, _characters, _places) = (tables, characters, sources.Whole<PositionsRecipe>("tables/positions.json"));
        foreach (var who in _places.Json.SelectTokens("$..asides").OfType<JObject>().SelectMany(list => list.Properties()))
        {
            references.Number("stock", who.Name, who);
        }
    }

    /// <param name="made">What has been drawn: the figures tell where their faces are.</param>
    public void AddAll(IReadOnlyList<Made> made)
    {
        var faces = FigureSheet.ReadFaces(made);
        foreach (var character in _characters)
        {
            foreach (var place in _places.Screens.Values)
            {
                foreach (var (visualType, skinId, spot) in FindSpots(character, place, faces))
                {
                    Add(character, place.Screen, visualType, skinId, spot);
                }
            }
        }
    }

    /// <summary>Without a spot, a look stands like the first one.</summary>
    private IEnumerable<(VisualType VisualType, int SkinId, Spot? Spot)> FindSpots(
        CharacterRecipe character, ScreenRecipe place, Dictionary<string, int[]> faces)
    {
        var x = place.X + place.Asides.GetValueOrDefault(character.Id);
        yield return (VisualType.None, 0, new Spot(x, place.Y, place.Scale));
        yield return (VisualType.Stand, 0, FindStanding(character.Build, place, x, FindFace(VisualType.Stand, 0)));
        if (character is not HeroRecipe)
        {
            yield break;
        }

        yield return (VisualType.Still, 0, ByFace(x, FindFace(VisualType.Still, 0), place.Great));

        // In town nobody holds a tool that would have to stand aside.
        foreach (var skinId in character.Dyes.Select(dye => HeroTables.TownSkin + dye.Number).Prepend(HeroTables.TownSkin))
        {
            yield return (VisualType.Stand, skinId, ByFace(place.X, FindFace(VisualType.Stand, skinId), place.Town ?? place.Face));
            yield return (VisualType.Still, skinId, ByFace(place.X, FindFace(VisualType.Still, skinId), place.Great));
        }

        int[]? FindFace(VisualType visualType, int skinId) => character.Stock == PlayerCharacter.CharacterId
            ? _places.Player
            : faces.GetValueOrDefault(
                ResourceAddressBuilder.GetFigureFilename(character.Resource, character.Card, visualType, null, skinId));
    }

    private void Add(CharacterRecipe character, int screen, VisualType visualType, int skinId, Spot? spot)
    {
        if (spot is not null)
        {
            _tables.AddTo("CardPositionMaster", character.Stock, new JObject
            {
                ["cardType"] = (int)character.Card,
                ["skinId"] = skinId,
                ["visualType"] = (int)visualType,
                ["displayType"] = screen,
                ["xPosition"] = spot.X,
                ["yPosition"] = spot.Y,
                ["scale"] = spot.Scale,
            }, character.At);
        }
    }

    /// <returns>Null for those who stand like the screen's others.</returns>
    private Spot? FindStanding(string build, ScreenRecipe place, float x, int[]? face) =>
        ByFace(x, face, build == "companion" ? place.Face?.Companion : place.Face)
        ?? (_places.Small.GetValueOrDefault(build) is { } nearer
            ? new Spot(x, place.Y + (place.Scale * nearer.Y), place.Scale * nearer.Scale)
            : null);

    private static Spot? ByFace(float x, int[]? face, AimRecipe? aim) => face is [var right, var down] && aim is not null
        ? new Spot(x - (aim.Scale * (right - (FigureWidth / 2))), aim.Y - (aim.Scale * ((FigureHeight / 2) - down)), aim.Scale)
        : null;

    private sealed record Spot(float X, float Y, float Scale);
}
