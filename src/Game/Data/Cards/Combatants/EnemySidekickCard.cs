/*
 * Gives a sidekick its own ID and takes its default figure from the base class with
 * VisualType.Stand; EnemyCard adds its stats and skills.
 */
namespace Quillfen.Game.Data;

public class EnemySidekickCard : EnemyCardBase
{
    [JsonProperty("enemySidekickCardId")]
    public int EnemySidekickCardId { get; set; }

    public override int CardId => EnemySidekickCardId;

    public override string GetFigureFilename() => GetFigureFilename(VisualType.Stand);

    /// <summary>A sidekick doesn't appear in battle.</summary>
    public override string GetSpineFilename() => "";
}
