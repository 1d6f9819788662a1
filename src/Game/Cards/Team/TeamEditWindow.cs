using Quillfen.Game.Character;
using Quillfen.Game.Support;

namespace Quillfen.Game.TeamEdit;

/// <summary>
/// The team screen of the menu and of a quest. It pages through the player's teams, or shows the one team that a quest
/// imposes, and hands the results of pickers and popups to the board in view.
/// </summary>
public partial class TeamEditWindow : WindowBase
{
    [Fill] public WindowUIAnimation WindowUiAnimation { get; set; } = null!;
    [Fill] public TeamEditInfiniteScrollPresenter InfiniteScrollPresenter { get; set; } = null!;
    [Fill] public Canvas BaseCanvas { get; set; } = null!;

    /// <summary>The board, unless the quest names another.</summary>
    [Fill] public AssetReference TeamEditBoardReference { get; set; } = null!;

    /// <summary>The parent of a board that stands alone.</summary>
    [Fill] public SceneObject InstantiateArea { get; set; } = null!;
    [Fill] public Toggle PowerUpModeButton { get; set; } = null!;

    /// <summary>False when the window's owner hands the models in; the window waits for them.</summary>
    public bool IsAutoLoadTeam { get; set; } = true;

    public TeamEditStateModel StateModel { get; protected set; } = new();
    public TeamIndexerModel TeamIndexerModel { get; protected set; } = null!;
    public TeamEditPresenter? SystemTeamEditPresenter { get; private set; }

    /// <summary>Empty until the window has started.</summary>
    protected List<TeamEditPresenter> Boards => SystemTeamEditPresenter is { } single ? [single] : InfiniteScrollPresenter.TeamEdits;

    private TeamEditPresenter ShownBoard => SystemTeamEditPresenter ?? InfiniteScrollPresenter.GetNowOpenTeamEditPresenter();

    public void Initialization(TeamIndexerModel teamIndexerModel, TeamEditStateModel stateModel) =>
        (TeamIndexerModel, StateModel) = (teamIndexerModel, stateModel);

    public UserTeam GetUserTeam() => TeamIndexerModel.GetNowTeam();

    public Task<Template> GetTeamEditBoard(string? address) =>
        ResourceLoader.Load<Template>(string.IsNullOrEmpty(address) ? TeamEditBoardReference.Address : address, this);

    public override void OnEnableAction(WindowMessage message)
    {
        Messenger.Publish(new BaseBackGroundMessage(true));
        var changed = message.Has("pos") ? message.Read("setType", "") : "";
        if (changed == "support")
        {
            StateModel.SupportData = message.Read<SupportUserData>("supportData");
            StateModel.SupportElement = message.Read<Element>("supportElement");
        }

        // Every window above this one leads to where cards are ranked up or get another look, and other teams may have them too.
        Boards.ForEach(board => board.ReDrawAfterPowerUp());
        if (message.Has("teamBreakup"))
        {
            ShownBoard.BreakupTeam(sidekickOnly: false).Forget();
        }
        else if (changed == "user")
        {
            ChangePosition(message.Read<int>("pos"), message).Forget();
        }
    }

    // Not in OnStarted: a quest covers the window with the list of supports before its first frame.
    protected override void OnCreated() => Start().Forget();

    private async Task Start()
    {
        await NextFrame();
        await Until(() => IsAutoLoadTeam || TeamIndexerModel is not null);
        using var pending = PendingWork.Begin("the team's board");
        TeamIndexerModel ??= new TeamIndexerModel();
        StateModel.SystemTeam |= GetUserTeam() is SystemTeam;
        await CreateBoards(await GetTeamEditBoard(StateModel.GetTeamEditBoardAddress()));
        Boards.ForEach(board => board.PlaceSupport());

        SubscribeToIcons();
        PowerUpModeButton.OnValueChangedAsObservable().Subscribe(StateModel.SetMode).AddTo(this);
        await WindowUiAnimation.FadeIn();
    }

    private async Task CreateBoards(Template board)
    {
        if (!StateModel.SystemTeam)
        {
            await InfiniteScrollPresenter.Initialization(TeamIndexerModel, BaseCanvas, StateModel, board);
            return;
        }

        SystemTeamEditPresenter = board.Create<TeamEditPresenter>(InstantiateArea);
        SystemTeamEditPresenter.Initialization(GetUserTeam(), TeamIndexerModel, StateModel, BaseCanvas);
        InfiniteScrollPresenter.DisappearArrows();
    }

    private Task ChangePosition(int pos, WindowMessage result) =>
        result.Has("equipSkillIds") ? ShownBoard.SetEquip(pos, result.Read<List<int>>("equipSkillIds"))
        : result.Has("useFan") ? ShownBoard.SetSkillViewControl(pos, result.Read<bool>("useSeal"), result.Read<int>("useFan"))
        : result.Has("sidekickId") ? ShownBoard.SetSidekick(pos, result.Read<int>("sidekickId"))
        : ShownBoard.SetHero(pos, result.Read<int>("cardId"));
}
