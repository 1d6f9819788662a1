/*
 * Prepares the result pages, plays the timeline, then turns one page for each tap. Initialization
 * must run first: it finds the hero, works out which step was taken and fills _pages.
 * InitializationAsync then builds the timeline for that step and starts PlayCutin. State links the
 * two halves: taps do nothing until the timeline has played and PlayCutin has turned to the first
 * page. Once no page is left, a tap closes the window.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup;

/// <summary>Plays a hero's rank up or limit break, then shows what it has brought, one page for each tap.</summary>
public sealed class RankupResultWindow : WindowBase
{
    /// <summary>
    /// Filled by PreparePages and turned by PlayCutin and OpenNextWindow; a null from Turn means
    /// that no page is left.
    /// </summary>
    private readonly ResultPages<RankupResultState> _pages = new();
    private UserHeroCard _hero = null!;

    /// <summary>The step that was taken; the value is the rank that it began at.</summary>
    public enum RankUpStatus
    {
        None = 0,
        OneToTwo = 1,
        TwoToThree = 2,
        ThreeToFour = 3,
        FourToFive = 4,
        FiveToSix = 5,
        SixToBlooming = 6,
    }

    /// <summary>
    /// The values from 2 to 6 name pages. A step adds those that apply to it, and OpenGetSkill and
    /// OpenSkillEvolve exclude each other.
    /// </summary>
    public enum RankupResultState
    {
        None = 0,
        PlayTimeline = 1,
        OpenParameterResult = 2,
        OpenGetSkill = 3,
        OpenSkillEvolve = 4,
        OpenGetSkillEquip = 5,
        OpenPlayRankUpSerif = 6,

        /// <summary>The stage alone, after a step that has no page.</summary>
        EndTimeline = 7,
    }

    [Fill] public Button TapArea { get; set; } = null!;
    [Fill] public SceneObject TapHint { get; set; } = null!;
    [Fill] public TimelineEmitter Emitter { get; set; } = null!;
    [Fill] public AssetReference Rankup1To2 { get; set; } = null!;
    [Fill] public AssetReference Rankup2To3 { get; set; } = null!;
    [Fill] public AssetReference Rankup3To4 { get; set; } = null!;
    [Fill] public AssetReference Rankup4To5 { get; set; } = null!;
    [Fill] public AssetReference Rankup5To6 { get; set; } = null!;
    [Fill] public AssetReference Rank6ToBlooming { get; set; } = null!;
    [Fill] public SceneObject Result { get; set; } = null!;
    [Fill] public RankUpResultParameterView ParameterView { get; set; } = null!;
    [Fill] public SkillGainView SkillResult { get; set; } = null!;
    [Fill] public RankupEquipSkillSlotGetView GetEquipSlotView { get; set; } = null!;
    [Fill] public RankMaxVoiceReleaseView RankMaxVoiceReleaseView { get; set; } = null!;

    public RankUpStatus ThisRankUpStatus { get; private set; }

    public RankupResultState State { get; private set; }

    /// <param name="card">The card after the step.</param>
    public static RankUpStatus GetRankUpStatus(UserHeroCard card) =>
        card.LimitBreakCount > 0 ? RankUpStatus.SixToBlooming
        : card.Rarity is >= 2 and <= UserHeroCard.MaxRarity ? (RankUpStatus)(card.Rarity - 1)
        : RankUpStatus.None;

    public override void Initialization(WindowMessage message)
    {
        _hero = OwnCards.Hero(message.Read<int>("cardId"));
        // A card now at rarity 3 without limit breaks gives TwoToThree, which is 2. Any limit
        // break gives SixToBlooming, whatever the rarity.
        ThisRankUpStatus = GetRankUpStatus(_hero);
        // The player's card is already the one after the step, so the earlier one comes from the
        // master data by its id.
        PreparePages(CardMaster.Find(message.Read<int>("beforeCardId"))!, _hero.Master!);
        TapArea.OnTap(this, OpenNextWindow);
    }

    public override async Task InitializationAsync(WindowMessage message)
    {
        // Both figures share the hero as it is after the step; the picture and skin from the
        // message tell them apart.
        var before = new RankupFigure(_hero, message.Read<VisualType>("beforeVisualType"), message.Read<int>("beforeSkinId"));
        var after = new RankupFigure(_hero, message.Read<VisualType>("afterVisualType"), message.Read<int>("afterSkinId"));
        var model = new RankupTimelineModel(new(GetTimelineAddress(ThisRankUpStatus), before, after, TapArea));
        // Awaited so that the emitter is set up before StartCutin. The cut-in itself is not
        // awaited, so this task can end while it is still playing.
        await Emitter.Initialization(model);
        PlayCutin(model).Forget();
    }

    private string GetTimelineAddress(RankUpStatus status) => status switch
    {
        RankUpStatus.OneToTwo => Rankup1To2.Address,
        RankUpStatus.TwoToThree => Rankup2To3.Address,
        RankUpStatus.ThreeToFour => Rankup3To4.Address,
        RankUpStatus.FourToFive => Rankup4To5.Address,
        RankUpStatus.FiveToSix => Rankup5To6.Address,
        RankUpStatus.SixToBlooming => Rank6ToBlooming.Address,
        _ => "",
    };

    private void PreparePages(CardMaster before, CardMaster after)
    {
        // A limit break gets no parameter page. For a rank up, both cards are compared at the
        // hero's present level, whereas the preview uses the level limit.
        if (ThisRankUpStatus != RankUpStatus.SixToBlooming)
        {
            ParameterView.Draw(before, after, _hero.Level);
            _pages.Add(RankupResultState.OpenParameterResult, Result);
        }

        // Without a gain there is no skill page. A gain that replaces a skill is shown as an
        // evolution, any other as a new skill.
        if (SkillGain.OfRankUp(before, after) is { } gain)
        {
            SkillResult.Draw(gain, _hero.SkillUpgradeStatus.AchievedSkillEntryIds).Forget();
            _pages.Add(gain.Replaced is null ? RankupResultState.OpenGetSkill : RankupResultState.OpenSkillEvolve, SkillResult.Object);
        }

        // Holds on reaching the top rarity and again after the first limit break; a
        // LimitBreakCount of 2 or more adds no slot page.
        if (RankupEquipSkillSlotGetView.HasGainedSlot(_hero))
        {
            GetEquipSlotView.SetText(_hero);
            _pages.Add(RankupResultState.OpenGetSkillEquip, GetEquipSlotView.Object);
        }

        // Just the step from rank five to six releases this voice, and not for common characters.
        // The page is added after the parameter page, and OpenNextWindow starts the voice on
        // turning to it.
        if (ThisRankUpStatus == RankUpStatus.FiveToSix && !CardMaster.IsCommonCharacter(_hero.StockId))
        {
            RankMaxVoiceReleaseView.SetText(after);
            _pages.Add(RankupResultState.OpenPlayRankUpSerif, RankMaxVoiceReleaseView.Object);
        }
    }

    /// <summary>
    /// State is set before the cut-in starts, so that taps are ignored while it plays. Afterwards
    /// the first page opens without a tap. If there is none, as after a second limit break that
    /// brings no skill, State becomes EndTimeline and the next tap closes the window.
    /// </summary>
    private async Task PlayCutin(RankupTimelineModel model)
    {
        State = RankupResultState.PlayTimeline;
        model.StartCutin();
        await Until(() => model.CutinPlayState == TimelineModelBase.PlayState.Played);
        State = _pages.Turn() ?? RankupResultState.EndTimeline;
        TapHint.ActiveSelf = true;
    }

    private void OpenNextWindow()
    {
        // TapArea also serves as the timeline's skip button, so a tap meant to skip must not turn
        // a page as well.
        if (State is RankupResultState.None or RankupResultState.PlayTimeline)
        {
            return;
        }

        if (_pages.Turn() is not { } next)
        {
            // The voice of the last page may still be playing when the window closes.
            Audio.StopVoice();
            WindowMessage.CreateRankUpDestroyWindow(SceneName, _hero.CardId, 1).Publish();
            return;
        }

        State = next;
        if (State == RankupResultState.OpenPlayRankUpSerif)
        {
            Audio.PlayVoice(_hero.Master!.GetVoiceFilename(VoiceKind.rankMax));
        }
    }

    /// <summary>A sequence of exactly one timeline.</summary>
    public sealed class RankupTimelineModel : TimelineModelBase
    {
        public RankupTimelineModel(RankupPlayableProcessor processor) => AddTimeline(processor);
    }
}
