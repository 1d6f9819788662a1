namespace Quillfen.Game.Framework;

/// <summary>Tells whose icon a finger lies on, as long as it lies there.</summary>
public sealed class CharacterIconHintSender : Component, IDownHandler, IUpHandler
{
    /// <summary>Only cards of the game's own list are told of, not those that a player owns.</summary>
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
