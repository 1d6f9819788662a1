/*
 * Checks a card's id against the members of each slot when its icon is drawn. The subclasses
 * settle the filter kind, the icon type and which members of a slot are compared.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>Hides nothing, but dims the cards that work in a slot and switches their buttons off.</summary>
public abstract class BusyCardFilter<TIcon>(FilterKind kind, Func<UserSales, IEnumerable<ICard>> membersOf) : SelectorFilter(kind)
    where TIcon : CardIconObject
{
    public override void BlackOut(int id, IconObject icon)
    {
        if (icon is TIcon card)
        {
            var isBusy = UserSales.GetAllDatas().Values.SelectMany(membersOf).Any(member => member.CardId == id);
            // Both states are set for free cards too, so an icon reused for another card does not
            // stay dimmed.
            card.BlackOut?.ActiveSelf = isBusy;
            card.Button.Interactable = !isBusy;
        }
    }
}

public sealed class SalesHeroFilter() : BusyCardFilter<HeroIconObject>(FilterKind.DefaultSalesHeroFilter, slot => slot.NowHeroes);

public sealed class SalesSidekickFilter() : BusyCardFilter<SidekickIconObject>(FilterKind.SidekickSalesFilter, slot => slot.NowSidekicks);
