namespace Quillfen.Game.Data;

// Who holds something out has the face beside the middle of the picture.
public partial class CardPositionMaster
{
    /// <summary>Has a figure stand with its face, and not with the middle of its picture, where it is placed.</summary>
    /// <param name="address">The figure's.</param>
    public static void CenterFace(Place figure, string address) =>
        figure.Pivot = figure.Pivot with { X = 0.5f + (FindFaceAside(address) / figure.Size.X) };

    /// <summary>
    /// The pixels of its picture by which a face lies right of the middle, 0 for a figure without placements. The detail view brings
    /// every face to the middle, so its placement tells.
    /// </summary>
    public static float FindFaceAside(string address) =>
        FindPositionInfo(CharacterDicingImage.GetPattern(address), DisplayType.CharacterDetail) is { } place ? -place.X / place.Scale : 0;
}
