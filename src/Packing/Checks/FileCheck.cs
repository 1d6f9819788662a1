using Quillfen.Packing.Bundles;

namespace Quillfen.Packing.Checks;

/// <summary>Reads every file of which no table is made as whoever needs it does, and names what is wrong in it.</summary>
internal static class FileCheck
{
    public static IReadOnlyList<string> Find(Sources sources)
    {
        var problems = new Problems();
        Run(sources, problems);
        return problems.Lines;
    }

    public static void Run(Sources sources, Problems problems)
    {
        problems.Collect(() => Versions.Read(sources));
        problems.Collect(new RecipeCheck(sources, problems).Run);
        problems.Collect(new DrawingCheck(sources, problems).Run);
        new PlayedCheck(sources, problems).Run();
    }
}
