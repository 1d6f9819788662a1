/*
 * Draws the given ids in their order, one to a place, and shows the empty button in the places
 * left over.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Office.CharacterSelect;

/// <summary>The four places of the staff, each with a hero or empty.</summary>
public sealed class OfficeHeroNowSelectingDrawer : Component
{
    [Fill] public List<HeroIconObject> IconObjects { get; set; } = [];
    [Fill] public List<SceneObject> EmptyHeroButton { get; set; } = [];

    public void Draw(IReadOnlyList<int> heroIds)
    {
        for (var place = 0; place < IconObjects.Count; place++)
        {
            // With two ids, places 0 and 1 show icons and the later ones their empty buttons; ids
            // beyond the last place are not drawn.
            var isTaken = place < heroIds.Count;
            EmptyHeroButton[place].ActiveSelf = !isTaken;
            IconObjects[place].Object.ActiveSelf = isTaken;
            if (isTaken)
            {
                IconObjects[place].CreateIcon(heroIds[place]);
            }
        }
    }
}
