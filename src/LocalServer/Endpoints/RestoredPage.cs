namespace Quillfen.LocalServer.Endpoints;

/// <summary>The page that tells a player that the records were damaged, and from when those are that have taken their place.</summary>
public static class RestoredPage
{
    /// <summary>Lies among the delivered pages. The number is the time in minutes since 1970.</summary>
    public const string Route = "/content/pages/restored/{minute:int:min(0)}";

    /// <returns>The page's address; null when there is nothing to tell.</returns>
    public static string? Take(PlayerGame game, RequestIds ids)
    {
        var account = game.Player.Account.Value;
        if (account.RestoredTo is not { } time || (account.RestoredRequest is { } told && !ids.IsLost(told)))
        {
            return null;
        }

        account.RestoredRequest = ids.Own;
        return FormattableString.Invariant($"pages/restored/{time.ToUnixTimeSeconds() / 60}");
    }

    public static string Write(int minute) => $"""
        <!doctype html><meta charset="utf-8"><title>お知らせ</title>
        <h1>控えの記録から再開します</h1>
        <p>これまでの記録が読めなくなっていたため、控えに切りかえました。</p>
        <p>{JapanTime.ToDisplay(DateTimeOffset.FromUnixTimeSeconds(minute * 60L))} までの記録が残っています。それよりあとに遊んだ分は、もどせませんでした。</p>
        """;
}
