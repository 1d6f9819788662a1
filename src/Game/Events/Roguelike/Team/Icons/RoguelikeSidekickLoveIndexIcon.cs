using Quillfen.Game.Character.Detail;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>A sidekick with its relation level, during a run.</summary>
public sealed class RoguelikeSidekickLoveIndexIcon : SidekickLoveIndexIcon
{
    public void Draw(UserSidekickCard sidekickCard, int value, RogueSaveData? saveData)
    {
        Draw(sidekickCard, value);
        ((RoguelikeSidekickIconObject)IconObject).DrawRoguelikeContent(sidekickCard.CardId, saveData);
    }
}
