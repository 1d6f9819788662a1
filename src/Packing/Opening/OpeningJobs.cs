/*
 * Makes one job for each hero of the title; when run, it draws the figure and stores it as a
 * picture in the "builtin" bundle.
 */
using Quillfen.Packing.Characters;
using Quillfen.Packing.Jobs;

namespace Quillfen.Packing.Opening;

/// <summary>The heroes on the title's stage. They ship with the program, for the title opens before anything is fetched.</summary>
internal sealed class OpeningJobs(Sources sources, CodeDigest code)
{
    private const string Look = "happy";

    private static readonly string[] Cast = ["hisaka-honori", "amagaki-shion", "honami-toto"];

    public IEnumerable<Job> All()
    {
        var kit = new Kit(sources);
        // A change in these folders makes the heroes anew. Drawing code from a folder not named
        // here would leave the cached pictures in use.
        string digest = code.Of("Packing/Drawing", "Packing/Characters", "Packing/Opening", "Engine/Skeletons");
        return Cast.Select(id => new Job($"opening-{id}", "builtin", bench => MakeHero(bench, id))
        {
            Inputs = kit.FilesOf(id),
            Code = digest,
            Cost = 4,
        });
    }

    private void MakeHero(Workbench bench, string id)
    {
        var kit = new Kit(sources);
        // AddPicture encodes and writes at once, so the figure can be disposed on return.
        using var figure = new StandingFigure(kit, kit.Recipe(id)).Draw(Look);
        bench.AddPicture("title_" + CharacterJobs.ResourceName(id), figure);
    }
}
