using Quillfen.Game.Event;
using Quillfen.Game.Event.Roguelike;

namespace Quillfen.Game.Questselect;

/// <summary>The player's record in the roguelike, or the run under way, and the way to the map.</summary>
public sealed class RoguePortalPresenter : PortalPresenterBase
{
    private RoguePortalModel? _model;

    /// <summary>Shown between runs, as <see cref="NowInfo"/> is during one.</summary>
    [Fill] public SceneObject NowHighScore { get; set; } = null!;
    [Fill] public Text HighScoreText { get; set; } = null!;
    [Fill] public SceneObject Crown { get; set; } = null!;
    [Fill] public SceneObject NowInfo { get; set; } = null!;
    [Fill] public RogueScoreView RogueScoreView { get; set; } = null!;
    [Fill] public RogueUserTotalScoreView RogueUserTotalScoreView { get; set; } = null!;
    [Fill] public Text TitleText { get; set; } = null!;
    [Fill] public Button StartButton { get; set; } = null!;
    [Fill] public Text StartButtonText { get; set; } = null!;
    [Fill] public Button ScenarioButton { get; set; } = null!;

    // The text keys of the title and of the start button's label.
    [Fill] public string NowPlayText { get; set; } = "";
    [Fill] public string NotPlayText { get; set; } = "";
    [Fill] public string NowPlayButton { get; set; } = "";
    [Fill] public string NotPlayButton { get; set; } = "";
    [Fill] public string EndedPlayButton { get; set; } = "";

    /// <param name="playScenario">The story follows at once, so the portal's music does not begin.</param>
    public async Task Initialization(RoguePortalInfo portalInfo, bool isBack, bool playScenario)
    {
        var request = RoguelikeAPIConnector.GetPlayHistory(RoguelikeIds.Unexplored).EndWith(this);
        _model = new RoguePortalModel(portalInfo, await request.WasGivenUp() ? null : await request);
        OnLeave(StartButton, () => SetOut(_model));
        OnLeave(ScenarioButton, () => OpenAdvWindow(portalInfo.StartScenarioLabel));
        await DrawStage(_model, isBack);
        DrawInfos(_model);
        if (playScenario)
        {
            Audio.StopBGM();
        }
        else
        {
            _model.PlayBGM();
        }
    }

    /// <summary>The record is the one fetched at the opening.</summary>
    public void Redraw()
    {
        if (_model is not null)
        {
            MissionChecker.DrawChecker();
            DrawInfos(_model);
            _model.PlayBGM();
        }
    }

    public void OpenAdvWindow(string label)
    {
        Messenger.Publish(new MenuMessage(MenuMessage.MenuType.Over, false));
        WindowMessage.CreateAddAdvWindow(SceneName, label).PublishWithOverlay();
    }

    /// <summary>The event may have ended since the button was drawn.</summary>
    private void SetOut(RoguePortalModel model)
    {
        if (model.History.IsEnded)
        {
            DrawInfos(model);
        }
        else
        {
            RogueSceneEndModel.MoveToMap();
        }
    }

    private void DrawInfos(RoguePortalModel model)
    {
        var (history, isPlaying) = (model.History, model.IsPlaying);
        (NowInfo.ActiveSelf, NowHighScore.ActiveSelf) = (isPlaying, !isPlaying);
        TitleText.Key = isPlaying ? NowPlayText : NotPlayText;
        StartButtonText.Key = history.IsEnded ? EndedPlayButton : isPlaying ? NowPlayButton : NotPlayButton;
        StartButton.Interactable = !history.IsEnded;
        HighScoreText.Value = $"{history.HighScore:N0}<size=26>/{history.MaxScore:N0}</size>";
        Crown.ActiveSelf = model.HasCrown;
        RogueUserTotalScoreView.SetScore(history);
        if (isPlaying)
        {
            RogueScoreView.DrawScore(history, hideScore: true);
        }
    }
}
