/*
 * Draws boards of battle effects, items, skills and marks, and one drawing in several sizes. The
 * folder name steers the work: it locates the list and the SVG files, and the private Draw chooses
 * the renderer by it. DrawAll walks a folder's list, while DrawThing starts from a name and
 * searches the folders.
 */
using Quillfen.Packing.Drawing;
using Quillfen.Packing.Things;
using SkiaSharp;

namespace Quillfen.Packing.Sheets;

/// <summary>Battle effects, and items, skills and marks, each also in the size in which it has to be recognised.</summary>
internal sealed class ThingSheets(Sources sources)
{
    /// <summary>
    /// Searched in this order, so a name found in two folders counts as the first.
    /// </summary>
    private static readonly string[] Folders = ["things", "skills", "marks"];

    public SKImage DrawItems() => DrawAll("things", 48, "#f6ead7");
    public SKImage DrawSkills() => DrawAll("skills", 48, "#f6ead7");
    public SKImage DrawMarks() => DrawAll("marks", 32, "#e8c6a0");

    public static SKImage DrawEffects()
    {
        var board = new ContactSheet(1960, "#d8a880");
        foreach (var effect in BattleEffects.All)
        {
            const int size = BattleEffects.Size, columns = BattleEffects.Columns;
            using var strip = BattleEffects.DrawStrip(effect.Draw);
            board.AddHeading($"{effect.Id} {effect.Name} {effect.Milliseconds} ms");
            for (int frame = 0; frame < BattleEffects.Frames; frame++)
            {
                // Frames lie row by row in the strip: with 4 columns, frame 5 would be in column 1
                // of row 1. The division must come before the multiplication, as it drops the
                // remainder. Each cut leaves out the last 12 pixels of the width.
                board.Add(strip.Subset(SKRectI.Create(frame % columns * size, frame / columns * size, size - 12, size)));
            }
        }

        return board.AddHeading("confetti").Add(Confetti.DrawSheet()).Draw();
    }

    /// <summary>One drawing in several sizes, if there is any of that name.</summary>
    public SKImage? DrawThing(string name)
    {
        // Looks for the SVG file and not for a list entry, so a drawing that isn't listed yet can
        // be tried too.
        string? folder = Folders.FirstOrDefault(folder => File.Exists(sources.In(folder, name + ".svg")));
        if (folder == null)
        {
            return null;
        }

        var board = new ContactSheet(560);
        foreach (int size in (int[])[256, 128, 64, 32])
        {
            board.Add(Draw(folder, Find(folder, name), size), $"{size} px");
        }

        return board.Draw();
    }

    private SKImage DrawAll(string folder, int small, string ground)
    {
        var board = new ContactSheet(1920, ground);
        foreach (var entry in sources.Read<DrawingEntry[]>(folder + "/list.json"))
        {
            board.Add(Images.Draw(136 + small, 128, canvas =>
            {
                using SKImage large = Draw(folder, entry, 128), tiny = Draw(folder, entry, small);
                // The large one ends at 128 and the small one starts at 134, which leaves a gap of
                // 6. With a small size of 48 it ends at 182 of 184 pixels.
                canvas.DrawImage(large, 0, 0, SKSamplingOptions.Default);
                canvas.DrawImage(tiny, 134, 0, SKSamplingOptions.Default);
            }), $"{entry.Id} {entry.Name}");
        }

        return board.Draw();
    }

    /// <summary>
    /// Without a list entry the name stands in for Id and Name, and the other properties keep their
    /// defaults.
    /// </summary>
    private DrawingEntry Find(string folder, string name) =>
        sources.Read<DrawingEntry[]>(folder + "/list.json").FirstOrDefault(entry => entry.Id == name) ?? new() { Id = name, Name = name };

    private SKImage Draw(string folder, DrawingEntry entry, int size)
    {
        string file = sources.In(folder, entry.Id + ".svg");
        // The first two renderers take a size in pixels, the last a factor: 128 gives 4 and 32
        // gives 1. A folder not named here is drawn like marks.
        return folder switch
        {
            "things" => SvgPictures.Draw(file, size),
            "skills" => SkillPictures.Draw(file, entry.Ground, entry.Kind, size),
            _ => SvgPictures.DrawPlain(file, size / 32f),
        };
    }
}
