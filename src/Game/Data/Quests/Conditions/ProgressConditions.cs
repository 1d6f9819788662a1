/*
 * Play conditions read from JSON, each answered in CheckPlayable from the user's own records: the
 * quest log, the sales log or the profile's tutorial flags.
 */
using Quillfen.Game.Tutorial;

namespace Quillfen.Game.Data.Playable.Condition;

/// <summary>The quest, or one that counts as the same, was cleared.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class QuestClear : ExecuteConditionBase
{
    [JsonProperty("questId")] public int QuestId { get; set; }

    public override bool CheckPlayable() => UserQuestLog.IsClearedQuest(QuestId);
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class SalesClear : ExecuteConditionBase
{
    [JsonProperty("salesId")] public int SalesId { get; set; }

    public override bool CheckPlayable() => UserSalesLog.IsClearedSales(SalesId);
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class TutorialClear : ExecuteConditionBase
{
    [JsonProperty("targetTutorial")] public TutorialType TargetTutorial { get; set; }

    /// <summary>
    /// Without a profile the condition fails. HasFlag wants all bits of the target set, so a target
    /// of zero passes for any profile.
    /// </summary>
    public override bool CheckPlayable() => UserProfile.Instance?.TutorialFlags.HasFlag(TargetTutorial) ?? false;
}
