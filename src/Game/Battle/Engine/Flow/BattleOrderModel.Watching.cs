namespace Quillfen.Game.Battle;

// The observables for the order bar. Forecasts and previews are computed only while there are subscribers.
public sealed partial class BattleOrderModel : IDisposable
{
    private Subject<OrderAnnouncement>? _order;
    private Subject<OrderAnnouncement>? _nextOrder;
    private Subject<BattleCharacter>? _change;
    private IDisposable? _aiming;

    /// <summary>The actions left in this turn, after every change and while a skill is aimed.</summary>
    public Observable<OrderAnnouncement> OrderSubject => _order ??= new Subject<OrderAnnouncement>();

    /// <summary>The forecast of the next turn.</summary>
    public Observable<OrderAnnouncement> NextOrderSubject => _nextOrder ??= new Subject<OrderAnnouncement>();

    /// <summary>Emits each combatant that loses an action.</summary>
    public Observable<BattleCharacter> ChangeListSubject => _change ??= new Subject<BattleCharacter>();

    public void Subscribe() => _aiming = Messenger.Subscribe<TargetMessage>(Preview);

    public void Dispose()
    {
        _aiming?.Dispose();
        _order?.Dispose();
        _nextOrder?.Dispose();
        _change?.Dispose();
        (_aiming, _order, _nextOrder, _change) = (null, null, null, null);
    }

    private void Announce(bool isRunning)
    {
        if (!isRunning)
        {
            AnnounceNext(isRunning);
        }

        _order?.OnNext(new OrderAnnouncement(isRunning, [.. BattleOrder]));
        if (isRunning)
        {
            AnnounceNext(isRunning);
        }
    }

    private void AnnounceNext(bool isRunning) =>
        _nextOrder?.OnNext(new OrderAnnouncement(isRunning, DecideNextOrder()));

    private void Preview(TargetMessage message)
    {
        if (_order is null || BattleOrder.Count == 0 || !BattleDataHolder.Instance.IsBattleStart)
        {
            return;
        }

        if (message.SelectSkill is null)
        {
            // The one who acts stays first, even if others have become faster since the action began.
            var actor = BattleOrder[0];
            var order = SortCharacterListByAgi(BattleOrder);
            order.Remove(actor);
            _order.OnNext(new OrderAnnouncement(true, [actor, .. order]));
            AnnounceNext(isRunning: true);
        }
        else if (message.IsChangeAgiSkill())
        {
            _order.OnNext(new OrderAnnouncement(true, GetPreview(message)));
        }
    }

    /// <summary>
    /// The order after the aimed skill: the current actor stays first, the rest is sorted by the new agility.
    /// </summary>
    private List<BattleCharacter> GetPreview(TargetMessage message)
    {
        var agilities = new Dictionary<BattleCharacter, int>();
        var entries = new List<Entry>();
        foreach (var character in BattleOrder.Skip(1))
        {
            var agility = character.Data.GetModifiedAgi() + message.ChangeAgi(character);
            if (agilities.TryGetValue(character, out var earlier))
            {
                agility = Math.Min(earlier, agility);
            }

            agilities[character] = agility;
            entries.Add(new Entry(character, agility, character.IsWait()));
        }

        return [BattleOrder[0], .. Sort(entries)];
    }

    /// <summary>The next turn's order: everybody once, by their agility after this turn's actions.</summary>
    private List<BattleCharacter> DecideNextOrder() =>
    [
        .. BattleDataHolder.Instance.GetLivingCharacters()
            .OrderByDescending(character => character.Data.GetSpecifiedTurnAfterAgi(CountActions(character)))
            .ThenBy(character => character.BattleId),
    ];
}
