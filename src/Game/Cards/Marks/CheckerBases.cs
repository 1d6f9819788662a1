namespace Quillfen.Game.Character;

/// <summary>Knows whether a card has something new to look at.</summary>
public abstract class CardSelectCheckerBase : Component
{
    public abstract bool ExistCheck(int cardId);
}

/// <summary>Knows whether an item is new.</summary>
public abstract class ItemCheckerBase : Component
{
    public abstract bool ExistCheck(int itemId);
}
