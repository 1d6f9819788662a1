/*
 * Resolves the effect name written in skill data to an entry that ties together the effect class
 * and the record types its parameters are read into. The table is built once, when its static
 * field is initialised, and is only read afterwards, so it carries no battle state. Find looks up
 * one name and answers null for an unknown one, which leaves the reaction to the caller, while
 * Names exposes the keys. A new effect class stays out of reach of data until it has an entry
 * here, as is the case for Reflect; abstract bases such as PoweredDamage and SpeedChance have
 * none.
 */
namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// The effect classes that skills can name, each with the records of its parameters, by folder. What acts once on
/// arrival derives from <see cref="ImmediateEffect"/>, what changes its holder while it lasts from
/// <see cref="StatusEffect"/>, everything else from <see cref="EffectDecorator"/>; many families have a base of their
/// own.
/// </summary>
public static class EffectClasses
{
    /// <summary>
    /// The type arguments are the effect, the record behind Property and, where there is a third,
    /// the record behind InheritanceProperty. NowViewDamage, for example, pairs Damage.Properties
    /// with its own InheritanceProperties, and CalcPowerMult casts InheritanceProperty to exactly
    /// that type, so swapping or dropping an argument still compiles but breaks the cast in battle.
    /// Records may be shared: five cost effects use NeedViewStatus.Properties, so a changed JSON
    /// name there affects all five. Order does not matter to Find, but names must be unique:
    /// ToDictionary throws on a duplicate, and the failure then surfaces as a
    /// TypeInitializationException when the table is first needed.
    /// </summary>
    private static readonly Dictionary<string, EffectClass> Table = new EffectClass[]
    {
        // Actions: who acts when, and who acts out of turn.
        EffectClass.Of<CounterAttack, CounterAttack.Properties>(),
        EffectClass.Of<DeleteTurn, ValueProperties>(),
        EffectClass.Of<MoreTurn, ValueProperties>(),
        EffectClass.Of<MoreTurnExecBeforeSkill, ValueProperties>(),
        EffectClass.Of<OwnAttack, OwnAttack.Properties>(),
        EffectClass.Of<RandomTeamAttack>(),
        EffectClass.Of<TeamAttackRandomEnemy, TeamAttackRandomEnemy.Properties>(),

        // Choices: the skills and targets that combatants choose by themselves.
        EffectClass.Of<AimBossCharacter, TargetWeightChange.Properties>(),
        EffectClass.Of<AimHighestAtkCharacter, TargetWeightChange.Properties>(),
        EffectClass.Of<AimHighestBuffCountCharacter, TargetWeightChange.Properties>(),
        EffectClass.Of<AimHighestDebuffCountCharacter, TargetWeightChange.Properties>(),
        EffectClass.Of<AimHighestHPCharacter, TargetWeightChange.Properties>(),
        EffectClass.Of<AimHighestSpdCharacter, TargetWeightChange.Properties>(),
        EffectClass.Of<AimHighestTurnViewChargeCharacter, TargetWeightChange.Properties>(),
        EffectClass.Of<AimHighestTurnViewConsumeCharacter, TargetWeightChange.Properties>(),
        EffectClass.Of<AimLowestBuffCountCharacter, TargetWeightChange.Properties>(),
        EffectClass.Of<AimLowestDebuffCountCharacter, TargetWeightChange.Properties>(),
        EffectClass.Of<AimLowestHPCharacter, TargetWeightChange.Properties>(),
        EffectClass.Of<AimLowestSpdCharacter, TargetWeightChange.Properties>(),
        EffectClass.Of<AimMostDamagedCharacter, TargetWeightChange.Properties>(),
        EffectClass.Of<
            AimPositionIdCharacter,
            TargetWeightChange.Properties,
            AimPositionIdCharacter.InheritanceProperties>(),
        EffectClass.Of<ChangeSkillProbElapseTurnEnd, ChangeSkillProve.Properties>(),
        EffectClass.Of<ChangeSkillProve, ChangeSkillProve.Properties>(),
        EffectClass.Of<DecideAutoSkill, ValueProperties>(),
        EffectClass.Of<TriggerDecideAutoSkill, ValueProperties>(),
        EffectClass.Of<TurnDecideAutoSkill, ValueProperties, TurnDecideAutoSkill.InheritanceProperties>(),

        // Damage: hits, and the statuses of both sides that modify them.
        EffectClass.Of<AbsorbDamage, Damage.Properties, AbsorbDamage.InheritanceProperties>(),
        EffectClass.Of<AddMultDamage, Damage.Properties, AddMultDamage.InheritanceProperties>(),
        EffectClass.Of<AllAttack>(),
        EffectClass.Of<BeforeSkillTriggerMultipleAttack, MultProperties>(),
        EffectClass.Of<Burst, Burst.Properties>(),
        EffectClass.Of<ChangeViewDamage, Damage.Properties, ChangeViewDamage.InheritanceProperties>(),
        EffectClass.Of<ComboDamage, Damage.Properties, ComboDamage.InheritanceProperties>(),
        EffectClass.Of<Critical, SpeedChance.Properties>(),
        EffectClass.Of<Damage, Damage.Properties>(),
        EffectClass.Of<DamageLimit, DamageLimit.Properties>(),
        EffectClass.Of<ElementMultAdd, ElementMultAdd.Properties>(),
        EffectClass.Of<ElementPenetrateDamage, Damage.Properties, ElementPenetrateDamage.ElementPenetrateProperty>(),
        EffectClass.Of<GetViewDamage, Damage.Properties, GetViewDamage.InheritanceProperties>(),
        EffectClass.Of<HealthDamage, Damage.Properties, HealthDamage.InheritanceProperties>(),
        EffectClass.Of<NowHPDependDamageLimit, DamageLimit.Properties>(),
        EffectClass.Of<NowViewDamage, Damage.Properties, NowViewDamage.InheritanceProperties>(),
        EffectClass.Of<SpdDeferenceDamage, Damage.Properties, SpdDeferenceDamage.SpdDeferenceDamageProperties>(),
        EffectClass.Of<SpdDifferenceMultipleAttack, SpdDifferenceProperties>(),
        EffectClass.Of<SpdDifferenceMultipleDefence, SpdDifferenceProperties>(),
        EffectClass.Of<SpdRateEmitDefence, SpeedChance.Properties>(),
        EffectClass.Of<StatusNumDamage, Damage.Properties, StatusNumDamage.InheritanceProperties>(),

        // Gauge: the View gauge, what skills cost, and the combo.
        EffectClass.Of<AddPlusCombo, ValueProperties>(),
        EffectClass.Of<ChangeView, ValueProperties>(),
        EffectClass.Of<
            ChangeViewBeforeCharacterNumber,
            ValueProperties,
            ChangeViewBeforeCharacterNumber.InheritanceProperties>(),
        EffectClass.Of<ChangeViewCoefficient, MultProperties>(),
        EffectClass.Of<ComboPlus, ValueProperties>(),
        EffectClass.Of<FixView, ValueProperties>(),
        EffectClass.Of<HighestNeedViewValueChange, NeedViewStatus.Properties>(),
        EffectClass.Of<NeedViewChange, NeedViewStatus.Properties>(),
        EffectClass.Of<NeedViewValueChange, NeedViewStatus.Properties>(),
        EffectClass.Of<NotDamageSkillNeedViewChange, NeedViewStatus.Properties>(),
        EffectClass.Of<NotDamageSkillNeedViewValueChange, NeedViewStatus.Properties>(),
        EffectClass.Of<RateChangeView, MultProperties>(),
        EffectClass.Of<RemoveGainViewStock, ValueProperties>(),
        EffectClass.Of<ViewStock, ValueProperties>(),

        // Healing: HP changes outside hits, and revival.
        EffectClass.Of<AddMultHeal, ValueProperties, AddMultHeal.InheritanceProperties>(),
        EffectClass.Of<ChangeHp, ChangeHp.Properties>(),
        EffectClass.Of<ChangeHpExecBeforeSkill, ChangeHp.Properties>(),
        EffectClass.Of<ChangeViewChangeHp, ChangeHp.Properties>(),
        EffectClass.Of<Heal, ValueProperties>(),
        EffectClass.Of<HealExecDefenced, ValueProperties>(),
        EffectClass.Of<HealMultipleAttack, MultProperties>(),
        EffectClass.Of<HealMultipleDefence, MultProperties>(),
        EffectClass.Of<HealthHeal, ValueProperties, HealthProperties>(),
        EffectClass.Of<RessurectOrHeal, Ressurection.Properties>(),
        EffectClass.Of<Ressurection, Ressurection.Properties>(),
        EffectClass.Of<ViewChangeHp, ChangeHp.Properties>(),

        // Outside: effects that the battle holds but does not run.
        EffectClass.Of<AddDropItem, AddDropItem.Properties>(),
        EffectClass.Of<ChangeSkillBaseView, ValueProperties>(),
        EffectClass.Of<IncreaseCoin, RewardProperties>(),
        EffectClass.Of<IncreaseExp, RewardProperties>(),
        EffectClass.Of<IncreaseRelation, RewardProperties>(),
        EffectClass.Of<SalesBonusCheat, SalesBonusCheat.Properties>(),

        // Parameters: attack, guard, speed, HP and View of whoever carries the status.
        EffectClass.Of<AddFixAttack, AddFixAttack.Properties>(),
        EffectClass.Of<ChangeAgi, ValueProperties>(),
        EffectClass.Of<ChangeBaseView, ValueProperties>(),
        EffectClass.Of<ComboMultipleAttack, MultProperties, ComboMultipleAttack.InheritanceProperties>(),
        EffectClass.Of<HealthMultipleAttack, MultProperties, HealthProperties>(),
        EffectClass.Of<HighestComboMultipleAttack, MultProperties, HighestComboMultipleAttack.InheritanceProperties>(),
        EffectClass.Of<HighestMultipleAttack, MultProperties>(),
        EffectClass.Of<HighestMultipleDefence, MultProperties, HighestMultipleDefence.InheritanceProperties>(),
        EffectClass.Of<HighestViewPowerMultipleAttack, MultProperties, ViewPowerProperties>(),
        EffectClass.Of<HighestViewPowerMultipleDefence, MultProperties, ViewPowerProperties>(),
        EffectClass.Of<MultipleAttack, MultProperties>(),
        EffectClass.Of<MultipleBaseView, ValueProperties>(),
        EffectClass.Of<MultipleDefence, MultProperties>(),
        EffectClass.Of<MultipleHp, ValueProperties>(),
        EffectClass.Of<
            PersistenceIconChangeMultipleAttack,
            MultProperties,
            PersistenceIconChange.InheritanceProperties>(),
        EffectClass.Of<
            PersistenceIconChangeMultipleDefence,
            MultProperties,
            PersistenceIconChange.InheritanceProperties>(),
        EffectClass.Of<StatusNumberMultipleAttack, MultProperties, StatusNumberMultipleAttack.InheritanceProperties>(),
        EffectClass.Of<ViewPowerMultipleAttack, MultProperties, ViewPowerProperties>(),
        EffectClass.Of<ViewPowerMultipleDefence, MultProperties, ViewPowerProperties>(),

        // Statuses: flags and marks, resistance, removal, copies and turns of statuses.
        EffectClass.Of<Aggregation>(),
        EffectClass.Of<CannotDuplicate>(),
        EffectClass.Of<CopyBuff, StatusChoiceProperties>(),
        EffectClass.Of<CopyDeBuff, StatusChoiceProperties>(),
        EffectClass.Of<Cure, StatusChoiceProperties>(),
        EffectClass.Of<ForceAuto>(),
        EffectClass.Of<Hide>(),
        EffectClass.Of<HidePenetration>(),
        EffectClass.Of<IgnoreElement>(),
        EffectClass.Of<InvokerSkillTurnExtension, TurnExtensionProperties>(),
        EffectClass.Of<ItemEffectMark>(),
        EffectClass.Of<NoneEffect>(),
        EffectClass.Of<NoneEffectElapseAfterTurnEnd>(),
        EffectClass.Of<NoneEffectElapseTurnBeforeSkill, NoneEffectElapseTurnBeforeSkill.Properties>(),
        EffectClass.Of<NoneEffectElapseTurnDamage>(),
        EffectClass.Of<NoneEffectElapseTurnDamageAndTurnEnd>(),
        EffectClass.Of<ParticleStatus, ParticleStatus.Properties>(),
        EffectClass.Of<Penetration>(),
        EffectClass.Of<Provocation>(),
        EffectClass.Of<ResistBuff, ResistStatus.Properties>("RegistBuff"),
        EffectClass.Of<ResistBuffExecBuffed, ResistStatus.Properties>("RegistBuffExecBuffed"),
        EffectClass.Of<ResistDebuff, ResistStatus.Properties>("RegistDebuff"),
        EffectClass.Of<ResistSystemEffect, ResistStatus.Properties>("RegistSystemEffect"),
        EffectClass.Of<RemoveBuff, StatusChoiceProperties>(),
        EffectClass.Of<RemoveSystemEffect, StatusChoiceProperties>(),
        EffectClass.Of<Silence, Silence.Properties>(),
        EffectClass.Of<SkillSkip>(),
        EffectClass.Of<SkillTurnExtension, SkillTurnExtension.Properties>(),
        EffectClass.Of<TargetMark>(),
        EffectClass.Of<Wait>(),
    }.ToDictionary(effect => effect.Name);

    /// <summary>
    /// These are the names as data spells them, which are not always class names: the four resist
    /// effects pass their own string, so ResistBuff is listed as "RegistBuff", and correcting that
    /// spelling would cut off data that uses it. The result is a view of the table's keys, not a
    /// copy, and Dictionary promises no order, so sort it before showing or comparing it. Keys are
    /// compared exactly, including case: "Hide" is found, "hide" gives null. A null name is no
    /// unknown name; the lookup throws ArgumentNullException for it.
    /// </summary>
    public static IEnumerable<string> Names => Table.Keys;

    /// <summary>Null for a name that is not in the table.</summary>
    public static EffectClass? Find(string name) => Table.GetValueOrDefault(name);
}
