using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using Quillfen.Packing.Places;
using Quillfen.Packing.Things;
using SkiaSharp;

namespace Quillfen.Packing.Sheets;

/// <summary>Places, banners and effects at a glance, and fights as the game shows them.</summary>
public sealed class PlaceSheets(Sources sources, Kit kit)
{
    private readonly IReadOnlyList<Scene> _places = AllPlaces.Of(new Crowd(kit));

    public bool Has(string name) => _places.Any(scene => scene.Name == name);

    public SKImage Whole(string name) => _places.First(scene => scene.Name == name).Whole();

    public SKImage Places()
    {
        var board = new Board();
        foreach (var place in _places)
        {
            using var whole = place.Whole();
            board.Add(
                Images.Shrink(whole, 256, 454), $"{place.Name}: {string.Join(" ", place.Layers.Select(layer => layer.Name))}");
        }

        return board.Add(Logo.Picture(520), "logo").Draw();
    }

    public SKImage Banners()
    {
        var board = new Board();
        var painter = new BannerPainter(kit, name => _places.First(scene => scene.Name == name).Behind().Whole());
        foreach (var banner in sources.Read<Banner[]>("banners/list.json"))
        {
            board.Add(painter.Draw(banner), banner.Address);
        }

        foreach (var (id, name, draw) in Regions.All)
        {
            board.Add(Regions.Picture(draw), $"{id} {name}");
        }

        foreach (var (id, width, height, draw) in OfficeExtensions.All)
        {
            board.Add(OfficeExtensions.Picture(width, height, draw), $"office extension {id}");
        }

        return board.Draw();
    }

    public SKImage Effects()
    {
        var board = new Board(1960, "#d8a880");
        foreach (var effect in Things.Effects.All)
        {
            using var strip = Things.Effects.Strip(effect.Draw);
            board.Heading($"{effect.Id} {effect.Name} {effect.Ms} ms");
            for (int i = 0; i < Things.Effects.Frames; i++)
            {
                board.Add(
                    strip.Subset(
                        SKRectI.Create(
                            i % 5 * Things.Effects.Size, i / 5 * Things.Effects.Size, Things.Effects.Size - 12,
                            Things.Effects.Size)));
            }
        }

        return board.Heading("confetti").Add(Confetti.Sheet()).Draw();
    }

    // Who stands where on the stage, in its own measure, and what they do at this moment.
    private static readonly (string Id, float U, float V, string Motion, float At)[] Team =
    [
        ("akehashi-rento", 1.2f, 2.3f, "Idle", .2f), ("hisaka-honori", 2, 1.05f, "Idle", .6f),
        ("amagaki-shion", 1.2f, -.15f, "Attack", .46f), ("kumazasa-mokube", 2, -1.4f, "Idle", .4f),
    ];

    private static readonly (string Id, float U, float V, string Motion, float At)[] Opponents =
        [
            ("daikonzaemon", -1.75f, 1.8f, "Idle", .1f), ("baribori", -1, .25f, "Damage", .2f),
            ("dowasure", -1.75f, -1.3f, "Idle", .5f)
        ];

    /// <summary>A fight on every stage, the last ones with a boss.</summary>
    public SKImage Fights()
    {
        var board = new Board();
        foreach (var stage in _places.Where(scene => scene.Name.StartsWith("battle", StringComparison.Ordinal)))
        {
            board.Add(Fight(stage, Opponents), stage.Name);
        }

        foreach (string boss in kit.Ids.Where(id => kit.Recipe(id).Boss))
        {
            board.Add(Fight(_places.First(scene => scene.Name == "battle-theatre"), [(boss, -1.5f, .25f, "Idle", 0)]), boss);
        }

        return board.Draw();
    }

    private SKImage Fight(Scene stage, (string Id, float U, float V, string Motion, float At)[] against) =>
        Images.Draw(Scene.Width, Scene.Height, canvas =>
        {
            foreach (var layer in stage.Layers)
            {
                using (var picture = stage.Draw(layer))
                {
                    canvas.DrawImage(picture, -Scene.Spare, 0, SKSamplingOptions.Default);
                }

                if (layer.Name != "floor")
                {
                    continue;
                }

                using var hour = new SKPaint
                {
                    ColorFilter = SKColorFilter.CreateLighting(SKColor.Parse(stage.Hour.Tint), SKColors.Black)
                };
                canvas.SaveLayer(hour);
                foreach (var p in Team.Concat(against).OrderByDescending(p => p.V))
                {
                    Play(canvas, p.Id, p.Motion, p.At, new(320 + p.U * 101.4f, 568 - p.V * 101.4f));
                }

                canvas.Restore();
            }
        });

    // Opponents stand on the left and look to the right.
    private void Play(SKCanvas canvas, string id, string motion, float moment, SKPoint feet)
    {
        const float zoom = 0.1f;
        var recipe = kit.Recipe(id);
        var (atlas, sheet) = ModelPacker.Pack(kit, recipe);
        float way = PuppetTrack.Of(sheet.Motions[motion], "x")?.Value(moment) ?? 0;
        canvas.Save();
        canvas.Translate(feet.X, feet.Y);
        canvas.Scale(recipe.Opponent != "" ? -zoom : zoom, zoom);
        using var shadow = new SKPaint
        {
            IsAntialias = true,
            Color = new SKColor(90, 40, 56, 76),
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 27),
        };
        canvas.DrawOval(way * sheet.Size, 0, recipe.Boss ? 1240 : 400, recipe.Boss ? 140 : 100, shadow);
        new Puppet(atlas, sheet).Draw(canvas, motion, moment);
        canvas.Restore();
    }
}
