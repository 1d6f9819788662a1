/*
 * Draws the hero's half of a tiredness banner. Whether the hero is the player's own card decides
 * both how the level is written and whether the tiredness shows.
 */
using System.Globalization;
using Quillfen.Game.Character;

namespace Quillfen.Game.Event.Roguelike;

public sealed class HeroTirednessDrawer : TirednessDrawerBase
{
    [Fill] public Text LvValueText { get; set; } = null!;
    [Fill] public Image Element { get; set; } = null!;

    public static string LvNotation(int lv) => FormattableString.Invariant($"{GameText.Get("UI_LV")}:{lv}");

    public Task Draw(UserBattleHero character, int tiredness, int totalTiredness)
    {
        // Null for a borrowed hero, and also for an own card that isn't found; either way the
        // level then comes from the battle data, behind its label.
        var hero = character.SupportType == CardOwnerType.User ? UserHeroCard.FindInAnyRank(character.CardId) : null;
        LvValueText.Value = hero?.Level.ToString(CultureInfo.InvariantCulture) ?? LvNotation(character.Level);
        DrawTiredness(hero is not null, tiredness, totalTiredness);
        return Task.WhenAll(
            UniUtility.SetFigure(CharacterIcon, character.GetIconFilename(), this),
            UniUtility.SetFigure(Element, character.Element.GetFrameAddress(), this));
    }
}
