/*
 * Writes a card's name, rarity and standing figure into whichever of the three parts the timeline
 * has; the caller awaits it, so the player is handed on after the figure has been set.
 */
namespace Quillfen.Game.Gacha;

/// <summary>The drawn card on the stage of its timeline.</summary>
public sealed class GachaResultView : Component
{
    [Fill(Optional = true)] public Text? Name { get; set; }
    [Fill(Optional = true)] public Stars? Stars { get; set; }
    [Fill(Optional = true)] public CharacterDicingImage? Character { get; set; }

    public async Task Initialization(ICard card, CardType type)
    {
        Name?.Value = card.Name;
        Stars?.Count = card.Rarity;
        if (Character is not null)
        {
            await Character.SetFigure(ResourceAddressBuilder.GetFigureFilename(card.ResourceName, type, VisualType.Stand, null, 0), "", 0);
        }
    }
}
