using Quillfen.Game.Battle;
using Quillfen.Game.Character.Detail;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>
/// Draws a run's result and closes the run. The timeline plays after the closing story, or after the report of a retirement.
/// </summary>
public sealed class RogueResultPresenter : Component
{
    private TimelinePlayer _director = null!;
    private bool _awaitsStory;
    private bool _isRetirementUnreported;

    [Fill] public CharacterDicingImage CharacterDicingImage { get; set; } = null!;
    [Fill] public Text CharacterName { get; set; } = null!;

    /// <summary>Holds the name; hidden when there is nobody to feature.</summary>
    [Fill] public SceneObject NamePlate { get; set; } = null!;
    [Fill] public RogueScoreView RogueScoreView { get; set; } = null!;
    [Fill] public RogueTotalScoreView TotalScoreView { get; set; } = null!;
    [Fill] public ResultTeamArea ResultTeamArea { get; set; } = null!;
    [Fill] public RoguelikeSkillDetailButton DetailButton { get; set; } = null!;
    [Fill] public RoguelikeSupportSkillIconView SupportSkillIconView { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public SoundSetter SoundSetter { get; set; } = null!;
    [Fill] public AssetReference Timeline { get; set; } = null!;

    /// <summary>The closing story of a finished run.</summary>
    public string AdvLabel { get; set; } = "";

    public async Task DrawResult(RogueSaveData saveData)
    {
        Audio.StopBGM();
        DetailButton.SetSkillIds(saveData.ObserverSkillIds);
        SupportSkillIconView.Initialization(saveData.ObserverSkillIds, canTouch: false);
        RogueScoreView.DrawScore(saveData, hideScore: false);
        TotalScoreView.SetScore(saveData);
        await Task.WhenAll(DrawCharacter(FindFeatured(saveData)), ResultTeamArea.DrawTeams(saveData), PrepareTimeline());
    }

    /// <summary>Reports a retirement, or plays the closing story of a finished run.</summary>
    public void Begin(bool isRetire)
    {
        if (isRetire)
        {
            Retire().Forget();
        }
        else
        {
            _awaitsStory = true;
            WindowMessage.CreateAddAdvWindow(SceneName, AdvLabel).PublishWithOverlay();
        }
    }

    /// <summary>Acts once, when the closing story is over.</summary>
    public void PlayBGM()
    {
        if (_awaitsStory)
        {
            _awaitsStory = false;
            PlayDirector();
            SoundSetter.PlaySound();
        }
    }

    public void PlayDirector() => _director.Play();

    public async Task MovePortal()
    {
        if (_isRetirementUnreported)
        {
            await RoguelikeAPIConnector.RetireRogue(RoguelikeIds.Unexplored).EndWith(this);
            _isRetirementUnreported = false;
        }

        await RoguelikeAPIConnector.EndRogue(RoguelikeIds.Unexplored).EndWith(this);
        RoguelikeBattleSaveData.Remove();
        RogueSceneEndModel.EndRogueScene();
    }

    protected override void OnCreated() => OKButton.OnTap(this, MovePortal);

    /// <summary>The hero chosen most often or, before the first battle, any of the team.</summary>
    private static UserHeroCard? FindFeatured(RogueSaveData saveData) =>
        saveData.CharacterStatus.GetMVPCharacterStockId() is not 0 and var stockId
            ? UserHeroCard.FindByStock(stockId)
            : saveData.Team?.GetTeamHero().Random();

    private async Task DrawCharacter(UserHeroCard? hero)
    {
        NamePlate.ActiveSelf = hero is not null;
        if (hero is null)
        {
            return;
        }

        CharacterName.Value = hero.Name;
        CardPositionMaster.SetRectParameter(hero, DisplayType.BattleResult, CharacterDicingImage.Place);
        await CharacterDicingImage.ShowFigure(hero.GetFigureFilename());
        CharacterDicingImage.CenterFace();
    }

    /// <summary>The window waits in the timeline's first pose.</summary>
    private async Task PrepareTimeline()
    {
        _director = Object.Add<TimelinePlayer>();
        _director.Timeline = await ResourceLoader.Load<Timeline>(Timeline, this);
        await new PlayableProcessor().Process(_director);
        _director.Time = 0;
    }

    private async Task Retire()
    {
        _isRetirementUnreported = await RoguelikeAPIConnector.RetireRogue(RoguelikeIds.Unexplored).WasGivenUp().EndWith(this);
        PlayDirector();
    }
}
