using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>
/// Shows the popups over the combatants. A number rises in the frame in which its HP change, with a word above and a status below
/// it; further texts follow at a fixed pace. Names of passive skills give way to everything that is to be read or watched.
/// </summary>
public sealed class BattlePopupManager : Component, IBattlePopups, IBattleView
{
    /// <summary>The share of a popup's time after which the next text appears.</summary>
    private const float Pace = 0.8f;

    /// <summary>In world units, between popups that rise together.</summary>
    private const float LineHeight = 0.5f;

    /// <summary>In world units: from here a name rises to a boss's health bar and not across it.</summary>
    private const float HighestNameBelowBar = 3.25f;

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

    /// <summary>Queues a number. Those of one moment are summed up in one popup.</summary>
    public void SetPopup(BattleCharacterData over, BattlePopupInfo info, BattlePopupCategory category)
    {
        var isHeal = category == BattlePopupCategory.Heal;
        BattlePopupBase? sum = isHeal ? QueueOf(over).Find<HealPopup>() : QueueOf(over).Find<DamagePopup>();
        if (info is NumberPopupInfo number && sum?.Info is NumberPopupInfo collected)
        {
            sum.Set(collected.Plus(number));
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

    /// <summary>Queues a word. Each part of a hit may ask for the same one.</summary>
    public void SetGeneralPopup(BattleCharacterData over, string textKey)
    {
        var info = new GeneralPopupInfo(textKey);
        if (!string.IsNullOrEmpty(textKey) && !QueueOf(over).Waiting.Exists(view => view.Info == info))
        {
            Enqueue(_generals, over, info);
        }
    }

    public void StartEmitPopup(int battleId)
    {
        if (_queues.TryGetValue(battleId, out var queue))
        {
            queue.IsStarted = queue.Waiting.Count > 0;
        }
    }

    public void ForceEmitPopup(int battleId)
    {
        StartEmitPopup(battleId);
        if (_queues.TryGetValue(battleId, out var queue))
        {
            queue.NextAt = 0;
        }
    }

    protected override void OnFrame()
    {
        var now = GameHost.Current.Time.ScaledNow;
        foreach (var queue in _queues.Values)
        {
            if (queue.IsDue(now, HoldsNames))
            {
                var next = queue.TakeNext();
                Emit(next);
                queue.NextAt = now + (next[0].DestroyTime * Pace);
            }
        }
    }

    /// <summary>Lets popups rise together, the number at the usual height.</summary>
    private static void Emit(List<BattlePopupBase> fromTop)
    {
        var usual = Math.Max(0, fromTop.FindIndex(static view => view.Info is NumberPopupInfo));
        for (var line = 0; line < fromTop.Count; line++)
        {
            fromTop[line].Place.Position += new Vector2(0, (usual - line) * LineHeight);
            fromTop[line].Emit();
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

    /// <summary>One combatant's popups, and what must not be queued again until all have been shown.</summary>
    private sealed class PopupQueue
    {
        public List<BattlePopupBase> Waiting { get; } = [];

        public HashSet<string> PassiveSkillNames { get; } = [];

        public HashSet<SkillEffectBase> Statuses { get; } = [];

        /// <summary>Whether the texts that wait may be shown.</summary>
        public bool IsStarted { get; set; }

        /// <summary>The second of game time from which on the next text may follow. Numbers don't wait for it.</summary>
        public double NextAt { get; set; }

        public bool IsDue(double now, bool holdsNames) =>
            Waiting.Exists(static view => view.Info is NumberPopupInfo)
            || (IsStarted && now >= NextAt && HasText(holdsNames));

        public T? Find<T>() => Waiting.OfType<T>().FirstOrDefault();

        /// <summary>What rises together, from the top. A name comes alone, when nothing else waits.</summary>
        public List<BattlePopupBase> TakeNext()
        {
            BattlePopupBase?[] lines = [Find<GeneralPopup>(), Find<DamagePopup>(), Find<HealPopup>(), Find<StatusPopup>()];
            List<BattlePopupBase> next = [.. lines.OfType<BattlePopupBase>()];
            if (next.Count == 0)
            {
                next.Add(Waiting[0]);
            }

            Waiting.RemoveAll(next.Contains);
            if (Waiting.Count == 0)
            {
                IsStarted = false;
                PassiveSkillNames.Clear();
                Statuses.Clear();
            }

            return next;
        }

        private bool HasText(bool holdsNames) =>
            holdsNames ? Waiting.Exists(static view => view.Info is not ExecEquipSkillPopupInfo) : Waiting.Count > 0;
    }
}
