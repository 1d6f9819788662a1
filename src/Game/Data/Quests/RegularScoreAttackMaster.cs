/*
 * Keeps the score attack groups that the server sent last and picks from them the chapters that
 * run now or come next. Reload must run first; until then the queries return empty lists. Both
 * queries go through FindChapters, which takes at most one entry from each group, and the entries
 * judge their own term by the clock.
 */
namespace Quillfen.Game.Data;

/// <summary>The schedule of the regular score attack, from the server's last quest response.</summary>
public static class RegularScoreAttackMaster
{
    /// <summary>Null until a response contains it.</summary>
    public static List<RegularScoreAttackGroup>? ScoreAttackGroup { get; private set; }

    /// <summary>
    /// Replaces the whole schedule, so groups absent from the new response are gone.
    /// </summary>
    public static void Reload(JToken groups) =>
        ScoreAttackGroup = DataJson.Convert<List<RegularScoreAttackGroup>>(groups);

    public static bool IsOpenRegularScoreAttack() => GetNowActiveChapters().Count > 0;

    /// <summary>
    /// The term is checked again at each call, since an entry sent as current can end before the
    /// next response arrives.
    /// </summary>
    public static List<RegularScoreAttackChapterEntity> GetNowActiveChapters() =>
        FindChapters(group => group.Now is { } now && now.IsInTerm() ? now : null);

    /// <summary>
    /// Takes the entries as sent, without a look at their dates.
    /// </summary>
    public static List<RegularScoreAttackChapterEntity> GetNextChapters() => FindChapters(group => group.Next);

    /// <summary>
    /// OfType drops the nulls that the choice returns, and the last filter drops entries whose
    /// chapter is not in the master data. Of three groups, one without an entry and one with an
    /// unknown chapter, a single entry remains.
    /// </summary>
    private static List<RegularScoreAttackChapterEntity> FindChapters(
        Func<RegularScoreAttackGroup, RegularScoreAttackChapterEntity?> choose) =>
    [
        .. (ScoreAttackGroup ?? []).Select(choose)
            .OfType<RegularScoreAttackChapterEntity>()
            .Where(entry => entry.Chapter is not null),
    ];
}

[JsonObject(MemberSerialization.OptIn)]
public sealed class RegularScoreAttackGroup
{
    [JsonProperty("scoreAttackGroupId")] public int ScoreAttackGroupId { get; set; }
    [JsonProperty("now")] public RegularScoreAttackChapterEntity? Now { get; set; }
    [JsonProperty("next")] public RegularScoreAttackChapterEntity? Next { get; set; }
}

[JsonObject(MemberSerialization.OptIn)]
public sealed class RegularScoreAttackChapterEntity : ILimitable
{
    private TimeText _startAt;
    private TimeText _endAt;

    [JsonProperty("chapterId")] public int ChapterId { get; set; }
    [JsonProperty("bannerResourceName")] public string BannerResourceName { get; set; } = "";
    [JsonProperty("startAt")] public string StartTimeString { get; set; } = "";
    [JsonProperty("endAt")] public string EndTimeString { get; set; } = "";

    public DateTimeOffset? StartAt => _startAt.InJapan(StartTimeString);
    public DateTimeOffset? EndAt => _endAt.InJapan(EndTimeString);
    public ChapterMaster? Chapter => ChapterMaster.Find(ChapterId);

    public bool IsInTerm() => Term.IsOpen(StartAt, EndAt);

    public TimeSpan? GetRemainingTime() => Term.GetRemainingTime(EndAt);
}
