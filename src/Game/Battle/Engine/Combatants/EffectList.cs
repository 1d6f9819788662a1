using System.Collections;
using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>
/// A combatant's live effects in order of arrival. They are also indexed by timing and by status question, so that
/// a timing that no effect uses costs nothing.
/// </summary>
public sealed class EffectList : IReadOnlyList<SkillEffectBase>
{
    private static readonly int TimingCount = Enum.GetValues<EffectTiming>().Length;
    private static readonly int QuestionCount = Enum.GetValues<StatusQuestion>().Length - 1;

    private readonly SkillEffectBase[]?[] _byTiming = new SkillEffectBase[]?[TimingCount];
    private readonly SkillEffectBase[]?[] _byQuestion = new SkillEffectBase[]?[QuestionCount];
    private Subject<SkillEffectBase>? _added;

    /// <summary>An immutable snapshot, safe to iterate while effects are added and removed.</summary>
    public SkillEffectBase[] Snapshot { get; private set; } = [];

    public int Count => Snapshot.Length;

    /// <summary>Emits each effect added after subscribing.</summary>
    public Observable<SkillEffectBase> Added => _added ??= new Subject<SkillEffectBase>();

    public SkillEffectBase this[int index] => Snapshot[index];

    public void Add(SkillEffectBase effect)
    {
        Change([.. Snapshot, effect]);
        _added?.OnNext(effect);
    }

    public void Remove(SkillEffectBase effect)
    {
        if (!Contains(effect))
        {
            return;
        }

        Change(Array.FindAll(Snapshot, other => other != effect));
        effect.OnLeft();
    }

    /// <summary>Whether an effect holds a link of the class.</summary>
    public bool Has<T>() where T : SkillEffectBase
    {
        foreach (var effect in Snapshot)
        {
            if (effect.HasClass<T>())
            {
                return true;
            }
        }

        return false;
    }

    public bool Contains(SkillEffectBase effect) => Array.IndexOf(Snapshot, effect) >= 0;

    /// <summary>The effects that act at a timing: debuffs last, each type in order of arrival.</summary>
    public SkillEffectBase[] GetConcerned(EffectTiming timing) => _byTiming[(int)timing] ??= ListConcerned(timing);

    /// <summary>The effects that may answer the question, in order of arrival.</summary>
    public SkillEffectBase[] GetAnswering(StatusQuestion question) =>
        _byQuestion[BitOperations.TrailingZeroCount((int)question)] ??= ListAnswering(question);

    public IEnumerator<SkillEffectBase> GetEnumerator() => Snapshot.AsEnumerable().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    // Mostly there is one or none, and nothing to sort.
    private SkillEffectBase[] ListConcerned(EffectTiming timing)
    {
        var concerned = Array.FindAll(Snapshot, effect => effect.IsConcerned(timing));
        return concerned.Length < 2 ? concerned : [.. concerned.OrderByDescending(effect => effect.GetStatusType())];
    }

    private SkillEffectBase[] ListAnswering(StatusQuestion question) =>
        Array.FindAll(Snapshot, effect => (effect.GetAnswers() & question) != 0);

    private void Change(SkillEffectBase[] effects)
    {
        Snapshot = effects;
        Array.Clear(_byTiming);
        Array.Clear(_byQuestion);
    }
}
