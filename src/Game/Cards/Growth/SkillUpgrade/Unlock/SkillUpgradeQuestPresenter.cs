/*
 * Draws the quest of a hero's next skill upgrade step and the skill changes that come with it, and
 * wires the start button where the template has one.
 */
using Quillfen.Game.Character;
using Quillfen.Game.Questselect;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>Shows a hero's unlock quest and the skills that clearing it replaces.</summary>
public sealed class SkillUpgradeQuestPresenter : Component
{
    /// <summary>Starts the quest; the preview has none.</summary>
    [Fill(Optional = true)] public Button? OKButton { get; set; }
    [Fill] public QuestBannerView View { get; set; } = null!;
    [Fill] public SkillChangeList ChangeViews { get; set; } = null!;

    public void Initialization(int cardId)
    {
        var card = OwnCards.Hero(cardId);
        // A card without a next step throws here, before anything is drawn, so the window may be
        // opened only for a hero that has a step left.
        var step = card.GetNextSkillUpgradeStep() ?? throw new ArgumentException($"Card {cardId} has no unlock quest", nameof(cardId));
        View.DrawBanner(QuestStartModel.QuestOf(step.QuestId), chapterTitleCombine: false);
        ChangeViews.Draw(card);
        if (OKButton is { } start)
        {
            // Set up before the tap handler that publishes the QuestStartMessage, and left out
            // where no button could publish it.
            QuestStartModel.Listen(this, fromEventPortal: false);
            start.OnTap(this, () => Messenger.Publish(new QuestStartMessage(step.QuestId)));
        }
    }
}
