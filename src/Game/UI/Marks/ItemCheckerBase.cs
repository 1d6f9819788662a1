namespace Quillfen.Game.Character;

/// <summary>Checks whether an item is new.</summary>
public abstract class ItemCheckerBase : Component
{
    public abstract bool ExistCheck(int itemId);
}
