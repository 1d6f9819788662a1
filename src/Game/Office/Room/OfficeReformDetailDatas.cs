namespace Quillfen.Game.Office.Room;

/// <summary>What the products of the office's store have improved, in the order of the note.</summary>
public sealed class OfficeReformDetailDatas
{
    public List<OfficeReformDetailEntry> Details { get; set; } = [];
}

public sealed record OfficeReformDetailEntry(int OfficeProductId, string DetailTextKey);
