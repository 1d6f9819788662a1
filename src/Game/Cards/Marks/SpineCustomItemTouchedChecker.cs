namespace Quillfen.Game.Character;

/// <summary>Marks an item for a battle model until it is touched.</summary>
public sealed class SpineCustomItemTouchedChecker : ItemCheckerBase
{
    public int StockId { get; set; }

    public override bool ExistCheck(int itemId) => new SpineCustomTouchedCharacterChecker(StockId).IsNotTouched(itemId);
}
