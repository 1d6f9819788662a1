using Quillfen.Packing.Drawing;
using Quillfen.Packing.Things;
using SkiaSharp;

namespace Quillfen.Packing.Sheets;

/// <summary>Items, skills and marks at a glance, each also in the size in which it has to be recognised.</summary>
public sealed class ThingSheets(Sources sources)
{
    private static readonly string[] Folders = ["things", "skills", "marks"];

    public SKImage Items() => Sheet("things", 48, "#f6ead7");
    public SKImage Skills() => Sheet("skills", 48, "#f6ead7");
    public SKImage Marks() => Sheet("marks", 32, "#e8c6a0");

    /// <summary>One drawing in several sizes, if there is any of that name.</summary>
    public SKImage? Glance(string name)
    {
        string? folder = Folders.FirstOrDefault(folder => File.Exists(sources.In(folder, name + ".svg")));
        if (folder == null)
        {
            return null;
        }

        var board = new Board(560);
        foreach (int size in (int[])[256, 128, 64, 32])
        {
            board.Add(Paint(folder, Find(folder, name), size), $"{size} px");
        }

        return board.Draw();
    }

    private SKImage Sheet(string folder, int small, string ground)
    {
        var board = new Board(1920, ground);
        foreach (var entry in sources.Read<Entry[]>(folder + "/list.json"))
        {
            board.Add(Images.Draw(136 + small, 128, canvas =>
            {
                using SKImage large = Paint(folder, entry, 128), tiny = Paint(folder, entry, small);
                canvas.DrawImage(large, 0, 0, SKSamplingOptions.Default);
                canvas.DrawImage(tiny, 134, 0, SKSamplingOptions.Default);
            }), $"{entry.Id} {entry.Name}");
        }

        return board.Draw();
    }

    private Entry Find(string folder, string name) =>
        sources.Read<Entry[]>(folder + "/list.json").FirstOrDefault(entry => entry.Id == name) ?? new() { Id = name, Name = name };

    private SKImage Paint(string folder, Entry entry, int size)
    {
        string file = sources.In(folder, entry.Id + ".svg");
        return folder switch
        {
            "things" => Emblems.Paint(file, size),
            "skills" => Grounds.Paint(file, entry.Ground, entry.Kind, size),
            _ => Emblems.Plain(file, size / 32f),
        };
    }
}
