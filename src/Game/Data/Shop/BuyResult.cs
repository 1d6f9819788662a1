/*
 * Carries the outcome of a purchase as read from JSON, split into the product gained and the
 * currency spent. The setters are private, so the values come from the deserializer, which reaches
 * them through their JsonProperty attributes.
 */
namespace Quillfen.Game.Data;

/// <summary>What a purchase brought and what it cost, each with the amounts held before and after.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class BuyResult
{
    /// <summary>
    /// Stays null when the JSON has no rewardInfo, so check it before reading the amounts.
    /// </summary>
    [JsonProperty("rewardInfo")]
    public ProductInformation? ProductInfo { get; private set; }

    [JsonProperty("currencyInfo")]
    public CurrencyInformation? CurrencyInfo { get; private set; }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class ProductInformation
    {
        [JsonProperty("reward")]
        public Reward? Product { get; private set; }

        [JsonProperty("before")]
        public int BeforeHasValue { get; private set; }

        [JsonProperty("after")]
        public int AfterHasValue { get; private set; }
    }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class CurrencyInformation
    {
        [JsonProperty("currency")]
        public Currency? Currency { get; private set; }

        /// <summary>
        /// With 500 here and 380 in AfterHasValue, the purchase cost 120.
        /// </summary>
        [JsonProperty("before")]
        public int BeforeHasValue { get; private set; }

        [JsonProperty("after")]
        public int AfterHasValue { get; private set; }
    }
}
