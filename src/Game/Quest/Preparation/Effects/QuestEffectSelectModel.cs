namespace Quillfen.Game.Quest.QuestEffect;

/// <summary>A quest's effects and which of them are on, while their window is open.</summary>
public sealed class QuestEffectSelectModel
{
    private readonly List<int> _selected;
    private readonly Subject<int> _added = new();
    private readonly Subject<int> _removed = new();

    /// <param name="nowSelectIds">Ids that belong to no effect are dropped.</param>
    public QuestEffectSelectModel(List<QuestEffectEntity> effects, IEnumerable<int> nowSelectIds)
    {
        SkillEffect = effects;
        _selected = [.. nowSelectIds.Where(id => FindEffect(id) is not null)];
    }

    public List<QuestEffectEntity> SkillEffect { get; }

    /// <summary>In the order in which they were switched on.</summary>
    public IReadOnlyList<int> NowSelectSkillIds => _selected;

    public Observable<int> Added => _added;

    public Observable<int> Removed => _removed;

    /// <summary>Fires on subscribing and after every change.</summary>
    public Observable<Unit> Changed => _added.Merge(_removed).AsUnitObservable().Prepend(Unit.Default);

    public List<int> GetSelectIds() => [.. _selected];

    public QuestEffectEntity? FindEffect(int skillId) => SkillEffect.Find(effect => effect.SkillId == skillId);

    public void AddId(int id)
    {
        _selected.Add(id);
        _added.OnNext(id);
    }

    public void RemoveId(int id)
    {
        if (_selected.Remove(id))
        {
            _removed.OnNext(id);
        }
    }

    public void AllRemove() => GetSelectIds().ForEach(RemoveId);
}
