namespace Quillfen.Game.Gacha;

/// <summary>The server's response to one draw.</summary>
public class GachaResult
{
    public List<GachaResultEntity> Results { get; set; } = [];

    public bool IsTenGacha { get; set; }

    /// <summary>What drawing again costs.</summary>
    public GachaPrice? Price { get; set; }

    public int GachaId { get; set; }
}
