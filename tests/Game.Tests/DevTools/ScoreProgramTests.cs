using System.Diagnostics;
using Xunit;

namespace Quillfen.Tests.DevTools;

/// <summary>The program behind ./score in a process of its own: unlike in other tests, no game runs beside its battles.</summary>
public sealed class ScoreProgramTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("starvale-score-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public async Task ASeriesNeedsNoRunningGame()
    {
        File.Create(Path.Combine(_folder, "Starvale.slnx")).Dispose(); // Makes the folder a project.
        Directory.CreateSymbolicLink(Path.Combine(_folder, "content"), SampleGame.Folder);
        var program = Path.Combine(AppContext.BaseDirectory, "Quillfen.DevTools");
        using var score = Process.Start(new ProcessStartInfo(program, "105006 --battles 20 --random-team --sidekicks --equipment")
        {
            WorkingDirectory = _folder,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["STARVALE_CHAT_URL"] = "" },
        })!;

        var errors = await score.StandardError.ReadToEndAsync();
        await score.WaitForExitAsync();

        Assert.Equal(("", 0), (errors, score.ExitCode));
        Assert.Equal(7, Directory.GetFiles(Path.Combine(_folder, "Score")).Length);
    }
}
