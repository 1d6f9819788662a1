/*
 * Tests the scenario runner on one small book of rows. The constructor registers four commands,
 * the tests start a scene with Play and let time pass with Frame, and Say collects the spoken
 * lines in _said, whose contents show which rows ran and in what order.
 */
using Quillfen.Engine;
using Xunit;

namespace Quillfen.Tests;

public sealed class ScenarioTests : EngineTest
{
    private const string Books = """
        { "act1": {
            "start": [ { "command": "Say", "arg1": "honori", "text": "hello" }, { "command": "Wait", "arg1": "0.5" },
                       { "command": "Jump", "arg1": "end" }, { "command": "Say", "text": "never" } ],
            "end": [ { "command": "Say", "text": "bye" } ],
            "faulty": [ { "command": "say" }, { "command": "Wait" }, { "command": "Wait", "arg1": "long" }, { "command": "Fail" },
                        { "command": "Say", "text": "still here" } ],
            "circle": [ { "command": "Jump", "arg1": "circle" } ] } }
        """;

    private readonly ScenarioRunner _runner = new(ScenarioBooks.Read(Books));
    private readonly List<string> _said = [];

    public ScenarioTests()
    {
        _runner.Commands.Register("Say", (row, _) => _said.Add(row.Or(1, "nobody") + ": " + row.Text));
        _runner.Commands.Register("Jump", (row, runner) => runner.Jump(row.Need<string>(1)));
        _runner.Commands.Register("Fail", (_, _) => throw new InvalidOperationException("broken"));
        _runner.Commands.Register("Wait", row => new WaitCommand(row.Need<float>(1)));
    }

    [Fact]
    public void RunsRowsInOrderWaitsAndJumps()
    {
        // Twenty frames of 1/60 second make 0.33 seconds, short of the wait of 0.5, so the jump
        // has not run yet; after forty, at 0.67, it has, and the row behind it stays unsaid.
        _runner.Play("start").Forget();
        Frame(20);
        Assert.Equal(["honori: hello"], _said);
        Assert.False(_runner.IsEnded);
        Frame(20);
        Assert.Equal(["honori: hello", "nobody: bye"], _said);
        Assert.True(_runner.IsEnded);
    }

    [Fact]
    public void EndsAtOnceInTheMiddleOfACommand()
    {
        var play = _runner.Play("start");
        Frame();
        _runner.End();
        Frame();
        Assert.True(play.IsCompletedSuccessfully);
        Frame(60);
        Assert.Single(_said);
    }

    [Fact]
    public void FaultyRowsAreLoggedWithTheirPlaceAndTheStoryGoesOn()
    {
        // Names of commands are matched by case, so "say" is unknown although "Say" is registered.
        // A failing row is logged and skipped, which is why the fifth one still speaks.
        _runner.Play("faulty").Forget();
        Frame();
        ExpectError("act1, faulty, row 1 (say): there is no such command");
        ExpectError("row 2 (Wait): the argument 1 is missing");
        ExpectError("row 3 (Wait): 'long' is no Single");
        ExpectError("row 4 (Fail) failed");
        Assert.Equal(["nobody: still here"], _said);
    }

    [Fact]
    public void ScenesThatJumpInACircleDoNotHoldUpTheGame()
    {
        var play = _runner.Play("circle");
        Frame(5);
        Assert.False(play.IsCompleted);
        // Starting another scene ends the one that circles, even though the new scene does not
        // exist.
        _runner.Play("nowhere").Forget();
        Frame(2);
        ExpectError("'nowhere'");
        Assert.True(play.IsCompleted);
        Assert.True(_runner.IsEnded);
    }

    private sealed class WaitCommand(float seconds) : ScenarioCommand
    {
        /// <summary>
        /// The token lets End cut the wait short instead of leaving the play pending until the time
        /// is up.
        /// </summary>
        public override Task Do(ScenarioRunner runner) => Frames.Delay(seconds, runner.Ending);
    }
}
