namespace Quillfen.Game.Office;

/// <summary>An upgrade of the office, bought once.</summary>
public class OfficeExtension : OfficeProduct
{
    /// <summary>What it adds to the room.</summary>
    public string GetPictureAddress() => $"office_extension_{ProductId}";
}
