using Quillfen.Game.Quest;
using Quillfen.Game.Web;

namespace Quillfen.Game.Adv;

/// <summary>
/// The scenario player: runs a scene's rows on its stage, message window and sound sources. It is visible while a scene
/// plays.
/// </summary>
public sealed class AdvEngine : Component
{
    /// <summary>The asset with every scene by its label.</summary>
    public const string BooksAddress = "Scenarios";

    private ScenarioRunner? _runner;

    /// <summary>Everything that the player sees and touches.</summary>
    [Fill] public SceneObject Reader { get; set; } = null!;

    [Fill] public AdvBackgrounds Backgrounds { get; set; } = null!;
    [Fill] public AdvCast Cast { get; set; } = null!;
    [Fill] public AdvPage Page { get; set; } = null!;
    [Fill] public AdvBacklog Backlog { get; set; } = null!;
    [Fill] public AdvSound Sound { get; set; } = null!;
    [Fill] public AdvEffectEmitter Effects { get; set; } = null!;

    /// <summary>
    /// Pages turn by themselves, after the time that it takes to read them. It persists across stories until the game is closed.
    /// </summary>
    public static bool IsAuto { get; set; }

    /// <summary>The panels of the quest before, or what a request asks, lie over the story. It waits for them to go.</summary>
    public static bool IsCovered => QuestManager.ShowsPanels || (WebManager.HasInstance && WebManager.Instance.IsRequestUnderWay);

    /// <summary>Fast-forward: no typing, no waits and no sound effects.</summary>
    public bool IsSkipping { get; set; }

    public bool IsEnded => _runner?.IsEnded ?? true;

    /// <summary>The scene played last was broken off.</summary>
    public bool WasSkipped { get; private set; }

    /// <summary>The label that was begun last.</summary>
    public string Label { get; private set; } = "";

    public ScenarioVariables Variables => Runner.Variables;

    private ScenarioRunner Runner => _runner ?? throw new InvalidOperationException("No scenario has been loaded");

    /// <summary>Parses the scenes and loads their files, so that nothing is waited for in the middle of a story.</summary>
    public async Task Load(IReadOnlyList<string> labels)
    {
        if (labels.Count == 0)
        {
            return;
        }

        using var pending = PendingWork.Begin("a scenario's files");
        var books = await ResourceLoader.Load<ScenarioBooks>(BooksAddress, this);
        _runner ??= Boot(books);
        await _runner.Load(labels).EndWith(this);
    }

    /// <summary>Plays a scene on an empty stage, until it has been read or <see cref="End"/> is called.</summary>
    public async Task Play(string label)
    {
        (Label, WasSkipped) = (label, false);
        AdvPlayerVariables.SetParam(Variables, UserProfile.Instance);
        AdvPlayerVariables.SetPronouns(Variables, UserProfile.Instance);
        await Until(() => !IsCovered);
        Reader.ActiveSelf = true;

        // The views start in their first frame on the screen, and the first row may address them.
        await NextFrame();
        await Runner.Play(label).EndWith(this);
        Clear();
    }

    public void End()
    {
        WasSkipped |= !IsEnded;
        _runner?.End();
    }

    protected override void OnDestroyed() => End();

    private ScenarioRunner Boot(ScenarioBooks books)
    {
        var runner = new ScenarioRunner(books);
        AdvStockCommands.Register(runner.Commands, this);
        VellumGameCustomCommand.Register(runner.Commands, this);
        return runner;
    }

    /// <summary>The music goes on into whatever follows; everything else ends with its scene.</summary>
    private void Clear()
    {
        LastPicture.Keep();
        IsSkipping = false;
        Backgrounds.Clear();
        Cast.Clear();
        Page.Hide();
        Backlog.Clear();
        Sound.Stop();
        Messenger.Publish(new VellumVideoEffectMessage("All", IsOn: false));
        Reader.ActiveSelf = false;
    }
}
