namespace Quillfen.Game.Character.Detail;

/// <summary>Changes what a figure shows. A missing picture is logged and leaves the figure as it is, so its window stays usable.</summary>
public static class FigureChanges
{
    /// <param name="address">With its skin.</param>
    public static Task ShowFigure(this CharacterDicingImage image, string address) => image.SetFigure(address, "", 0).IgnoreMissing();

    /// <summary>Placed as at home, where the small ones come nearer and higher.</summary>
    public static Task ShowSidekick(this CharacterDicingImage image, UserSidekickCard card)
    {
        CardPositionMaster.SetRectParameter(card.StockId, CardType.Sidekick, card.SkinId, card.VisualType, DisplayType.Home, image.Place);
        return image.ShowFigure(card.GetFigureFilename());
    }

    public static Task ShowPattern(this CharacterDicingImage image, ImagePattern pattern) =>
        image.SetFigure(ResourceAddressBuilder.GetFigureFilename(pattern), pattern.FacePrefix, pattern.SkinNo).IgnoreMissing();

    /// <summary>Keeps the figure and its face.</summary>
    public static Task ShowSkin(this CharacterDicingImage image, int skinId) =>
        image.ShowPattern(image.GetPattern() with { SkinNo = skinId });
}
