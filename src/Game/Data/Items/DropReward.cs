namespace Quillfen.Game.Data;

public class DropReward : Reward
{
    /// <summary>The chance of the drop.</summary>
    [JsonProperty("prob")]
    public float Prob { get; set; }
}
