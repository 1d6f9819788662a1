/*
 * Fills the result screen of a skill-upgrade quest and wires its two exits. Initialization draws
 * the skill changes of the card's coming step, then binds the buttons. Both go through Leave,
 * which stores the return scene and then ends the battle.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Quest;
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>Shows the skills that the upgrade replaces. Both buttons end the battle; they differ in where the quest returns to.</summary>
public sealed class SkillUpgradeQuestResultPresenter : Component
{
    [Fill] public Button GoToQuestSelectButton { get; set; } = null!;
    [Fill] public Button GoToSkillTreeButton { get; set; } = null!;
    [Fill] public SceneObject ChangeArea { get; set; } = null!;
    [Fill] public Template ChangeView { get; set; } = null!;

    public void Initialization(int cardId)
    {
        // If no card comes back, only the changes are left out; the buttons are still wired, so
        // the player can leave.
        if ((UserHeroCard.Find(cardId) ?? MissingData.Report<UserHeroCard>(cardId)) is { } card)
        {
            DrawChanges(card);
        }

        GoToSkillTreeButton.OnTap(this, () => Leave(SceneCategory.Add_Powerup, new SkillTreeBack(true, cardId)));
        GoToQuestSelectButton.OnTap(this, () => Leave(SceneCategory.Add_Questselect, new SkillTreeBack()));
    }

    // The server raises the card's step only when the quest ends.
    private void DrawChanges(UserHeroCard card)
    {
        // A card still at step 0 shows the changes listed for step 1. If no info matches, nothing
        // is drawn.
        var nextStep = card.SkillUpgradeStatus.SkillUpgrade + 1;
        var step = CardMaster.Find(card.CardId)?.SkillUpgradeQuestInfos?.FirstOrDefault(info => info.SkillUpgrade == nextStep);
        step?.ChangeSkills.ForEach(change => ChangeView.Create<SkillChangeView>(ChangeArea).DrawSkills(change, card));
    }

    private static void Leave(SceneCategory scene, SkillTreeBack skillTree)
    {
        // Stored before the battle ends, so that whatever EndBattleEvent sets off can already read
        // it.
        QuestManager.Instance.ReturnInfo = new ReturnSceneOnQuestEnd(scene.ToString(), FromEventPortal: false, IsOpenHome: true, skillTree);
        BattleResultPresenterBase.EndBattleEvent();
    }
}
