using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>The members chosen for one job in one slot. It lives as long as the screen on which they are chosen.</summary>
public sealed class SalesCharacterSelectModel(SalesMaster master, int nowSidekickSlotValue, int allocationId)
{
    public SalesMaster Master => master;

    public int SalesId => master.SalesId;

    public int AllocationId => allocationId;

    public SalesCardChoice Heroes { get; } = new(master.CharacterLimitNumber);

    public SalesCardChoice Sidekicks { get; } = new(nowSidekickSlotValue);

    /// <summary>The list that is being edited.</summary>
    public ReactiveProperty<IconType> NowSelectIconType { get; } = new(IconType.Hero);

    public ISidekickSalesBonus SidekickSalesBonusModel { get; init; } = new SidekickSalesBonusCalculator();

    public string GetBonusText() => SidekickSalesBonusModel.GetBonusText([.. Sidekicks.Ids], SalesId);

    /// <summary>Replaces the choice by the cards that suit the job best among those that are on no other.</summary>
    public void SetRecommendCharacter()
    {
        Reset();
        Add(new SalesMembers(CharacterRecommendModel.GetRecommendCharacters(
            UserSales.GetSalesableHeroCards(), UserSales.GetSalesableSidekickCards(), SalesId, Heroes.Limit, Sidekicks.Limit)));
    }

    /// <summary>
    /// Those of the slot's last team who are on no job now. The server's proposals would not do: they are for starting all slots at
    /// once, so each names a card for one slot only.
    /// </summary>
    public SalesMembers GetPrevCharacters()
    {
        var last = new SalesMembers(UserSales.FindByAllocationId(allocationId)?.PrevSalesMembers ?? []);
        return new SalesMembers(
            last.HeroIds.Intersect(UserSales.GetSalesableHeroCards().Select(hero => hero.CardId)),
            last.SidekickIds.Intersect(UserSales.GetSalesableSidekickCards().Select(sidekick => sidekick.CardId)));
    }

    /// <summary>Replaces the choice by the slot's last team, as far as it is free and fits.</summary>
    public void SetPrevCharacter()
    {
        Reset();
        Add(GetPrevCharacters());
    }

    private void Reset()
    {
        Heroes.Reset();
        Sidekicks.Reset();
    }

    private void Add(SalesMembers members)
    {
        members.HeroIds.ForEach(Heroes.Add);
        members.SidekickIds.ForEach(Sidekicks.Add);
    }
}
