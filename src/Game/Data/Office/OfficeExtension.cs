namespace Quillfen.Game.Office;

/// <summary>An upgrade of the office, bought once.</summary>
public class OfficeExtension : OfficeProduct;
