/*
 * Adds the card ID and requests Sidekick pictures with VisualType.Stand for the icon and default
 * figure, whatever the character's own VisualType; the figure overload with an argument stays
 * inherited.
 */
namespace Quillfen.Game.Data;

public class UserBattleSidekick : UserBattleCharacter
{
    [JsonProperty("sidekickCardId")]
    public int CardId { get; set; }

    public override string GetIconFilename() =>
        ResourceAddressBuilder.GetIconFilename(
            PictureResourceName, ResourceCardType.Sidekick, VisualType.Stand, SkinId);

    public override string GetFigureFilename() =>
        ResourceAddressBuilder.GetFigureFilename(
            PictureResourceName, ResourceCardType.Sidekick, VisualType.Stand, null, SkinId);
}
