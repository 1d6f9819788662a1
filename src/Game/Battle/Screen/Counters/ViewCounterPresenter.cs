/*
 * Passes turn and gauge values on to the counter, and gives the popup the signed difference when
 * the gauge moves. Drag messages take a second path: a held skill previews what it would leave,
 * and a release puts the current gauge back.
 */
namespace Quillfen.Game.Battle;

/// <summary>Feeds the View counter with the gauge, and while a skill is held with what it would leave.</summary>
public sealed class ViewCounterPresenter : Component, IBattleView
{
    private int _beforeView = 1;

    [Fill] public ViewCounterView ViewCounter { get; set; } = null!;
    [Fill] public ViewPopup Popup { get; set; } = null!;

    public Task Prepare(BattleDataHolder battle)
    {
        battle.ViewHolder.ViewStatus.Subscribe(DrawUsableView).AddTo(this);
        battle.NowTurn.Subscribe(ViewCounter.DrawNowTurn).AddTo(this);
        Messenger.Subscribe<DraggingSkillMessage>(message => Preview(message, battle.GetNowView()), Object);
        return Task.CompletedTask;
    }

    private void DrawUsableView(int view)
    {
        ViewCounter.DrawUsableView(view);
        if (view != _beforeView)
        {
            Popup.Set(new ViewPopupInfo(view - _beforeView));
            Popup.Emit();
        }

        _beforeView = view;
    }

    private void Preview(DraggingSkillMessage message, int gauge)
    {
        if (!message.IsDragging)
        {
            ViewCounter.DrawTemporaryView(gauge, set: false);
        }
        else if (message is { DraggingSkill: { } skill, Invoker: { } invoker })
        {
            var left = gauge - skill.GetModifiedNeedView(invoker);
            // The invoker's stock makes up a shortfall: gauge 30, cost 50 and stock 25 leave -20 +
            // 25 = 5. If the result is still negative, no preview is drawn.
            left += left < 0 ? invoker.Data.GetStockView() : 0;
            if (left >= 0)
            {
                ViewCounter.DrawTemporaryView(left, set: true);
            }
        }
    }
}
