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
    }

    private sealed class AimRecipe
    {
        public float Y { get; set; }
        public float Scale { get; set; } = 1;

        /// <summary>The same for sidekicks, where it differs.</summary>
        public AimRecipe? Companion { get; set; }
    }

    /// <summary>The middle of the face in each picture, from the upper left corner.</summary>
    private sealed class FaceRecipe
    {
        public float[]? Standing { get; set; }
        public float[]? Town { get; set; }
        public float[]? Great { get; set; }
    }

    private readonly TableSet _tables;
    private readonly PositionsRecipe _places;

    public Positions(TableSet tables, TableSources sources, References references)
    {
        (_tables, _places) = (tables, sources.Whole<PositionsRecipe>("tables/positions.json"));
        foreach (var who in _places.Json.SelectTokens("$..['asides','faces']").OfType<JObject>().SelectMany(list => list.Properties()))
        {
            references.Number("stock", who.Name, who);
        }
    }

    public void Add(CharacterRecipe character)
    {
        foreach (var place in _places.Screens.Values)
        {
            var x = place.X + place.Asides.GetValueOrDefault(character.Id);
            Add(VisualType.None, 0, x, place.Y, place.Scale);
            if (place.Face is { } aim && _places.Faces.GetValueOrDefault(character.Id) is { } faces)
            {
                aim = character.Build == "companion" ? aim.Companion ?? aim : aim;
                AddByFace(VisualType.Stand, 0, faces.Standing, aim.Scale);
                AddByFace(VisualType.Still, 0, faces.Great, place.Scale);
                foreach (var dye in character.Dyes.Select(dye => dye.Number).Prepend(0))
                {
                    AddByFace(VisualType.Stand, HeroTables.TownSkin + dye, faces.Town, aim.Scale);
                }
            }
            else if (_places.Small.GetValueOrDefault(character.Build) is { } nearer)
            {
                Add(VisualType.Stand, 0, x, place.Y + (place.Scale * nearer.Y), place.Scale * nearer.Scale);
            }

            void AddByFace(VisualType visualType, int skinId, float[]? face, float scale)
            {
                if (face is [var right, var down])
                {
                    Add(visualType, skinId, place.X - (scale * (right - (FigureWidth / 2))),
                        aim.Y - (scale * ((FigureHeight / 2) - down)), scale);
                }
            }

            void Add(VisualType visualType, int skinId, float x, float y, float scale) =>
                _tables.AddTo("CardPositionMaster", character.Stock, new JObject
                {
                    ["cardType"] = (int)character.Card,
                    ["skinId"] = skinId,
                    ["visualType"] = (int)visualType,
                    ["displayType"] = place.Screen,
                    ["xPosition"] = x,
                    ["yPosition"] = y,
                    ["scale"] = scale,
                }, character.At);
        }
    }
}
