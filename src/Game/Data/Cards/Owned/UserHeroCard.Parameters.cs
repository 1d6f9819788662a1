/*
 * Sums a hero's stats in two layers: the overloads without a sidekick give the card's own values,
 * and the others add the sidekick's share on top. That share follows the pair's relation level, so
 * the same sidekick can add different amounts to different heroes.
 */
using Quillfen.Game.Data.Parameter;
using Quillfen.Game.Quest.BoostItem;

namespace Quillfen.Game.Data;

// The card's stats, alone and with a sidekick and items chosen for a quest.
public partial class UserHeroCard
{
    /// <summary>
    /// The seal modifies only the card's own HP; the weapon is added afterwards, so the seal
    /// doesn't scale it.
    /// </summary>
    public virtual int GetHp() =>
        HeroCardSealModifier.GetModifiedHp(SealLv, Parameter.HP) + ParallelWeapon.Hp;

    public virtual int GetAtk() =>
        HeroCardSealModifier.GetModifiedAttack(SealLv, Parameter.Attack) + ParallelWeapon.Attack;

    public virtual int GetAgility() => Parameter.Agility;

    public virtual int GetView() => Parameter.AddView;

    /// <summary>The stats at the card's own level; the argument is ignored.</summary>
    public virtual CardParameter GetParameterByLevel(int level) => Parameter;

    public virtual int GetHp(UserSidekickCard? sidekick, IEnumerable<BoostItemUseSetting>? boostItems) =>
        GetHp() + (sidekick?.GetHp(this) ?? 0) + GetBoost(boostItems, item => item.GetHpBoostValue());

    public virtual int GetAtk(UserSidekickCard? sidekick, IEnumerable<BoostItemUseSetting>? boostItems) =>
        GetAtk() + (sidekick?.GetAtk(this) ?? 0) + GetBoost(boostItems, item => item.GetAttackBoostValue());

    public virtual int GetAgility(UserSidekickCard? sidekick) => GetAgility() + (sidekick?.GetAgility(this) ?? 0);

    public virtual int GetView(UserSidekickCard? sidekick, bool useFan) =>
        GetView() + (sidekick?.GetView(this) ?? 0) + (useFan ? Fan : 0);

    /// <summary>
    /// Each item adds its value times UseValue: 50 used 3 times gives 150. A null list or an id
    /// without a master row adds 0.
    /// </summary>
    private static int GetBoost(IEnumerable<BoostItemUseSetting>? boostItems, Func<ItemMaster, int> getValue) =>
        boostItems?.Sum(boost => ItemMaster.Find(boost.ItemId) is { } item ? getValue(item) * boost.UseValue : 0) ?? 0;
}
