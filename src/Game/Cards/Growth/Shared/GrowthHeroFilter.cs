using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup;

/// <summary>Hides nobody, but covers the heroes that cannot grow in a picker's way.</summary>
public abstract class GrowthHeroFilter(FilterKind kind) : SelectorFilter(kind)
{
    public override void BlackOut(int id, IconObject icon)
    {
        if (icon is HeroIconObject && UserHeroCard.FindInAnyRank(id) is { } hero && !CanGrow(hero))
        {
            icon.BlackOut?.ActiveSelf = true;
        }
    }

    protected abstract bool CanGrow(UserHeroCard hero);
}
