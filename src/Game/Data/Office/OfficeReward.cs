namespace Quillfen.Game.Office;

/// <summary>An office store product that is bought in a chosen quantity.</summary>
public class OfficeReward : OfficeProduct
{
    public List<Reward> Rewards = [];
}
