namespace Quillfen.Game.Home;

/// <summary>One character's figure, placed as the screen's table of places says.</summary>
public sealed class CharacterPositionBoard : Component
{
    private const string Owner = "Main_Menu";
    private const string StillVisualType = "2";

    [Fill]
    public CharacterDicingImage CharacterDicingImage { get; set; } = null!;

    /// <summary>A figure has been loaded; it is never drawn again.</summary>
    public bool IsDrawn { get; private set; }

    public Task DrawHomeCharacter(int id, bool hero)
    {
        if (hero && UserHeroCard.Find(id) is { } card)
        {
            CardPositionMaster.SetRectParameter(card, DisplayType.Home, CharacterDicingImage.Place);
            return SetFigure(card.GetFigureFilename(), 0);
        }

        if (!hero && UserSidekickCard.Find(id) is { } sidekick)
        {
            CardPositionMaster.SetRectParameter(sidekick, DisplayType.Home, CharacterDicingImage.Place);
            return SetFigure(sidekick.GetFigureFilename(), 0);
        }

        return Task.CompletedTask;
    }

    public Task DrawEventPortalCharacter(int stockId, CardType cardType, int skinId, VisualType visualType, string address)
    {
        CardPositionMaster.SetRectParameter(
            stockId, cardType, skinId, visualType, DisplayType.EventPortal, CharacterDicingImage.Place);
        return SetFigure(address, skinId);
    }

    /// <summary>Another face for the figure that is shown. Still pictures keep theirs.</summary>
    public Task ChangeFaceType(string? facePrefix)
    {
        var pattern = CharacterDicingImage.GetPattern();
        return CharacterDicingImage.Pictures is null || pattern.VisualType == StillVisualType
            ? Task.CompletedTask
            : CharacterDicingImage.SetFigure(
                ResourceAddressBuilder.GetFigureFilename(pattern), facePrefix ?? "", pattern.SkinNo, Owner);
    }

    private async Task SetFigure(string address, int skinId)
    {
        await CharacterDicingImage.SetFigure(address, "", skinId, Owner);
        IsDrawn = true;
    }
}
