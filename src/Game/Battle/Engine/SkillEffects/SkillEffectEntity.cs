namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// An effect as a skill holds it: a template that is cloned for each receiver, with the conditions for sending it.
/// </summary>
public sealed class SkillEffectEntity(SkillEffectBase effect, IReadOnlyList<EffectTrigger>? triggers)
{
    public SkillEffectBase SkillEffectBase { get; } = effect;

    public IReadOnlyList<EffectTrigger> Triggers { get; } = triggers ?? [];

    public bool CheckTrigger(BattleCharacter? invoker, BattleCharacter? receiver) =>
        Triggers.CheckAll(invoker, receiver, SkillEffectBase);
}
