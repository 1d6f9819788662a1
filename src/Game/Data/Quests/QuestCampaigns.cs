using System.Globalization;

namespace Quillfen.Game.Data;

/// <summary>A change to a quest that is announced on its banner and holds for a while.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class QuestCampaign
{
    private TimeText _startAt;
    private TimeText _endAt;

    [JsonProperty("descriptionTextKey")] public string DescriptionTextKey { get; set; } = "";
    [JsonProperty("startAt")] public string StartTimeString { get; set; } = "";
    [JsonProperty("endAt")] public string EndTimeString { get; set; } = "";

    public DateTimeOffset? StartAt => _startAt.InJapan(StartTimeString);
    public DateTimeOffset? EndAt => _endAt.InJapan(EndTimeString);

    public bool IsInTerm() => Term.IsOpen(StartAt, EndAt);

    /// <summary>The end as it is written in the record, in Japan time whatever the device's zone.</summary>
    public string GetEndTermString()
    {
        if (string.IsNullOrEmpty(EndTimeString))
        {
            return "";
        }

        var pattern = GameText.Get("UI_STAMINA_OVERWRITE_UNTIL");
        return WallClock.ParseDateString(EndTimeString)?.ToString(pattern, CultureInfo.InvariantCulture) ?? "";
    }
}

/// <summary>A temporary override of the stamina cost.</summary>
public sealed class QuestOverwriteStamina : QuestCampaign
{
    public const int NoOverwrite = -1;

    [JsonProperty("stamina")] public int Stamina { get; set; } = NoOverwrite;

    public bool IsActive => IsActiveAt(WallClock.Instance.NowUTC);

    public bool IsActiveAt(DateTimeOffset time) => Stamina != NoOverwrite && Term.IsOpen(time, StartAt, EndAt);
}

/// <summary>A notice that the quest's rewards are raised. The server raises them.</summary>
public sealed class QuestRewardUpRate : QuestCampaign;
