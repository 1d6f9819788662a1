/*
 * Builds the resource addresses of a sidekick card from a name stem. The picture methods without a
 * look pass on the standing picture with skin 0 to their fuller overloads. For the player's
 * character, pictures and voices take their stem from the profile at each call, so an address kept
 * from earlier can be outdated.
 */
namespace Quillfen.Game.Data;

// The addresses of what shows and voices the card.
public partial class SidekickMaster
{
    private string PictureResourceName => IsPlayer ? PlayerCharacter.BodyResourceName : ResourceName;

    /// <summary>
    /// Shows the first card of the stock; empty when it has none.
    /// </summary>
    public static string GetIconFilename(int stockId) =>
        Stocks.Value[stockId].FirstOrDefault()?.GetIconFilename() ?? "";

    public string GetIconFilename() => GetIconFilename(VisualType.Stand, 0);

    public string GetIconFilename(VisualType visualType, int skinId) =>
        ResourceAddressBuilder.GetIconFilename(PictureResourceName, ResourceCardType.Sidekick, visualType, skinId);

    public string GetFigureFilename() => GetFigureFilename(VisualType.Stand, 0);

    public string GetFigureFilename(VisualType visualType, int skinId) =>
        ResourceAddressBuilder.GetFigureFilename(
            PictureResourceName, ResourceCardType.Sidekick, visualType, null, skinId);

    public string GetSpineFilename() => ResourceAddressBuilder.GetSpineFilename(ResourceName);

    /// <summary>The label of the scenario in which the card greets the player.</summary>
    public string GetGreetingLabel() => "greeting_" + ResourceName + "_s";

    /// <summary>
    /// The player's voice skips the overwrite rows; other cards try the row for their stock and
    /// kind first, then fall back to ResourceName.
    /// </summary>
    public string GetVoiceFilename(VoiceKind kind) =>
        IsPlayer
            ? ResourceAddressBuilder.GetVoiceFilename(PlayerCharacter.VoiceResourceName, kind)
            : SerifOverwriteMaster.FindOverwrite(StockId, kind)?.GetVoiceFilename()
                ?? ResourceAddressBuilder.GetVoiceFilename(ResourceName, kind);
}
