namespace Quillfen.LocalServer.Rules;

/// <summary>The box with letters and presents.</summary>
public sealed class PresentBox(PlayerGame game)
{
    /// <summary>Letters that were opened and are still shown.</summary>
    private const int LogLength = 50;

    private WholeTable<UserMessage> Letters => game.Player.Presents;

    /// <summary>Puts a letter into the box once for each of its presents.</summary>
    public void Add(Letter letter)
    {
        foreach (var reward in letter.Rewards)
        {
            var id = Letters.All.Select(one => one.MessageId).DefaultIfEmpty().Max() + 1;
            Letters.Save(id, new UserMessage
            {
                MessageId = id,
                Subject = letter.Subject,
                Body = letter.Body,
                Reward = reward,
                ReceiveLimitAt = JapanTime.ToDisplay(game.Now.AddDays(letter.Days)),
                ReceivedAt = "",
            });
        }
    }

    /// <summary>Takes what fits of the presents.</summary>
    public List<Reward> TakeAll(IEnumerable<int> ids)
    {
        var letters = ids.Distinct().Select(Find).ToList();
        return [.. letters.Where(letter => letter.Reward is { } reward && game.Bag.HasRoomFor(reward)).Select(Take)];
    }

    /// <exception cref="Refusal">There is no such present, or it was taken, or there is no room for it.</exception>
    public Reward Take(int id)
    {
        var letter = Find(id);
        return letter.Reward is { } reward && game.Bag.HasRoomFor(reward) ? Take(letter) : throw Refusal.TooMany();
    }

    /// <summary>Throws away what nobody took in time, and old letters.</summary>
    public void TidyUp()
    {
        foreach (var letter in Letters.All.Where(IsOver).ToList())
        {
            Letters.Remove(letter.MessageId);
        }

        var opened = Letters.All.Where(letter => letter.ReceivedAt != "").OrderByDescending(letter => letter.ReceiveDate);
        foreach (var letter in opened.Skip(LogLength).ToList())
        {
            Letters.Remove(letter.MessageId);
        }
    }

    private Reward Take(UserMessage letter)
    {
        letter.ReceivedAt = JapanTime.ToText(game.Now);
        Letters.Save(letter.MessageId, letter);
        game.Bag.Add(letter.Reward!);
        return letter.Reward!;
    }

    private UserMessage Find(int id)
    {
        var letter = Letters.Find(id);
        if (letter is null || IsOver(letter))
        {
            throw Refusal.BadInput();
        }

        return letter.ReceivedAt == "" ? letter : throw Refusal.Used();
    }

    private bool IsOver(UserMessage letter) =>
        letter.ReceivedAt == "" && WallClock.ParseJSTDateString(letter.ReceiveLimitAt) is { } limit && limit < game.Now;
}
