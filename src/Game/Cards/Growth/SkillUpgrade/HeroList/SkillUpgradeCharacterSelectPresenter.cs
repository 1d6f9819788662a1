/*
 * Turns taps on hero icons into windows, as long as its own object is active. A long tap opens the
 * hero's details; a short one goes through SelectCardAct, which picks a window by the state of the
 * hero's skill upgrade. Initialization makes the subscription that feeds both paths, so a second
 * call would handle each tap twice.
 */
using Quillfen.Game.Cards;

namespace Quillfen.Game.UI;

/// <summary>Opens the skill-upgrade options of the selected hero.</summary>
public sealed class SkillUpgradeCharacterSelectPresenter : Component
{
    public void Initialization() => Subscribe();

    public void Subscribe() => Messenger.Receive<IconSelectMessage>()
        .Where(message => Object.IsActive && message.Type == IconType.Hero)
        .Subscribe(message =>
        {
            if (message.LongTap)
            {
                OpenDetail(message.Id);
            }
            else
            {
                SelectCardAct(message.Id);
            }
        }).AddTo(this);

    public void SelectCardAct(int cardId)
    {
        if (UserHeroCard.FindInAnyRank(cardId) is not { } card)
        {
            return;
        }

        var scene = SceneName;
        // The guarded case must stay above the plain one: at CanBeUpgrade, 0 limit breaks lead to
        // the confirm window, 1 or more to the quest window.
        var opened = card.GetSkillUpgradeState() switch
        {
            SkillUpgradeState.Upgraded => WindowMessage.CreateSkillTreeWindow(scene, cardId),
            SkillUpgradeState.CanBeUpgrade when card.LimitBreakCount < 1 =>
                WindowMessage.CreateSkillUpgradeConfirmBloomingWindow(scene, cardId),
            SkillUpgradeState.CanBeUpgrade => WindowMessage.CreateSkillUpgradeQuestWindow(scene, cardId),
            _ => null,
        };
        if (opened != null)
        {
            Messenger.Publish(opened);
        }
    }

    private void OpenDetail(int heroId) => WindowMessage.CreateHeroDetailWindow(SceneName, heroId, teamId: null).PublishWithOverlay();
}
