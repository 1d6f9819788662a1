using Quillfen.Game.Sales;

namespace Quillfen.Game.TeamEdit;

/// <summary>The player's heroes as members for a sales job.</summary>
public sealed class SalesCardSelector : HeroCardSelector
{
    public void SetModel(SalesCharacterSelectModel model) => ((SalesGridScrollerController)Controller).Model = model;
}
