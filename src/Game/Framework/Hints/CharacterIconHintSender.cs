namespace Quillfen.Game.Framework;

/// <summary>Tells on a character's icon who that is.</summary>
public sealed class CharacterIconHintSender : Component
{
    /// <summary>Only master data cards get a hint, not the cards that a player owns.</summary>
    public ICard? Card { get; set; }

    public void Initialization(ICard? card) => Card = card;

    protected override void OnStarted() => Object.Get<Button>()?.ShowHintWhilePressed(this, () => Card switch
    {
        CardMaster hero => HintMessage.CreateHintMessage(HintType.Hero, hero.CardId),
        SidekickMaster sidekick => HintMessage.CreateHintMessage(HintType.Sidekick, sidekick.CardId),
        _ => null,
    });
}
