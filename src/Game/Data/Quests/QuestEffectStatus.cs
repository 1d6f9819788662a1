/*
 * Adds to a quest effect the choice whether it is selected.
 */
namespace Quillfen.Game.Quest.QuestEffect;

public sealed class QuestEffectStatus : QuestEffectEntity
{
    [JsonProperty("isSelected")] public bool IsSelected { get; set; }
}
