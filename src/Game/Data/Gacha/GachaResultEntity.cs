namespace Quillfen.Game.Gacha;

/// <summary>One thing that was drawn.</summary>
public class GachaResultEntity
{
    public CardType Type { get; set; }

    public int Id { get; set; }

    public int Value { get; set; }

    public string IconAddress { get; set; } = "";

    public bool IsDuplicate { get; set; } = true;

    /// <summary>What a duplicate was turned into.</summary>
    public GachaResultEntity? DuplicateEntity { get; set; }
}
