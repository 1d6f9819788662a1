using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>
/// A combatant's stats and the effects on it. Derived values are not cached: parameters and flags are queried from
/// the live effects whenever they are needed.
/// </summary>
public sealed partial class BattleCharacterData
{
    public BattleCharacterData(
        BattleCharacter character,
        UserBattleHero hero,
        int battleId,
        int positionId,
        bool isEnemy,
        bool isBoss,
        int nowHp)
    {
        BattleCharacter = character;
        BattleId = battleId;
        PositionId = positionId;
        IsEnemy = isEnemy;
        IsBoss = isBoss;
        Name = hero.Name;
        Filename = hero.ResourceName;
        Element = hero.Element;
        Role = hero.Role;
        Lv = hero.Level;
        Fan = hero.Fan;
        AffiliationOfficeId = hero.AffiliationOfficeId;
        BaseMaxHp = hero.HP;
        BaseAtk = hero.Attack;
        BaseAgi = hero.Agility;
        BaseView = hero.AddView;
        DecreaseDamage = hero.ItemEffect.DecreaseDamage + hero.ParallelWeaponData.DecreaseDamage
            + (hero.Sidekick?.BonusAdjust.DecreaseDamage ?? 0);
        MaxHpReact = new ReactiveProperty<int>(BaseMaxHp);
        HpReact = new ReactiveProperty<int>(nowHp);
        ResetTemporaryHp();
    }

    public BattleCharacter BattleCharacter { get; }

    public int BattleId { get; }

    /// <summary>The place on the field; see <see cref="BattleCharacter.SubPosition"/> for the reserve.</summary>
    public int PositionId { get; set; }

    public bool IsEnemy { get; }

    public bool IsBoss { get; }

    public string Name { get; }

    /// <summary>The base name of the character's asset addresses.</summary>
    public string Filename { get; }

    public Element Element { get; }

    public CharacterRole Role { get; }

    public int Lv { get; }

    /// <summary>Added to the View that the combatant gains.</summary>
    public int Fan { get; }

    public int AffiliationOfficeId { get; }

    public int BaseMaxHp { get; }

    public int BaseAtk { get; }

    public int BaseAgi { get; }

    public int BaseView { get; }

    /// <summary>Taken off every damage received.</summary>
    public int DecreaseDamage { get; }

    public ReactiveProperty<int> HpReact { get; }

    public ReactiveProperty<int> MaxHpReact { get; }

    /// <summary>The live effects: what the combatant carries now.</summary>
    public EffectList NowOwnEffectReact { get; } = new();

    public int NowHp => HpReact.CurrentValue;

    public int MaxHp => MaxHpReact.CurrentValue;

    /// <summary>0 when the maximum HP is 0.</summary>
    public float HpRatio => MaxHp == 0 ? 0 : Math.Clamp((float)NowHp / MaxHp, 0, 1);

    public int HpPercent => MaxHp == 0 ? 0 : (int)((float)NowHp / MaxHp * 100);

    public bool IsPinch => PinchChecker.IsPinch(MaxHp, NowHp);
}
