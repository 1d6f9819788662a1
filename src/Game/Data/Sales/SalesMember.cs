namespace Quillfen.Game.Sales;

/// <summary>A member of a sales job: a hero or a sidekick, the other id being 0.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SalesMember
{
    [JsonProperty("heroCardId")] public int HeroCardId { get; set; }
    [JsonProperty("sidekickCardId")] public int SidekickCardId { get; set; }

    public static SalesMember CreateHeroMember(int heroId) => new() { HeroCardId = heroId };

    public static SalesMember CreateSidekickMember(int sidekickId) => new() { SidekickCardId = sidekickId };
}
