namespace Quillfen.Game.Data;

// The addresses of what shows and voices the card.
public partial class CardMaster
{
    public string GetIconFilename() => GetIconFilename(VisualTypeExtension.GetVisualType(Rarity), 0);

    public string GetIconFilename(VisualType visualType, int skinId) =>
        ResourceAddressBuilder.GetIconFilename(ResourceName, ResourceCardType.Hero, visualType, skinId);

    public string GetFigureFilename() => GetFigureFilename(VisualTypeExtension.GetVisualType(Rarity), 0);

    public string GetFigureFilename(VisualType visualType, int skinId) =>
        ResourceAddressBuilder.GetFigureFilename(ResourceName, ResourceCardType.Hero, visualType, null, skinId);

    public string GetSpineFilename() => ResourceAddressBuilder.GetSpineFilename(ResourceName);

    /// <summary>The label of the scenario in which the card greets the player.</summary>
    public string GetGreetingLabel() => "greeting_" + ResourceName + "_h";

    public string GetVoiceFilename(VoiceKind kind) =>
        SerifOverwriteMaster.FindOverwrite(StockId, kind)?.GetVoiceFilename()
        ?? ResourceAddressBuilder.GetVoiceFilename(ResourceName, kind);
}
