/*
 * SetData binds the row to a chapter and draws it at once; from then on the clock subscription
 * made in OnStarted redraws the remaining time. Both go through DrawLimit, which reads the entity
 * held at that moment, so a rebound row counts down for its new chapter.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Questselect;

/// <summary>A scheduled chapter's banner with its remaining time. A tap swaps the chapter list for the chapter's quest.</summary>
public sealed class RegularScoreAttackCellView : Component
{
    private RegularScoreAttackChapterEntity? _entity;

    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Image Banner { get; set; } = null!;
    [Fill] public LimitDrawer LimitDrawer { get; set; } = null!;

    /// <summary>
    /// 0 until SetData has been called.
    /// </summary>
    public int ChapterId => _entity?.ChapterId ?? 0;

    public void SetData(RegularScoreAttackChapterEntity entity)
    {
        _entity = entity;
        ResourceLoader.AsyncSpriteLoad(Banner, entity.BannerResourceName, this);
        DrawLimit();
    }

    protected override void OnStarted()
    {
        Button.OnTap(this, OpenScoreAttack);
        WallClock.Instance.NowReactive.Subscribe(_ => DrawLimit()).AddTo(this);
    }

    private void DrawLimit()
    {
        var remaining = _entity?.GetRemainingTime();
        // Comparing a null span gives false, so a row without an entity or an end hides the limit,
        // as does a negative span.
        LimitDrawer.Object.ActiveSelf = remaining >= TimeSpan.Zero;
        LimitDrawer.DrawLimitText(remaining ?? TimeSpan.Zero);
    }

    private void OpenScoreAttack()
    {
        var quests = WindowMessage.CreateQuestSelectWindow(SceneName, QuestGroupType.RegularScoreAttack, ChapterId, fromPortal: false);
        WindowMessage.CreateDestroyWindowMessage(SceneName).Publish();
        quests.PublishWithOverlay();
    }
}
