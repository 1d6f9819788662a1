namespace Quillfen.Game.Battle;

// What the order bar sees. As long as nobody watches, forecasts and previews cost nothing.
public sealed partial class BattleOrderModel : IDisposable
{
    Subject<OrderAnnouncement>? order;
    Subject<OrderAnnouncement>? nextOrder;
    Subject<BattleCharacter>? change;
    IDisposable? aiming;

    /// <summary>The actions left in this turn, after every change and while a skill is aimed.</summary>
    public Observable<OrderAnnouncement> OrderSubject => order ??= new Subject<OrderAnnouncement>();

    /// <summary>The forecast of the next turn.</summary>
    public Observable<OrderAnnouncement> NextOrderSubject => nextOrder ??= new Subject<OrderAnnouncement>();

    /// <summary>Everybody who loses an action.</summary>
    public Observable<BattleCharacter> ChangeListSubject => change ??= new Subject<BattleCharacter>();

    public void Subscribe() => aiming = Messenger.Subscribe<TargetMessage>(Preview);

    public void Dispose()
    {
        aiming?.Dispose();
        order?.Dispose();
        nextOrder?.Dispose();
        change?.Dispose();
        (aiming, order, nextOrder, change) = (null, null, null, null);
    }

    void Announce(bool isRunning)
    {
        if (!isRunning) AnnounceNext(isRunning);
        order?.OnNext(new OrderAnnouncement(isRunning, BattleOrder));
        if (isRunning) AnnounceNext(isRunning);
    }

    void AnnounceNext(bool isRunning) => nextOrder?.OnNext(new OrderAnnouncement(isRunning, DecideNextOrder()));

    void Preview(TargetMessage message)
    {
        if (order is null || BattleOrder.Count == 0 || !BattleDataHolder.Instance.IsBattleStart) return;
        if (message.SelectSkill is null)
        {
            order.OnNext(new OrderAnnouncement(true, SortCharacterListByAgi(BattleOrder)));
            AnnounceNext(isRunning: true);
        }
        else if (message.IsChangeAgiSkill())
        {
            order.OnNext(new OrderAnnouncement(true, GetPreview(message)));
        }
    }

    /// <summary>
    /// The order after the aimed skill: whoever acts now stays first, the rest follows by its new agility.
    /// </summary>
    List<BattleCharacter> GetPreview(TargetMessage message)
    {
        var agilities = new Dictionary<BattleCharacter, int>();
        var entries = new List<Entry>();
        foreach (var character in BattleOrder.Skip(1))
        {
            var agility = character.Data.GetModifiedAgi() + message.ChangeAgi(character);
            if (agilities.TryGetValue(character, out var earlier)) agility = Math.Min(earlier, agility);
            agilities[character] = agility;
            entries.Add(new Entry(character, agility, character.IsWait()));
        }
        return [BattleOrder[0], .. Sort(entries)];
    }

    /// <summary>Everybody once, by the agility left when this turn's actions are done.</summary>
    List<BattleCharacter> DecideNextOrder() =>
    [
        .. BattleDataHolder.Instance.GetLivingCharacters()
            .OrderByDescending(character =>
                character.Data.GetSpecifiedTurnAfterAgi(BattleOrder.Count(other => other == character)))
            .ThenBy(character => character.BattleId),
    ];
}
