namespace Quillfen.Game.Character;

/// <summary>Checks whether a card has something that the player has not seen yet.</summary>
public abstract class CardSelectCheckerBase : Component
{
    public abstract bool ExistCheck(int cardId);
}
