/*
 * Records finished tutorials by type; UserProfile sets a flag at once, before the server has
 * confirmed it.
 */
namespace Quillfen.Game.Tutorial;

/// <summary>Which tutorials the player has finished.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class TutorialFlags
{
    [JsonProperty("statuses")]
    public Dictionary<TutorialType, bool> Statuses { get; set; } = [];

    /// <summary>
    /// A tutorial without an entry counts as unfinished.
    /// </summary>
    public bool HasFlag(TutorialType tutorial) => Statuses.GetValueOrDefault(tutorial);

    public void SetFlags(TutorialType tutorial, bool isFinished) => Statuses[tutorial] = isFinished;
}
