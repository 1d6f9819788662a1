using Quillfen.Game.UI;

namespace Quillfen.Game.Questselect;

/// <summary>A scheduled chapter's banner with its remaining time. A tap swaps the chapter list for the chapter's quest.</summary>
public sealed class RegularScoreAttackCellView : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Image Banner { get; set; } = null!;
    [Fill] public LimitDrawer LimitDrawer { get; set; } = null!;

    public int ChapterId { get; private set; }

    public void SetData(RegularScoreAttackChapterEntity entity)
    {
        ChapterId = entity.ChapterId;
        ResourceLoader.AsyncSpriteLoad(Banner, entity.BannerResourceName, this);
        var remaining = entity.GetRemainingTime();
        LimitDrawer.Object.ActiveSelf = remaining >= TimeSpan.Zero;
        LimitDrawer.DrawLimitText(remaining ?? TimeSpan.Zero);
    }

    protected override void OnStarted() => Button.OnTap(this, OpenScoreAttack);

    private void OpenScoreAttack()
    {
        var quests = WindowMessage.CreateQuestSelectWindow(SceneName, QuestGroupType.RegularScoreAttack, ChapterId, fromPortal: false);
        WindowMessage.CreateDestroyWindowMessage(SceneName).Publish();
        quests.PublishWithOverlay();
    }
}
