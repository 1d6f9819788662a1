namespace Quillfen.Game.Character.Detail;

/// <summary>A sidekick's name and one star for each point of rarity.</summary>
public sealed class DetailSidekickNameBar : CharacterDetailNameBarPresenter
{
    public override Task Draw(ICard card)
    {
        DrawName(card.Name, card.Rarity, card.Rarity);
        return Task.CompletedTask;
    }
}
