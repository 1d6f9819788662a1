/*
 * Connects the carousel to everything drawn below it. Initialization builds the carousel, then the
 * hidden selectors, and only then subscribes to the chosen chapter, because Show expects its
 * selector to be in the dictionary. From then on each choice passes through Show, and the other
 * public calls go to the selector it picked last.
 */
namespace Quillfen.Game.Questselect;

/// <summary>Shows the list, the information and the help of the chosen chapter, and starts the quests tapped in it.</summary>
public sealed class QuestSelectPresenter : Component
{
    /// <summary>
    /// One selector per asset, shared by all chapters of its kind.
    /// </summary>
    private readonly Dictionary<AssetReference, QuestSelectorBase> _selectors = [];

    [Fill] public Text Title { get; set; } = null!;
    [Fill] public ChapterSelectBannerView ChapterSelectBannerView { get; set; } = null!;
    [Fill] public QuestSelectChapterInfoView QuestSelectChapterInfoView { get; set; } = null!;
    [Fill] public QuestSelectHelpPresenter HelpObject { get; set; } = null!;
    [Fill] public QuestSelectConditionView ConditionView { get; set; } = null!;
    [Fill] public AssetReference DefaultSelectorReference { get; set; } = null!;
    [Fill] public AssetReference ScoreAttackSelectorReference { get; set; } = null!;
    [Fill] public SceneObject SelectorArea { get; set; } = null!;

    public QuestSelectorBase? NowSelectSelector { get; private set; }

    public async Task Initialization(QuestSelectChapterModel model, bool fromEventPortal)
    {
        Title.Key = $"UI_QUEST_GROUP_{model.QuestType.ToString().ToUpperInvariant()}";
        await ChapterSelectBannerView.Initialization(model);
        // Distinct keeps a selector from being built twice: five chapters, two of them score
        // attacks, need just two.
        foreach (var reference in model.CanDisplayChapters.Select(SelectorOf).Distinct())
        {
            var template = await ResourceLoader.Load<Template>(reference, this);
            var selector = _selectors[reference] = template.Create<QuestSelectorBase>(SelectorArea);
            selector.Object.ActiveSelf = false;
        }

        // A schedule message sends the current id through again, so the shown chapter is redrawn
        // with the new schedule. An id that finds no chapter is dropped.
        model.NowSelectChapterId.Merge(Messenger.Receive<ScoreAttackScheduleMessage>().Select(_ => model.NowSelectChapterId.Value))
            .Select(ChapterMaster.Find).WhereNotNull().Subscribe(Show).AddTo(this);
        QuestStartModel.Listen(this, fromEventPortal);
    }

    public void OnEnableAction() => NowSelectSelector?.OnEnableAction();

    public void BringIntoView(int questId) => NowSelectSelector?.BringIntoView(questId);

    private AssetReference SelectorOf(ChapterMaster chapter) =>
        chapter.GroupType is QuestGroupType.RegularScoreAttack or QuestGroupType.EventScoreAttack
            ? ScoreAttackSelectorReference
            : DefaultSelectorReference;

    private void Show(ChapterMaster chapter)
    {
        var selector = _selectors[SelectorOf(chapter)];
        // Between two chapters of the same kind nothing is switched, but the selector is still
        // filled anew below.
        if (selector != NowSelectSelector)
        {
            NowSelectSelector?.Object.ActiveSelf = false;
            NowSelectSelector = selector;
            selector.Object.ActiveSelf = true;
        }

        selector.Initialization(chapter);
        ConditionView.Init(chapter);
        HelpObject.SetNowOpenChapter(chapter);
        // The images load in the background, so the list doesn't wait for them.
        QuestSelectChapterInfoView.DrawInfoView(chapter).Forget();
    }
}
