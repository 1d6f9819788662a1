namespace Quillfen.Game.Data;

/// <summary>A notice about quests on the home screen, with its display period in Japan time.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class QuestNotice
{
    [JsonProperty("noticeTextKey")]
    public string NoticeTextKey { get; set; } = "";

    [JsonProperty("startAt")]
    public string StartAt { get; set; } = "";

    [JsonProperty("endAt")]
    public string EndAt { get; set; } = "";

    /// <summary>A date that is empty or cannot be read leaves that end open.</summary>
    public bool IsInTerm() => Term.IsOpen(WallClock.ParseJSTDateString(StartAt), WallClock.ParseJSTDateString(EndAt));
}
