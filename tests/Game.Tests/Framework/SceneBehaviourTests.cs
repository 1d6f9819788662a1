/*
 * Checks the order and the frames in which the controllers of an added scene are handed the
 * message, initialized and started. Each controller notes its steps in a shared static list, with
 * the frame counted from the first step.
 */
using Xunit;

namespace Quillfen.Tests.Framework;

public class SceneBehaviourTests : GameTest
{
    /// <summary>
    /// Static because the scene creates the controllers itself; the test clears it before use.
    /// </summary>
    private static readonly List<string> Steps = [];

    [Element("test-controller")]
    public sealed class Controller : SceneBehaviour
    {
        public string Called { get; set; } = "";

        public override void Init(SceneMessage message)
        {
            base.Init(message);
            Note("handed over " + Argument);
        }

        protected override void Initialization()
        {
            Note("initialized");
            // Reports initialization as finished; the start is then expected one frame later.
            IsCompleteInitialization = true;
        }

        protected override Task InternalStartProcessing()
        {
            Note("started");
            return Task.CompletedTask;
        }

        private void Note(string step) => Steps.Add($"{Called} {step} {GameHost.Current.Time.FrameCount - _firstFrame}");
    }

    private static long _firstFrame;

    [Fact]
    public void EveryRootGetsTheMessageAndGoesOnFrameByFrame()
    {
        Steps.Clear();
        Mount(("Add_Home", "<scene><group><test-controller called=\"A\"/></group><test-controller called=\"B\"/></scene>"));
        Task? opening = null;
        // Within a frame, as the game does: between two frames, a scene that is read at once would be one ahead.
        Host.Thread.Post(_ => opening = ResourceLoader.AddScene(new SceneMessage("Add_Home", SceneOperation.Add)), null);
        // The right side is never true. It runs on each check while no step has been noted,
        // leaving _firstFrame at the frame after the last check, which is the one where the first
        // step happens.
        RunUntil(() => Steps.Count > 0 || (_firstFrame = GameHost.Current.Time.FrameCount + 1) < 0);
        Frame(3);

        Assert.True(opening!.IsCompletedSuccessfully);
        Assert.Equal(
            ["A handed over {} 0", "B handed over {} 0", "A initialized 1", "B initialized 1", "A started 2", "B started 2"],
            Steps);
    }
}
