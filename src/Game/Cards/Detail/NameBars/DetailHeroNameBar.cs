using Quillfen.Game.Battle;

namespace Quillfen.Game.Character.Detail;

/// <summary>A hero's name, element and six stars; somebody without a rarity has no stars.</summary>
public sealed class DetailHeroNameBar : CharacterDetailNameBarPresenter
{
    [Fill] public ElementIconView ElementIconView { get; set; } = null!;

    public override Task Draw(ICard card)
    {
        DrawName(card.Name, card.Rarity);
        return ElementIconView.DrawAsync(card);
    }

    public Task Draw(BattleCharacter character)
    {
        DrawName(character.Data.Name, character.BattleHero.Rarity);
        return ElementIconView.DrawAsync(character);
    }

    private void DrawName(string name, int rarity) => DrawName(name, rarity, rarity == 0 ? 0 : UserHeroCard.MaxRarity);
}
