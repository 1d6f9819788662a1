using System.Collections;
using System.Numerics;
using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>
/// The live effects of a combatant in the order of their arrival. They are also listed by the moments and the questions
/// that concern them, so that a moment without anything to do costs nothing.
/// </summary>
public sealed class EffectList : IReadOnlyList<SkillEffectBase>
{
    static readonly int TimingCount = Enum.GetValues<EffectTiming>().Length;
    static readonly int QuestionCount = Enum.GetValues<StatusQuestion>().Length - 1;

    readonly SkillEffectBase[]?[] byTiming = new SkillEffectBase[]?[TimingCount];
    readonly SkillEffectBase[]?[] byQuestion = new SkillEffectBase[]?[QuestionCount];
    Subject<SkillEffectBase>? added;

    /// <summary>The effects as they are now. The array is never changed: whoever walks it may add and remove.</summary>
    public SkillEffectBase[] Snapshot { get; private set; } = [];

    public int Count => Snapshot.Length;

    /// <summary>Every effect that joins from now on.</summary>
    public Observable<SkillEffectBase> Added => added ??= new Subject<SkillEffectBase>();

    public SkillEffectBase this[int index] => Snapshot[index];

    public void Add(SkillEffectBase effect)
    {
        Change([.. Snapshot, effect]);
        added?.OnNext(effect);
    }

    public void Remove(SkillEffectBase effect)
    {
        if (!Contains(effect)) return;
        Change(Array.FindAll(Snapshot, other => other != effect));
        effect.OnLeft();
    }

    public bool Contains(SkillEffectBase effect) => Array.IndexOf(Snapshot, effect) >= 0;

    /// <summary>Who has something to do at the moment: debuffs last, each type in the order of arrival.</summary>
    public SkillEffectBase[] GetConcerned(EffectTiming timing) => byTiming[(int)timing] ??= ListConcerned(timing);

    /// <summary>Who may have an answer to the question, in the order of arrival.</summary>
    public SkillEffectBase[] GetAnswering(StatusQuestion question) =>
        byQuestion[BitOperations.TrailingZeroCount((int)question)] ??= ListAnswering(question);

    public IEnumerator<SkillEffectBase> GetEnumerator() => Snapshot.AsEnumerable().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    SkillEffectBase[] ListConcerned(EffectTiming timing) =>
        [.. Snapshot.Where(effect => effect.IsConcerned(timing)).OrderByDescending(effect => effect.GetStatusType())];

    SkillEffectBase[] ListAnswering(StatusQuestion question) =>
        Array.FindAll(Snapshot, effect => (effect.GetAnswers() & question) != 0);

    void Change(SkillEffectBase[] effects)
    {
        Snapshot = effects;
        Array.Clear(byTiming);
        Array.Clear(byQuestion);
    }
}
