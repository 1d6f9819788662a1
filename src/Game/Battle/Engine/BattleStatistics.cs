/*
 * Observe subscribes to the battle's messages and values, which then update the counters as they
 * arrive. HP changes are the exception: they gather in a list until CalculateDamage books them on
 * the combatant last given to SetActiveCharacter, so that call must come first. Save and Restore
 * carry the unbooked changes across an interruption. HashCode condenses the counters and the
 * player id into a token.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Quillfen.Game.Battle;

/// <summary>
/// One battle's counters, for the save file and the server. All but the actions are collected from messages.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class BattleStatistics : IDisposable
{
    /// <summary>
    /// Changes since the last CalculateDamage. Positive values are damage; others add nothing to
    /// the totals.
    /// </summary>
    private readonly List<int> _hpChanges = [];
    private CompositeDisposable _subscriptions = [];
    private BattleCharacter? _activeCharacter;

    [JsonProperty("maxOneCharacterAttackDamage")] public int MaxOneCharacterAttackDamage { get; private set; }
    [JsonProperty("maxOneCharacterDefencedDamage")] public int MaxOneCharacterDefencedDamage { get; private set; }
    [JsonProperty("maxAttackDamage")] public int MaxAttackDamage { get; private set; }
    [JsonProperty("maxDefencedDamage")] public int MaxDefencedDamage { get; private set; }
    [JsonProperty("totalAttackDamage")] public int TotalAttackDamage { get; private set; }
    [JsonProperty("totalDefenceDamage")] public int TotalDefenceDamage { get; private set; }
    [JsonProperty("clearTurn")] public int ClearTurn { get; private set; }
    [JsonProperty("maxGetView")] public int MaxGetView { get; private set; }
    [JsonProperty("maxStoreView")] public int MaxStoreView { get; private set; }
    [JsonProperty("totalStoreView")] public int TotalStoreView { get; private set; }
    [JsonProperty("totalUseView")] public int TotalUseView { get; private set; }
    [JsonProperty("totalEnemyUseView")] public int TotalEnemyUseView { get; private set; }
    [JsonProperty("maxComboCount")] public int MaxComboCount { get; private set; }

    /// <summary>How often each combatant died, by battle id.</summary>
    [JsonProperty("characterDeathCount")] public Dictionary<int, int> CharacterDeathCount { get; private set; } = [];

    [JsonProperty("enemyDeathCount")] public Dictionary<int, int> EnemyDeathCount { get; private set; } = [];

    /// <summary>
    /// The order is part of the token: moving, adding or dropping an entry changes the result of
    /// HashCode. The death counts are not included.
    /// </summary>
    private IEnumerable<int> Counters =>
    [
        MaxOneCharacterAttackDamage, MaxOneCharacterDefencedDamage, MaxAttackDamage, MaxDefencedDamage,
        TotalAttackDamage, TotalDefenceDamage, ClearTurn, MaxGetView, MaxStoreView, TotalStoreView, TotalUseView,
        TotalEnemyUseView, MaxComboCount,
    ];

    /// <summary>
    /// ClearTurn follows the latest turn, whereas the View and combo counters keep the highest
    /// value seen.
    /// </summary>
    public void Observe(BattleDataHolder battle) => _subscriptions =
    [
        Messenger.Subscribe<ChangeHpMessage>(message => _hpChanges.Add(message.ChangeValue)),
        battle.NowTurn.Subscribe(turn => ClearTurn = turn),
        battle.ViewHolder.ViewStatus.Subscribe(view => MaxStoreView = Math.Max(MaxStoreView, view)),
        Messenger.Subscribe<ViewMessage>(CountView),
        battle.ComboModel.NowCombo.Subscribe(combo => MaxComboCount = Math.Max(MaxComboCount, combo)),
        Messenger.Subscribe<CharacterDeathMessage>(message => CountDeath(message.DeathCharacter)),
    ];

    /// <summary>
    /// Ends the collecting; the counters keep their values and can still be read.
    /// </summary>
    public void Dispose() => _subscriptions.Dispose();

    public void SetActiveCharacter(BattleCharacter character) => _activeCharacter = character;

    /// <summary>Credits the actor with all damage dealt since the previous action.</summary>
    public void CalculateDamage()
    {
        // The count check also protects CountDamage, whose Max would throw on an empty list.
        if (_activeCharacter != null && _hpChanges.Count > 0)
        {
            CountDamage(_activeCharacter.IsEnemy);
        }

        // Cleared even when nobody was credited, so that the next actor does not inherit these
        // changes.
        _hpChanges.Clear();
    }

    /// <summary>Counts a death once, however often it is announced.</summary>
    public void CountDeath(BattleCharacter character)
    {
        // The mark sits on the combatant, so a further announcement is ignored for as long as it
        // stays set.
        if (character.IsFallCounted)
        {
            return;
        }

        character.IsFallCounted = true;
        var deaths = character.IsEnemy ? EnemyDeathCount : CharacterDeathCount;
        deaths[character.BattleId] = deaths.GetValueOrDefault(character.BattleId) + 1;
    }

    /// <inheritdoc cref="HashCode(int)"/>
    public string HashCode() => HashCode(UserProfile.Instance?.PlayerId ?? 0);

    /// <summary>The token with which the server checks the counters.</summary>
    public string HashCode(int playerId)
    {
        // Each counter is followed by an ampersand and the player id comes last: counters
        // beginning 120, 80 and player 7 give "120&80&" and so on up to "&7". The invariant
        // culture keeps the text equal on all devices.
        var text = new StringBuilder();
        foreach (var counter in Counters)
        {
            text.Append(CultureInfo.InvariantCulture, $"{counter}&");
        }

        text.Append(CultureInfo.InvariantCulture, $"{playerId}");
        return Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }

    /// <summary>
    /// Stores a copy, so clearing the list later leaves the saved progress intact.
    /// </summary>
    internal void Save(BattleProgress progress) => progress.UncreditedHpChanges = [.. _hpChanges];

    internal void Restore(BattleProgress progress) => _hpChanges.AddRange(progress.UncreditedHpChanges);

    private void CountDamage(bool isEnemy)
    {
        // Changes of 30, -10 and 50 give a total of 80 and a peak of 50. If all are negative, the
        // total is 0 and the negative peak loses against the stored maximum.
        var total = _hpChanges.Where(change => change > 0).Sum();
        var peak = _hpChanges.Max();
        // The side of the actor decides, not that of whoever was hit: everything during an enemy's
        // action counts as damage defended.
        if (isEnemy)
        {
            TotalDefenceDamage += total;
            MaxDefencedDamage = Math.Max(MaxDefencedDamage, total);
            MaxOneCharacterDefencedDamage = Math.Max(MaxOneCharacterDefencedDamage, peak);
            return;
        }

        TotalAttackDamage += total;
        MaxAttackDamage = Math.Max(MaxAttackDamage, total);
        MaxOneCharacterAttackDamage = Math.Max(MaxOneCharacterAttackDamage, peak);
    }

    private void CountView(ViewMessage message)
    {
        // A message without an invoker counts for the player's side.
        var isEnemy = message.Invoker?.IsEnemy == true;
        if (message.Use)
        {
            if (isEnemy)
            {
                TotalEnemyUseView += message.ChangeValue;
            }
            else
            {
                TotalUseView += message.ChangeValue;
            }

            return;
        }

        // Only the largest single gain leaves enemies out; the stored total below includes theirs.
        if (!isEnemy)
        {
            MaxGetView = Math.Max(message.ChangeValue, MaxGetView);
        }

        TotalStoreView += message.ChangeValue;
    }
}
