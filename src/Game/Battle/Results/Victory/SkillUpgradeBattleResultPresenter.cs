namespace Quillfen.Game.Battle;

/// <summary>After the first clear, the home button shows what the hero has learned; that popup ends the battle.</summary>
public sealed class SkillUpgradeBattleResultPresenter : BattleResultPresenter
{
    protected override void OnClickHomeButton()
    {
        if (UserQuestLog.IsClearedQuest(QuestId))
        {
            base.OnClickHomeButton();
            return;
        }

        WindowMessage.CreateSkillUpgradeQuestResultWindow(SceneName, QuestId, Heroes[0].CardId).Publish();
    }
}
