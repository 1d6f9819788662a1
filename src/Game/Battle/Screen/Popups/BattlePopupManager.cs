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

    private readonly Dictionary<int, PopupQueue> _queues = [];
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
        PopupPool Pool(Template template) => new(template, Object, battle.StartEnemyCount);
        (_damages, _heals, _statuses) = (Pool(DamagePopup), Pool(HealPopup), Pool(StatusPopup));
        (_equipSkills, _generals) = (Pool(EquipSkillPopup), Pool(GeneralPopup));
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
        if (_queues.TryGetValue(battleId, out var queue) && (!queue.IsEmitting || queue.Waiting.Count == 0))
        {
            EmitPopupLoop(queue).Forget();
        }
    }

    public void ForceEmitPopup(int battleId)
    {
        if (_queues.TryGetValue(battleId, out var queue))
        {
            EmitPopupLoop(queue).Forget();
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

    private async Task EmitPopupLoop(PopupQueue queue)
    {
        while (queue.Waiting.Count > 0)
        {
            queue.IsEmitting = true;
            if (queue.TakeNext(HoldsNames) is { } view)
            {
                view.Emit();
                await DelayScaled(view.DestroyTime * Pace);
            }
            else if (queue.IsHeld)
            {
                // Another hit's showing waits for the names already.
                return;
            }
            else
            {
                queue.IsHeld = true;
                await Until(() => !HoldsNames || queue.HasNumbers);
                queue.IsHeld = false;
            }
        }

        queue.Reset();
    }

    /// <summary>One combatant's popups, and what must not be queued again until they have all been shown.</summary>
    private sealed class PopupQueue
    {
        public List<BattlePopupBase> Waiting { get; } = [];

        public HashSet<string> PassiveSkillNames { get; } = [];

        public HashSet<SkillEffectBase> Statuses { get; } = [];

        public bool IsEmitting { get; set; }

        /// <summary>Only names are left, and they have to wait.</summary>
        public bool IsHeld { get; set; }

        public bool HasNumbers => Waiting.Exists(IsNumber);

        public BattlePopupBase? TakeNext(bool holdsNames)
        {
            var index = holdsNames ? Waiting.FindIndex(IsNumber) : 0;
            if (index < 0)
            {
                return null;
            }

            var next = Waiting[index];
            Waiting.RemoveAt(index);
            return next;
        }

        public void Reset()
        {
            IsEmitting = false;
            PassiveSkillNames.Clear();
            Statuses.Clear();
        }

        private static bool IsNumber(BattlePopupBase view) => view.Info is not ExecEquipSkillPopupInfo;
    }
}
