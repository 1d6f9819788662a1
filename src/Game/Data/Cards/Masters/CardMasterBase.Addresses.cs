namespace Quillfen.Game.Data;

// The asset addresses of the card's images and voices.
public abstract partial class CardMasterBase<TCard>
{
    protected abstract ResourceCardType ResourceCardType { get; }

    /// <summary>The card's default picture set.</summary>
    protected abstract VisualType UsualVisualType { get; }

    protected virtual string PictureResourceName => ResourceName;

    public string GetIconFilename() => GetIconFilename(UsualVisualType, 0);

    public string GetIconFilename(VisualType visualType, int skinId) =>
        ResourceAddressBuilder.GetIconFilename(PictureResourceName, ResourceCardType, visualType, skinId);

    public string GetFigureFilename() => GetFigureFilename(UsualVisualType, 0);

    public string GetFigureFilename(VisualType visualType, int skinId) =>
        ResourceAddressBuilder.GetFigureFilename(PictureResourceName, ResourceCardType, visualType, null, skinId);

    public string GetSpineFilename() => ResourceAddressBuilder.GetSpineFilename(ResourceName);

    /// <summary>The label of the scenario in which the card greets the player.</summary>
    public string GetGreetingLabel() => "greeting_" + ResourceName + ResourceCardType.ToAliasName();

    public virtual string GetVoiceFilename(VoiceKind kind) =>
        SerifOverwriteMaster.FindOverwrite(StockId, kind)?.GetVoiceFilename()
        ?? ResourceAddressBuilder.GetVoiceFilename(ResourceName, kind);
}
