namespace Quillfen.LocalServer.Rules;

/// <summary>The player's messages and their rewards (the present box).</summary>
public sealed class MessageBox(PlayerGame game)
{
    /// <summary>How many received messages are kept as history.</summary>
    private const int LogLength = 50;

    /// <summary>In stamina.</summary>
    private const int Consolation = 30;

    private MessageTable Messages => game.Player.Messages;
    private Table<UserMessage> Aside => game.Player.MessagesAside;

    /// <summary>With a clock that is far behind, a present would be over as soon as that is right again.</summary>
    private DateTimeOffset LatestTime => game.Player.Account.Value.LatestTime is var latest && latest > game.Now ? latest : game.Now;

    /// <summary>Adds one message for each reward of the recipe.</summary>
    public void Add(MessageRecipe message)
    {
        foreach (var reward in message.Rewards)
        {
            Add(message.Subject, message.Body, reward, message.Days);
        }
    }

    /// <summary>For who was in the middle of something that an update of the game has taken away.</summary>
    public void TellOfEnd(string what) => Add(new MessageRecipe
    {
        Subject = $"{what}中止のお知らせ",
        Body = $"スタミナ ×{Consolation}\n演目が変わり、途中だった{what}は、そこで終わりになりました。おわびの差し入れです。",
        Rewards = [new(ResourceObjectType.Stamina, 0, Consolation)],
    });

    /// <summary>For what was won before an update of the game took it away. It comes when the game has it again.</summary>
    public void Keep(Reward reward)
    {
        var present = new Reward(reward.Type, reward.ObjectId, reward.GetBonusIncludeValue());
        Add("おあずかりの品", "お渡しできずにいた、公演のおみやげです。お待たせしました。", present, days: null);
        PutAside();
    }

    /// <param name="days">Until the message expires; null for never.</param>
    /// <returns>The message's id.</returns>
    public int Add(string subject, string body, Reward reward, int? days)
    {
        var id = Messages.All.Concat(Aside.All).Select(one => one.MessageId).DefaultIfEmpty().Max() + 1;
        Messages.Put(id, new UserMessage
        {
            MessageId = id,
            Subject = subject,
            Body = TellCount(reward) + body,
            Reward = reward,
            ReceiveLimitAt = days is null ? "" : JapanTime.ToDisplay(LatestTime.AddDays(days.Value)),
            ReceivedAt = "",
        });
        return id;
    }

    /// <summary>
    /// Receives the messages whose rewards fit in the inventory. One that has expired since the client listed it is skipped.
    /// </summary>
    /// <returns>What the player got.</returns>
    public List<Reward> TakeAll(IEnumerable<int> ids)
    {
        var messages = ids.Distinct().Where(id => Messages.Find(id) is not null).Select(Find).ToList();
        return [.. messages.Where(message => message.Reward is { } reward && game.Inventory.HasRoomFor(reward)).SelectMany(Take)];
    }

    /// <returns>What the player got.</returns>
    /// <exception cref="Refusal">The message is unknown, too old or already received, or its reward doesn't fit.</exception>
    public List<Reward> Take(int id)
    {
        var message = Find(id);
        return message.Reward is { } reward && game.Inventory.HasRoomFor(reward) ? Take(message) : throw Refusal.TooMany();
    }

    /// <summary>
    /// Takes presents out of the box whose time is over, or whose reward an update of the game has taken away. None is deleted: they come
    /// back when the clock was wrong, or with the reward.
    /// </summary>
    public void PutAside()
    {
        foreach (var gone in Messages.All.Where(message => IsGone(message) && !IsLate(message)))
        {
            gone.ReceiveLimitAt = ""; // The days would pass while nobody can take it.
        }

        Move(Messages, Aside, Messages.All.Where(message => IsLate(message) || IsGone(message)));
        Move(Aside, Messages, Aside.All.Where(message => !IsLate(message) && !IsGone(message)));
    }

    public void RemoveOldHistory()
    {
        var opened = Messages.All.Where(message => message.ReceivedAt != "").OrderByDescending(message => message.ReceiveDate);
        foreach (var message in opened.Skip(LogLength).ToList())
        {
            Messages.Remove(message.MessageId);
        }
    }

    /// <summary>The client shows a present's icon without its count, so the words begin with that. What the game lacks has no name.</summary>
    private static string TellCount(Reward reward) => reward is { Type: ResourceObjectType.Item, Value: > 1 }
        ? FormattableString.Invariant($"{ItemMaster.Find(reward.ObjectId)?.Name} ×{reward.Value:N0}\n").TrimStart()
        : "";

    private List<Reward> Take(UserMessage message)
    {
        message.ReceivedAt = JapanTime.ToText(game.Now);
        return game.Inventory.Add(message.Reward!);
    }

    private UserMessage Find(int id)
    {
        var message = Messages.Find(id) ?? throw (Aside.Find(id) is not { } aside ? Refusal.BadInput()
            : IsLate(aside) ? Refusal.TooLate() : Refusal.NotNow());
        return message.ReceivedAt == "" ? message : throw Refusal.Used();
    }

    private bool IsLate(UserMessage message) =>
        message.ReceivedAt == "" && WallClock.ParseJSTDateString(message.ReceiveLimitAt) is { } limit && limit < game.Now;

    private static bool IsGone(UserMessage message) =>
        message is { ReceivedAt: "", Reward: { } reward } && !reward.Type.HasObject(reward.ObjectId);

    private static void Move(Table<UserMessage> from, Table<UserMessage> to, IEnumerable<UserMessage> messages)
    {
        foreach (var message in messages.ToList())
        {
            from.Remove(message.MessageId);
            to.Put(message.MessageId, message);
        }
    }
}
