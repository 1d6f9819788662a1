using Quillfen.Game.Startup;
using Xunit;

namespace Quillfen.Tests;

// Whether the game still knows what the server does.
public abstract partial class RandomFingerTest
{
    /// <summary>The game asks for all records, as after a lost answer. What they change was out of date.</summary>
    private void CompareWithServer()
    {
        WaitForCalm();
        if (!IsAsked && !IsShown<TitlePresenter>())
        {
            Server.RefuseAllFor(TimeSpan.Zero);
            Compare(() =>
            {
                MissedRecords.NoteLostAnswer();
                return StatusAPIConnector.Sync();
            });
        }
    }

    /// <summary>A login replaces every table, so it also shows records that the server has no longer.</summary>
    private void CompareWithLogin() => Compare(() => UserAPIConnector.LoginUser(checkNewData: false));

    private void Compare(Func<Task> load)
    {
        // After a lost answer this brings what was missed.
        Run(StatusAPIConnector.Sync);
        var held = HeldRecords.Read();

        // The player has given up saving these; the game sends them before their next quest.
        var unsaved = UserTeam.GetAllValues().Where(team => team.IsServerBehind)
            .Select(team => $"{nameof(UserTeam)} {team.GetKey()}").ToList();
        Run(load);
        var sent = HeldRecords.Read();
        var faults = held.Keys.Union(sent.Keys).Except(unsaved)
            .Select(key => (Key: key, Held: held.GetValueOrDefault(key, ""), Sent: sent.GetValueOrDefault(key, "")))
            .Where(record => record.Held != record.Sent).Select(record => $"{record.Key}\n{Difference(record.Held, record.Sent)}").ToList();
        Assert.True(faults.Count == 0, "The game's records differ from the server's:\n" + string.Join("\n", faults));
    }

    /// <summary>From a little before the first letter that differs.</summary>
    private static string Difference(string held, string sent)
    {
        var same = held.Zip(sent).TakeWhile(pair => pair.First == pair.Second).Count();
        return $"  game:   {Part(held)}\n  server: {Part(sent)}";

        string Part(string record) => record[Math.Max(0, same - 60)..Math.Min(record.Length, same + 100)];
    }
}
