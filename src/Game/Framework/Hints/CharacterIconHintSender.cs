namespace Quillfen.Game.Framework;

/// <summary>Shows a character's hint while its icon is pressed.</summary>
public sealed class CharacterIconHintSender : Component, IDownHandler, IUpHandler
{
    /// <summary>Only master data cards get a hint, not the cards that a player owns.</summary>
    public ICard? Card { get; set; }

    public void Initialization(ICard? card) => Card = card;

    public void OnPointerDown(TouchEvent e)
    {
        if (Card is CardMaster hero)
        {
            Messenger.Publish(HintMessage.CreateHintMessage(HintType.Hero, hero.CardId));
        }
        else if (Card is SidekickMaster sidekick)
        {
            Messenger.Publish(HintMessage.CreateHintMessage(HintType.Sidekick, sidekick.CardId));
        }
    }

    public void OnPointerUp(TouchEvent e) => Messenger.Publish(HintMessage.CreateHintOffMessage());
}
