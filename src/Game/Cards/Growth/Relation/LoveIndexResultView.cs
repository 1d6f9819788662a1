/*
 * Runs as a small state machine around NowState. Initialization fills the views and pages, creates
 * three hidden stages and starts the hero's line. Speak calls Advance when a line has run out and
 * a tap calls the same method, so both go from hero to sidekick to the joint timeline. That one
 * ends only through its Stopped event, which sets EndTimeline. From then on each tap turns a page,
 * and the tap after the last page closes the window.
 */
namespace Quillfen.Game.Powerup;

/// <summary>
/// Plays a relation raise: the hero speaks, the sidekick answers, both take a bow. A tap ends a line, but not the bow. Then one page for
/// each tap.
/// </summary>
public sealed class LoveIndexResultView : Component
{
    /// <summary>The line that is loading or being spoken; a tap cancels it.</summary>
    private readonly LatestLoad _line = new();
    private readonly ResultPages<PlayLoveIndexState> _pages = new();
    private LoveIndexResultTimelineView _heroPlayable = null!;
    private LoveIndexResultTimelineView _sidekickPlayable = null!;
    private LoveIndexResultTimelineView _mixPlayable = null!;
    private UserHeroCard _hero = null!;
    private UserSidekickCard _sidekick = null!;

    /// <summary>
    /// The order of the values carries meaning: the NowState setter and Advance compare them as
    /// ranges, so a new state must be placed where those ranges expect it.
    /// </summary>
    public enum PlayLoveIndexState
    {
        None = 0,
        PlayHeroTimeline = 1,
        PlaySidekickTimeline = 2,
        PlayMixTimeline = 3,
        EndTimeline = 4,
        PlayResult = 5,
        PlaySkillResult = 6,
        PlayMaxVoiceRelease = 7,
    }

    [Fill] public AssetReference HeroTimeline { get; set; } = null!;
    [Fill] public AssetReference SidekickTimeline { get; set; } = null!;
    [Fill] public AssetReference MixTimeline { get; set; } = null!;

    /// <summary>Played in place of <see cref="MixTimeline"/> when the items did not reach a new level.</summary>
    [Fill] public AssetReference TeaTimeline { get; set; } = null!;
    [Fill] public SceneObject StageArea { get; set; } = null!;
    [Fill] public Button TapArea { get; set; } = null!;
    [Fill] public SceneObject TapHint { get; set; } = null!;
    [Fill] public LoveIndexMessageView HeroSerifView { get; set; } = null!;
    [Fill] public LoveIndexMessageView SidekickSerifView { get; set; } = null!;
    [Fill] public SceneObject ResultObject { get; set; } = null!;
    [Fill] public RankUpResultParameterView ParameterView { get; set; } = null!;

    /// <summary>The only thing that changes when the items did not reach a new level.</summary>
    [Fill] public Text NextExpText { get; set; } = null!;
    [Fill] public SkillGainView SkillView { get; set; } = null!;
    [Fill] public LoveIndexMaxVoiceReleaseView RelationMaxView { get; set; } = null!;

    /// <summary>
    /// The setter switches the speech views and the tap hint to suit the state. The hero's words
    /// stay from its own line up to EndTimeline, the sidekick's join one state later, and both go
    /// when the first page opens. The hint shows from EndTimeline on, when a tap turns pages.
    /// </summary>
    public PlayLoveIndexState NowState
    {
        get;
        private set
        {
            field = value;
            HeroSerifView.Object.ActiveSelf = value is >= PlayLoveIndexState.PlayHeroTimeline and < PlayLoveIndexState.PlayResult;
            SidekickSerifView.Object.ActiveSelf = value is >= PlayLoveIndexState.PlaySidekickTimeline and < PlayLoveIndexState.PlayResult;
            TapHint.ActiveSelf = value >= PlayLoveIndexState.EndTimeline;
        }
    }

    private bool SidekickHasVoice => VoiceMaster.HasVoice(_sidekick.StockId, ResourceCardType.Sidekick);

    public async Task Initialization(UserHeroCard hero, UserSidekickCard sidekick, int beforeLv)
    {
        (_hero, _sidekick) = (hero, sidekick);
        // The raise is already in the records by now, so they give the new level, while the old
        // one has to come in from the caller.
        var nowLv = UserFavorability.GetFavorability(hero, sidekick);
        await Task.WhenAll(HeroSerifView.DrawView(hero), SidekickSerifView.DrawView(sidekick), PreparePages(beforeLv, nowLv));
        _heroPlayable = await CreateStage(HeroTimeline);
        _sidekickPlayable = await CreateStage(SidekickTimeline);
        // A raise from 4 to 6 loads the mix timeline; one that starts and ends at 4 loads the tea
        // timeline.
        _mixPlayable = await CreateStage(nowLv == beforeLv ? TeaTimeline : MixTimeline);
        _mixPlayable.Stage.SetNumbers(beforeLv, nowLv);
        // Added after CreateStage has hidden the stage, since the Stop made there would otherwise
        // count as the end of the bow.
        _mixPlayable.Timeline.Stopped += _ => EndMixTimeline();
        // Taps are taken only once the three stages exist, because Advance plays and hides them.
        TapArea.OnTap(this, Advance);
        StartHeroAnimation();
    }

    private async Task PreparePages(int beforeLv, int nowLv)
    {
        ParameterView.Draw(beforeLv, _sidekick.GetParameterByLevel(beforeLv)!, nowLv, _sidekick.GetParameterByLevel(nowLv)!);
        // An added value of 0 asks for the relation as it now stands, so NextExp is what is still
        // missing after this raise. At the cap of the sidekick's present rank a fixed text
        // replaces it.
        NextExpText.Value = nowLv >= SidekickCardExpMaster.RankMaxLv(_sidekick)
            ? GameText.Get("UI_RELATION_FULL")
            : GameText.Get("UI_RELATION_LEFT", SidekickCardExpMaster.CalculateLevel(_hero, _sidekick, 0).NextExp);
        _pages.Add(PlayLoveIndexState.PlayResult, ResultObject);
        // With no skill gained the result page stays the only one, and neither the skill page nor
        // the voice page is considered.
        if (SkillGain.OfRelation(_sidekick, beforeLv, nowLv) is not { } gain)
        {
            return;
        }

        _pages.Add(PlayLoveIndexState.PlaySkillResult, SkillView.Object);
        // The voice page needs three things at once: the top relation, the check that this is the
        // first time for the sidekick, and a voice to play.
        if (nowLv == UserFavorability.MAX_FAVORABILITY && UserFavorability.GetRelationMaxIsFirst(_sidekick) && SidekickHasVoice)
        {
            RelationMaxView.SetText(_sidekick);
            _pages.Add(PlayLoveIndexState.PlayMaxVoiceRelease, RelationMaxView.Object);
        }

        await SkillView.Draw(gain);
    }

    private async Task<LoveIndexResultTimelineView> CreateStage(AssetReference timeline)
    {
        var view = (await ResourceLoader.Load<Template>(timeline, this)).Create<LoveIndexResultTimelineView>(StageArea);
        // Hidden before the figures load, so that the stage is neither seen nor heard until its
        // turn.
        view.Hide();
        await Task.WhenAll(view.DrawHero(_hero), view.DrawSidekick(_sidekick));
        return view;
    }

    private void StartHeroAnimation()
    {
        NowState = PlayLoveIndexState.PlayHeroTimeline;
        var hasVoice = VoiceMaster.HasVoice(_hero.StockId, ResourceCardType.Hero);
        Speak(_heroPlayable, hasVoice ? _hero.Master!.GetVoiceFilename(VoiceKind.train) : null).Forget();
    }

    private void StartSidekickAnimation()
    {
        // The hero's line is ended first, whether it ran out or was tapped away, so that its wait,
        // timeline and voice do not run into the sidekick's.
        EndLine(_heroPlayable);
        NowState = PlayLoveIndexState.PlaySidekickTimeline;
        Speak(_sidekickPlayable, SidekickHasVoice ? _sidekick.Master!.GetVoiceFilename(VoiceKind.trained) : null).Forget();
    }

    private void StartMixAnimation()
    {
        EndLine(_sidekickPlayable);
        NowState = PlayLoveIndexState.PlayMixTimeline;
        _mixPlayable.Play();
    }

    private void EndMixTimeline()
    {
        // The timeline may stop after this component is gone, and the NowState setter would then
        // touch views that no longer exist.
        if (IsAlive)
        {
            NowState = PlayLoveIndexState.EndTimeline;
        }
    }

    /// <summary>Goes on by itself when both the timeline and the voice have ended.</summary>
    private async Task Speak(LoveIndexResultTimelineView playable, string? voice)
    {
        // Begun before the timeline plays, so that a tap can cancel the loading of the voice as
        // well as the wait.
        var line = _line.Begin();
        playable.Play();
        double seconds = playable.Timeline.Duration;
        if (voice is not null)
        {
            var clip = await line.Await(ResourceLoader.Load<SoundClip>(voice, this));
            Messenger.Publish(SoundManagementRequest.CreateVoiceRequest(clip));
            // The longer of the two decides: a timeline of 3 seconds with a clip of 4.2 waits 4.2,
            // counted from when the clip has loaded.
            seconds = Math.Max(seconds, clip.Length);
        }

        // Awaited through the line, because a wait that outlived a tap would call Advance once
        // more and cut the next line short.
        await line.Await(Delay(seconds));
        Advance();
    }

    private void EndLine(LoveIndexResultTimelineView playable)
    {
        _line.Cancel();
        playable.Hide();
        Audio.StopVoice();
    }

    private void Advance()
    {
        // PlayMixTimeline has no case, so a tap during the bow does nothing.
        switch (NowState)
        {
            case PlayLoveIndexState.PlayHeroTimeline:
                StartSidekickAnimation();
                break;
            case PlayLoveIndexState.PlaySidekickTimeline:
                StartMixAnimation();
                break;
            // The guard itself turns the page, so this case must stand before the next one, which
            // closes the window once Turn gives null.
            case >= PlayLoveIndexState.EndTimeline when _pages.Turn() is { } next:
                NowState = next;
                break;
            case >= PlayLoveIndexState.EndTimeline:
                WindowMessage.CreateDestroyWindowMessage(SceneName).Publish();
                break;
        }
    }
}
