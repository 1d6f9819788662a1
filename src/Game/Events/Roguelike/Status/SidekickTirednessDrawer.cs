/*
 * Draws the sidekick's half of a tiredness banner, with the relation to its hero.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Event.Roguelike;

public sealed class SidekickTirednessDrawer : TirednessDrawerBase
{
    [Fill] public SceneObject RelationArea { get; set; } = null!;
    [Fill] public Text Relation { get; set; } = null!;

    public Task Draw(UserBattleHero hero, UserBattleSidekick? sidekick, int tiredness, int totalTiredness)
    {
        // Both must hold: a borrowed hero's sidekick keeps its icon but shows neither relation nor
        // tiredness, and an empty sidekick slot shows neither as well.
        var isOwnPair = hero.SupportType == CardOwnerType.User && sidekick is not null;
        RelationArea.ActiveSelf = isOwnPair;
        DrawTiredness(isOwnPair, tiredness, totalTiredness);
        if (isOwnPair)
        {
            UniUtility.SetNumber(Relation, UserFavorability.GetFavorability(hero, sidekick!));
        }

        // Without a sidekick the icon's picture is left untouched.
        return sidekick is null ? Task.CompletedTask : UniUtility.SetFigure(CharacterIcon, sidekick.GetIconFilename(), this);
    }
}
