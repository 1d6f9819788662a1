using Quillfen.Game.Quest.Bonus;

namespace Quillfen.Game.TeamEdit;

/// <summary>The popup of a list's filter button. Its presenter knows the groups of toggles and makes the reply.</summary>
public sealed class SelectorFilterWindow : WindowBase
{
    [Fill] public FilterWindowPresenterBase Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        // The support list passes bonuses of every kind; only those that give rewards can be filtered by.
        Presenter.Initialization([.. message.Read<List<QuestBonusBase>>("event", []).OfType<QuestBonusRewardBase>()]);
        OpenWindowAction().Forget();
    }
}
