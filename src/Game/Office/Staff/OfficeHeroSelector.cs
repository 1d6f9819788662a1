/*
 * Opens the inherited hero list with a filter that marks the icons of the chosen staff. The filter
 * asks the model each time an icon is marked, so a redraw after a change brings the marks up to
 * date.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Office.CharacterSelect;

/// <summary>All the player's heroes, with the chosen staff marked.</summary>
public sealed class OfficeHeroSelector : HeroCardSelector
{
    public void OpenHeroSelector(OfficeHeroSelectModel model) => OpenHeroSelector(new StaffMarks(model), []);

    private sealed class StaffMarks(OfficeHeroSelectModel model) : SelectorFilter(FilterKind.NotFiltering)
    {
        public override void BlackOut(int id, IconObject icon)
        {
            icon.BlackOut?.ActiveSelf = model.Exist(id);
            icon.Selected?.ActiveSelf = model.Exist(id);
        }
    }
}
