using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>What stands in everybody's profile.</summary>
internal sealed class ProfileRecipe : Recipe
{
    public string Voice { get; set; } = "";
    public string Picture { get; set; } = "";

    /// <summary>What the clothes are called that every hero has beside the first ones.</summary>
    public string SecondClothes { get; set; } = "";

    /// <summary>The temper of each of the player's voices, with what actor the profile names.</summary>
    public JObject PlayerVoices { get; set; } = [];

    /// <summary>Before the names of what is bought for real money.</summary>
    public string Package { get; set; } = "";
}
