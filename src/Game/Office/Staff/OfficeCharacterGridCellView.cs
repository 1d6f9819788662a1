using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.Office.CharacterSelect;

/// <summary>A row of heroes without their "new" badges, which would hide the staff's check marks.</summary>
public sealed class OfficeCharacterGridCellView : GridCellView
{
    protected override void DrawDetail(IconObject icon, int id, IconInfoType iconInfoType)
    {
        var hero = (HeroIconObject)icon;
        hero.HideDetail();
        hero.DrawDetail(iconInfoType, UserHeroCard.FindInAnyRank(id)!);
    }
}
