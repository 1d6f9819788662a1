using Quillfen.Game.Battle;
using Quillfen.Game.Quest;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>Shows the skills that the upgrade replaces. Both buttons end the battle; they differ in where the quest returns to.</summary>
public sealed class SkillUpgradeQuestResultPresenter : Component
{
    [Fill] public Button GoToQuestSelectButton { get; set; } = null!;
    [Fill] public Button GoToSkillTreeButton { get; set; } = null!;
    [Fill] public SkillChangeList ChangeViews { get; set; } = null!;

    public void Initialization(int cardId)
    {
        if ((UserHeroCard.FindInAnyRank(cardId) ?? MissingData.Report<UserHeroCard>(cardId)) is { } card)
        {
            // The server raises the card's step only when the quest ends.
            ChangeViews.Draw(card);
        }

        GoToSkillTreeButton.OnTap(this, () => Leave(SceneCategory.Add_Powerup, new SkillTreeBack(true, cardId)));
        GoToQuestSelectButton.OnTap(this, () => Leave(SceneCategory.Add_Questselect, new SkillTreeBack()));
    }

    private static void Leave(SceneCategory scene, SkillTreeBack skillTree)
    {
        QuestManager.Instance.ReturnInfo = new ReturnSceneOnQuestEnd(scene.ToString(), FromEventPortal: false, IsOpenHome: true, skillTree);
        BattleResultPresenterBase.EndBattleEvent();
    }
}
