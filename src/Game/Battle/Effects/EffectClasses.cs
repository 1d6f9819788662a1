namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>The effect classes that skills can name, each with the records of its parameters.</summary>
public static class EffectClasses
{
    static readonly Dictionary<string, EffectClass> Table = new EffectClass[]
    {
        EffectClass.Of<AllAttack>(),
        EffectClass.Of<BeforeSkillTriggerMultipleAttack, BeforeSkillTriggerMultipleAttack.Properties>(),
        EffectClass.Of<ChangeAgi, ChangeAgi.Properties>(),
        EffectClass.Of<ChangeHp, ChangeHp.Properties>(),
        EffectClass.Of<Critical, Critical.Properties>(),
        EffectClass.Of<Damage, Damage.Properties>(),
        EffectClass.Of<DamageLimit, DamageLimit.Properties>(),
        EffectClass.Of<DecideAutoSkill, DecideAutoSkill.Properties>(),
        EffectClass.Of<Heal, Heal.Properties>(),
        EffectClass.Of<HealMultipleDefence, HealMultipleDefence.Properties>(),
        EffectClass.Of<Hide>(),
        EffectClass.Of<HidePenetration>(),
        EffectClass.Of<ItemEffectMark>(),
        EffectClass.Of<MultipleAttack, MultipleAttack.Properties>(),
        EffectClass.Of<MultipleDefence, MultipleDefence.Properties>(),
        EffectClass.Of<Penetration>(),
        EffectClass.Of<Provocation>(),
        EffectClass.Of<RegistBuff, RegistBuff.Properties>(),
        EffectClass.Of<RegistBuffExecBuffed, RegistBuff.Properties>(),
        EffectClass.Of<Ressurection, Ressurection.Properties>(),
        EffectClass.Of<SpdDifferenceMultipleAttack, SpdDifferenceProperties>(),
        EffectClass.Of<SpdDifferenceMultipleDefence, SpdDifferenceProperties>(),
        EffectClass.Of<SpdRateEmitDefence, SpdRateEmitDefence.Properties>(),
        EffectClass.Of<TargetMark>(),
        EffectClass.Of<ViewStock, ViewStock.Properties>(),
        EffectClass.Of<Wait>(),
    }.ToDictionary(effect => effect.Name);

    public static IEnumerable<string> Names => Table.Keys;

    /// <summary>Null for a name that is not in the table.</summary>
    public static EffectClass? Find(string name) => Table.GetValueOrDefault(name);
}
