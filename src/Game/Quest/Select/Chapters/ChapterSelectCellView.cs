/*
 * SetData binds the cell to a chapter and draws it; afterwards the clock subscription repeats
 * DrawTerm, which updates the lock and the remaining time for the chapter held then. SetData has
 * to come before the first clock value, since the subscription expects a chapter.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Questselect.ChapterSelect;

/// <summary>A chapter's banner with its remaining time. A tap swaps the chapter list for the chapter's quests.</summary>
public sealed class ChapterSelectCellView : Component
{
    /// <summary>
    /// Kept from SetData to be handed on to the quest window when the banner is tapped.
    /// </summary>
    private bool _fromPortal;

    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Image Banner { get; set; } = null!;
    [Fill] public LimitDrawer LimitDrawer { get; set; } = null!;
    [Fill] public SceneObject LockObject { get; set; } = null!;
    [Fill] public SceneObject NoticeImage { get; set; } = null!;

    public ChapterMaster? Chapter { get; private set; }

    public void SetData(ChapterMaster chapter, bool fromPortal)
    {
        (Chapter, _fromPortal) = (chapter, fromPortal);
        ResourceLoader.AsyncSpriteLoad(Banner, chapter.SelectBannerAddress, this);
        // Set only here and not by the clock, so the notice stays as it was until the cell is
        // bound again.
        NoticeImage.ActiveSelf = fromPortal && chapter.HasNewQuestForNotice();
        DrawTerm(chapter);
    }

    protected override void OnStarted()
    {
        Button.OnTap(this, OnClickBanner);
        WallClock.Instance.NowReactive.Subscribe(_ => DrawTerm(Chapter!)).AddTo(this);
    }

    private void DrawTerm(ChapterMaster chapter)
    {
        // Checked on each clock value, so a chapter whose quests open or close while the list is
        // shown changes its lock without a redraw of the list.
        Button.Interactable = chapter.ExistsPlayableQuest();
        LockObject.ActiveSelf = !Button.Interactable;
        var remaining = chapter.GetRemainingTime();
        // The text is still written while hidden, with zero standing in for a chapter without an
        // end.
        LimitDrawer.Object.ActiveSelf = LimitDrawer.IsNear(remaining);
        LimitDrawer.DrawLimitText(remaining ?? TimeSpan.Zero);
    }

    private void OnClickBanner()
    {
        // Asked again at the tap, because the last quest may have closed since the clock last
        // updated the button. A cell without a chapter stops here too.
        if (Chapter?.ExistsPlayableQuest() != true)
        {
            return;
        }

        var quests = WindowMessage.CreateQuestSelectWindow(SceneName, Chapter, _fromPortal);
        WindowMessage.CreateDestroyWindowMessage(SceneName).Publish();
        quests.PublishWithOverlay();
    }
}
