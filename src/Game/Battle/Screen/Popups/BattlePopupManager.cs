using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>
/// Keeps a queue of popups for every combatant and shows each queue at a fixed pace, side by side with the others. Names of
/// passive skills give way to everything that is to be read or watched.
/// </summary>
public sealed class BattlePopupManager : Component, IBattlePopups, IBattleView
{
    /// <summary>The share of a popup's time after which the next one appears.</summary>
    private const float Pace = 0.8f;

    /// <summary>In world units: from here a name rises to a boss's health bar and not across it.</summary>
    private const float HighestNameBelowBar = 3.25f;

    private readonly Dictionary<int, PopupQueue> _queues = [];

    /// <summary>Those in which only names are left that have to give way.</summary>
    private readonly HashSet<PopupQueue> _held = [];
    private bool _isSkillHeld;
    private PopupPool? _damages, _heals, _statuses, _equipSkills, _generals;

    [Fill] public BattleCutinPresenter Presenter { get; set; } = null!;
    [Fill] public Template DamagePopup { get; set; } = null!;
    [Fill] public Template HealPopup { get; set; } = null!;
    [Fill] public Template StatusPopup { get; set; } = null!;
    [Fill] public Template EquipSkillPopup { get; set; } = null!;
    [Fill] public Template GeneralPopup { get; set; } = null!;

    private bool HoldsNames => _isSkillHeld || Presenter.NowPlayDirector != null;

    public Task Prepare(BattleDataHolder battle)
    {
        Messenger.Subscribe<DraggingSkillMessage>(message => _isSkillHeld = message.IsDragging, Object);
        PopupPool Pool(Template template, float highest = float.MaxValue) => new(template, Object, battle.StartEnemyCount, highest);
        (_damages, _heals, _statuses, _generals) = (Pool(DamagePopup), Pool(HealPopup), Pool(StatusPopup), Pool(GeneralPopup));
        _equipSkills = Array.Exists(battle.EnemyList, static enemy => enemy.IsBoss)
            ? Pool(EquipSkillPopup, HighestNameBelowBar)
            : Pool(EquipSkillPopup);
        return Task.CompletedTask;
    }

    public void SetPopup(BattleCharacterData over, SkillEffectBase effect, BattlePopupCategory category)
    {
        if (BattlePopupInfo.Create(effect) is { } info)
        {
            SetPopup(over, info, category);
        }
    }

    public void SetHealPopup(BattleCharacterData over, int value) => SetPopup(over, new HealPopupInfo(value), BattlePopupCategory.Heal);

    /// <summary>Queues a number. HP changes that wait to be shown are summed up in one popup.</summary>
    public void SetPopup(BattleCharacterData over, BattlePopupInfo info, BattlePopupCategory category)
    {
        var isHeal = category == BattlePopupCategory.Heal;
        var sum = QueueOf(over).Waiting.FirstOrDefault(view => view.Info is ChangeHPPopupInfo && (view is HealPopup) == isHeal);
        if (info is ChangeHPPopupInfo change && sum?.Info is ChangeHPPopupInfo collected)
        {
            sum.Set(new ChangeHPPopupInfo(collected.Value + change.Value));
            return;
        }

        Enqueue(isHeal ? _heals : _damages, over, info);
    }

    public void SetPopup(BattleCharacterData over, IReadOnlyList<SkillEffectBase> statuses)
    {
        foreach (var status in statuses)
        {
            if (IsShown(status) && QueueOf(over).Statuses.Add(status))
            {
                Enqueue(_statuses, over, new StatusPopupInfo(status));
            }
        }
    }

    public void SetPopup(BattleCharacterData over, string skillName)
    {
        if (!string.IsNullOrEmpty(skillName) && QueueOf(over).PassiveSkillNames.Add(skillName))
        {
            Enqueue(_equipSkills, over, new ExecEquipSkillPopupInfo(skillName));
        }
    }

    public void SetGeneralPopup(BattleCharacterData over, string textKey)
    {
        if (!string.IsNullOrEmpty(textKey))
        {
            Enqueue(_generals, over, new GeneralPopupInfo(textKey));
        }
    }

    public void StartEmitPopup(int battleId)
    {
        if (_queues.TryGetValue(battleId, out var queue))
        {
            Start(queue);
        }
    }

    public void ForceEmitPopup(int battleId)
    {
        if (_queues.TryGetValue(battleId, out var queue))
        {
            EmitPopupLoop(queue).Forget();
        }
    }

    protected override void OnFrame()
    {
        if (_held.Count > 0 && !HoldsNames)
        {
            var queues = _held.ToArray();
            _held.Clear();
            Array.ForEach(queues, Start);
        }
    }

    private static bool IsShown(SkillEffectBase status) => status.HasStatus()
        && (!status.GetPersistence() || status.GetIsDisplayPersistenceStatus());

    private void Enqueue(PopupPool? pool, BattleCharacterData over, BattlePopupInfo info)
    {
        if (pool?.Take(over) is { } view)
        {
            view.Set(info);
            QueueOf(over).Waiting.Add(view);
        }
    }

    private PopupQueue QueueOf(BattleCharacterData over) =>
        _queues.TryGetValue(over.BattleId, out var queue) ? queue : _queues[over.BattleId] = new PopupQueue();

    private void Start(PopupQueue queue)
    {
        if (!queue.IsEmitting || queue.Waiting.Count == 0)
        {
            EmitPopupLoop(queue).Forget();
        }
    }

    /// <summary>Shows what waits, one after the other. A popup that is forced begins another round beside the one under way.</summary>
    private async Task EmitPopupLoop(PopupQueue queue)
    {
        while (queue.TakeNext(HoldsNames) is { } view)
        {
            queue.IsEmitting = true;
            view.Emit();
            await DelayScaled(view.DestroyTime * Pace);
        }

        queue.IsEmitting = false;
        if (queue.Waiting.Count > 0)
        {
            _held.Add(queue);
            return;
        }

        queue.PassiveSkillNames.Clear();
        queue.Statuses.Clear();
    }

    /// <summary>One combatant's popups, and what must not be queued again until they have all been shown.</summary>
    private sealed class PopupQueue
    {
        public List<BattlePopupBase> Waiting { get; } = [];

        public HashSet<string> PassiveSkillNames { get; } = [];

        public HashSet<SkillEffectBase> Statuses { get; } = [];

        public bool IsEmitting { get; set; }

        /// <summary>Null when nothing waits but names that are held back.</summary>
        public BattlePopupBase? TakeNext(bool holdsNames)
        {
            var next = Waiting.Find(view => !holdsNames || view.Info is not ExecEquipSkillPopupInfo);
            if (next is not null)
            {
                Waiting.Remove(next);
            }

            return next;
        }
    }
}
