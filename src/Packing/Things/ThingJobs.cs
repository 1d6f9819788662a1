/*
 * Lists the jobs that pack items, skills, marks, rewards, interface pictures, battle effects and
 * confetti. All collects them at once: lists and file names are read while it runs, but pictures
 * are drawn only when a job's callback gets a Workbench. The callbacks draw with the helpers of
 * this namespace and hand the results over under an address. Inputs names the files behind a job
 * and Code a digest of the program folders behind it, so both must grow with whatever a callback
 * newly uses.
 */
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using Quillfen.Packing.Jobs;
using SkiaSharp;

namespace Quillfen.Packing.Things;

/// <summary>Items, skills, status marks, rosettes, and the pictures of the interface.</summary>
internal sealed class ThingJobs(Sources sources, CodeDigest code)
{
    private const int Size = 128;
    private const float MarkScale = 2, InterfaceScale = 2;

    /// <summary>
    /// Covers the shared drawing code and this folder; a job that leans on other code has to add
    /// it, as Tools does.
    /// </summary>
    private string Digest => code.Of("Packing/Drawing", "Packing/Things");

    public IEnumerable<Job> All() =>
        [.. Items(), .. Skills(), Tools(), Marks(), Rewards(), Interface(), .. EffectStrips(), ConfettiPieces()];

    /// <summary>Ids are written with "-", addresses with "_".</summary>
    private static string Address(string kind, string id) => kind + "_" + id.Replace('-', '_');

    private IEnumerable<Job> Items() => Each("things", (bench, entry, file) =>
    {
        using var picture = SvgPictures.Draw(file, Size);
        string address = Address("item", entry.Id);
        bench.AddSprite(address, picture, "items.webp");
        // The forms of a tool are shown as items and as signs.
        if (entry.Id.StartsWith("stance-", StringComparison.Ordinal))
        {
            bench.AddAlias(Address("ui_icon", entry.Id), address);
        }
    });

    private IEnumerable<Job> Skills() => Each("skills", (bench, entry, file) =>
    {
        using var picture = SkillPictures.Draw(file, entry.Ground, entry.Kind, Size);
        bench.AddSprite(Address("skill", entry.Id), picture, "skills.webp");
    });

    private IEnumerable<Job> Each(string folder, Action<Workbench, DrawingEntry, string> make)
    {
        // A dozen at a time: small enough to share the work, and few enough to look them up quickly.
        var entries = sources.Read<DrawingEntry[]>(folder + "/list.json");
        // Groups follow the order of the list: 30 skills give skills-1 and skills-2 with 12 each
        // and skills-3 with 6. An entry put in at the front can push later ones into other groups.
        foreach (var (i, group) in entries.Chunk(12).Index())
        {
            yield return new($"{folder}-{i + 1}", folder, bench =>
            {
                foreach (var entry in group)
                {
                    make(bench, entry, File(folder, entry));
                }
            })
            {
                // The list itself is no input; the text of the group's own entries goes into Code
                // instead, so other groups' entries do not count here.
                Inputs = group.Select(entry => File(folder, entry)),
                Code = Digest + string.Concat(group.Select(entry => entry.ToString())),
                Cost = 10,
            };
        }
    }

    private string File(string folder, DrawingEntry entry) => sources.In(folder, entry.Id + ".svg");

    /// <summary>The plain blow of every hero, named after the hero: the tool that is carried.</summary>
    private Job Tools()
    {
        var kit = new Kit(sources);
        // DrawTool takes the first thing held and would throw on none, hence the test for Hold.
        string[] heroes = [.. kit.Ids.Where(id => kit.Recipe(id) is { IsHero: true, Hold.Count: > 0 })];
        return new("tools", "skills", bench =>
        {
            var own = new Kit(sources);
            foreach (string id in heroes)
            {
                using var picture = SkillPictures.DrawTool(own, own.Recipe(id), Size);
                bench.AddSprite("skill_" + CharacterJobs.ResourceName(id), picture, "skills.webp");
            }
        })
        {
            Inputs = heroes.SelectMany(kit.FilesOf).Distinct(),
            Code = Digest + code.Of("Packing/Characters"),
            Cost = 20,
        };
    }

    private Job Marks()
    {
        // The list is read while planning; the pattern *.* below takes in list.json too, so here
        // it counts as an input.
        var entries = sources.Read<DrawingEntry[]>("marks/list.json");
        return new("marks", "things", bench =>
        {
            foreach (var entry in entries)
            {
                using var picture = SvgPictures.DrawPlain(File("marks", entry), MarkScale);
                bench.AddSprite(Address("status", entry.Id), picture, "marks.png", MarkScale);
            }
        })
        { Inputs = sources.Files("marks", "*.*"), Code = Digest };
    }

    /// <summary>
    /// The job names no Inputs: rosettes are drawn from code, which Digest covers.
    /// </summary>
    private Job Rewards() => new("scores", "things", bench =>
    {
        foreach (var rosette in Rosette.All)
        {
            using var picture = rosette.Draw();
            bench.AddSprite("ui_symbol_" + rosette.Id, picture, "items.webp");
        }

        foreach (var state in Enum.GetValues<GoalState>())
        {
            using var picture = GoalBulb.Draw(state);
            // D writes the number of the state, not its name, so renumbering GoalState renames the
            // sprites.
            bench.AddSprite($"ui_symbol_bulb_{state:D}", picture, "items.webp", 2);
        }
    })
    { Code = Digest };

    /// <summary>Signs, frames and badges, named by their files.</summary>
    private Job Interface()
    {
        // Gathered once, so that the callback draws the very files that Inputs names.
        string[] files = [.. sources.Files("interface", "*.svg")];
        return new("interface", "builtin", bench =>
        {
            foreach (string file in files)
            {
                using var picture = SvgPictures.DrawPlain(file, InterfaceScale);
                // The border is measured in pixels of the enlarged picture, so it needs the same
                // scale: a width of 6 becomes 12. Files without data-border give null.
                bench.AddSprite(
                    Path.GetFileNameWithoutExtension(file), picture, "interface.png", InterfaceScale,
                    SvgPictures.Border(file, InterfaceScale));
            }
        })
        { Inputs = files, Code = Digest, Cost = 10 };
    }

    private IEnumerable<Job> EffectStrips() => BattleEffects.All.Select(effect => new Job($"effect-{effect.Id}", "effects", bench =>
    {
        string address = Address("effect", effect.Id);
        using var frames = BattleEffects.DrawStrip(effect.Draw);
        // Written first because the JSON below needs the name that Write returns.
        string picture = bench.Write(address + ".webp", Images.Encode(frames, ".webp"));
        bench.AddJson(address, "sequence", new
        {
            picture,
            size = new[] { BattleEffects.Size, BattleEffects.Size },
            columns = BattleEffects.Columns,
            frames = BattleEffects.Frames,
            milliseconds = effect.Milliseconds,
        });
    })
    { Code = Digest, Cost = 10 });

    /// <summary>Named confetti_PIECE_TURN.</summary>
    private Job ConfettiPieces() => new("confetti", "effects", bench =>
    {
        using var sheet = Confetti.DrawSheet();
        for (int piece = 0; piece < Confetti.Pieces; piece++)
        {
            for (int turn = 0; turn < Confetti.Turns; turn++)
            {
                // Pieces are columns and turns are rows: piece 2, turn 1 starts two sizes from the
                // left and one from the top.
                using var picture = sheet.Subset(
                    SKRectI.Create(piece * Confetti.Size, turn * Confetti.Size, Confetti.Size, Confetti.Size));
                bench.AddSprite($"confetti_{piece}_{turn}", picture, "confetti.png");
            }
        }
    })
    { Code = Digest };
}
