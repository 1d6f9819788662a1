namespace Quillfen.Game.Gacha;

/// <summary>A character that can be exchanged for accumulated draws.</summary>
public class GachaLimitCharacter : Reward
{
    [JsonProperty("gachaId")]
    public int GachaId { get; set; }

    [JsonProperty("price")]
    public int Price { get; set; }

    /// <summary>Whether the player has the character, in any rank.</summary>
    public bool IsOwned() => Type == ResourceObjectType.HeroCard ? UserHeroCard.HasCard(ObjectId) : UserSidekickCard.HasCard(ObjectId);
}
