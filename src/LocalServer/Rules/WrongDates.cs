namespace Quillfen.LocalServer.Rules;

/// <summary>
/// What was played while the computer's clock was ahead has left dates that are ahead as well. They come back with the clock, and one
/// that still lies further ahead than the rules can bring about counts as now.
/// </summary>
public sealed class WrongDates(PlayerGame game)
{
    /// <summary>How far the clock has gone back since the records were last saved; never negative.</summary>
    private readonly TimeSpan _back = Max(game.Player.Account.Value.LastSaved - game.Now, TimeSpan.Zero);

    public void Correct()
    {
        NoteLatestTime();
        CorrectDays();
        CorrectStamina();
        CorrectOffice();
        CorrectSales();
    }

    private void NoteLatestTime()
    {
        var account = game.Player.Account.Value;
        if (_back > TimeSpan.Zero)
        {
            account.LatestTime = Max(account.LatestTime, account.LastSaved);
        }
    }

    private void CorrectDays()
    {
        var (last, today) = (game.Player.Account.Value.LastDay, JapanTime.Day(game.Now));
        if (last > today)
        {
            DailyReset.ChangeDay(game, last, today);
        }
    }

    private void CorrectStamina()
    {
        var stamina = game.Player.Stamina.Value;
        stamina.RepairAt = FindRight(stamina.RepairAt, game.Stamina.TimeToFill) ?? stamina.RepairAt;
    }

    private void CorrectOffice()
    {
        var reward = game.Player.OfficeTimeReward.Value;
        if (FindRight(reward.FillAtStr, TimeSpan.FromHours(game.Content.Office.Hours)) is { } ready)
        {
            (reward.FillAtStr, reward.StartAtStr) = (ready, FindRight(reward.StartAtStr, TimeSpan.Zero) ?? reward.StartAtStr);
        }
    }

    private void CorrectSales()
    {
        foreach (var slot in game.Player.SalesSlots.All)
        {
            var end = FindRight(slot.EndAt, TimeSpan.FromSeconds(SalesMaster.Find(slot.SalesId)?.RequiredTime ?? 0));
            var received = FindRight(slot.PrevReceivedAt, TimeSpan.Zero);
            if (end is not null || received is not null)
            {
                slot.StartAt = FindRight(slot.StartAt, TimeSpan.Zero) ?? slot.StartAt;
                (slot.EndAt, slot.PrevReceivedAt) = (end ?? slot.EndAt, received ?? slot.PrevReceivedAt);
            }
        }
    }

    /// <summary>Null for a date that is right already.</summary>
    /// <param name="longest">How far ahead the rules can set the date.</param>
    private string? FindRight(string? text, TimeSpan longest)
    {
        if (WallClock.ParseDateString(text) is not { } date || date <= game.Now || (_back == TimeSpan.Zero && date - game.Now <= longest))
        {
            return null;
        }

        var right = date - _back;
        return JapanTime.ToText(right - game.Now <= longest ? right : game.Now);
    }

    private static T Max<T>(T one, T other) where T : IComparable<T> => one.CompareTo(other) > 0 ? one : other;
}
