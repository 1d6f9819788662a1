/*
 * Loads the run when the scene starts and hands it to the map and the menu. Open awaits LoadRun,
 * which fetches the run, draws the background and initializes the map before the menu, since the
 * menu needs the map's mediator. Afterwards each RogueEventEndMessage moves the run on through
 * Advance.
 */
namespace Quillfen.Game.Event.Roguelike;

/// <summary>The base window of the roguelike's scene. Every visit loads the run anew, or begins one.</summary>
public sealed class RogueWindow : WindowBase
{
    /// <summary>Leaves for the portal.</summary>
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Image BackGround { get; set; } = null!;
    [Fill] public RogueMapPresenter RogueMapPresenter { get; set; } = null!;
    [Fill] public RogueMenuPresenter MenuPresenter { get; set; } = null!;

    /// <summary>Stands in place of the map when the run could not be loaded.</summary>
    [Fill] public SceneObject NoRun { get; set; } = null!;

    protected override void OnStarted()
    {
        Button.OnTap(this, RogueSceneEndModel.EndRogueScene);
        Open().Forget();
    }

    private async Task Open()
    {
        using var pending = PendingWork.Begin("the roguelike's map");
        try
        {
            await RogueMapPresenter.Continue(await LoadRun());
        }
        catch (Exception failure) when (IsAlive)
        {
            // A cancelled load isn't logged, but the steps below still run for it.
            if (failure is not OperationCanceledException)
            {
                Log.Error(failure, "The roguelike's map could not be opened");
            }

            // The notice appears only if the map got no mediator; a failure after that point
            // leaves the map in view.
            NoRun.ActiveSelf = RogueMapPresenter.Mediator is null;
            LoadingOverlay.Lower();
            RogueMapPresenter.DragToNowCenter();
        }
    }

    private async Task<RogueSaveData> LoadRun()
    {
        // An empty answer becomes an exception, so it ends in Open's catch like any other failed
        // load.
        var run = await RoguelikeAPIConnector.StartRogue(RoguelikeIds.Unexplored).EndWith(this)
            ?? throw new InvalidDataException("The server sent no run");
        await UniUtility.SetFigure(BackGround, run.BackGroundAddress, this).IgnoreMissing();
        var mediator = await RogueMapPresenter.Initialization(run);
        await MenuPresenter.Initialization(mediator);
        Messenger.Receive<RogueEventEndMessage>().Subscribe(_ => Advance(mediator.RogueSaveData)).AddTo(this);
        return mediator.RogueSaveData;
    }

    private void Advance(RogueSaveData saveData)
    {
        // The generation and the cleared node change before the redraw, because the node views
        // read their status from this progress.
        saveData.PlusNowGen();
        saveData.SetClear(saveData.NowNodeId);
        RogueMapPresenter.ReDraw();
    }
}
