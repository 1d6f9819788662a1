namespace Quillfen.Game.Character;

/// <summary>Checks whether a card has something that the player has not seen yet.</summary>
public abstract class CardSelectCheckerBase : Component
{
    public abstract bool ExistCheck(int cardId);
}

/// <summary>Checks whether an item is new.</summary>
public abstract class ItemCheckerBase : Component
{
    public abstract bool ExistCheck(int itemId);
}
