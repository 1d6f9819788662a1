using Quillfen.Game.Cards;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Support;

/// <summary>The filter window of the support list, which remembers its filters apart from the lists of the player's own cards.</summary>
public sealed class SupportFilterPresenter : HeroFilterPresenter
{
    protected override Dictionary<FilterKind, ISelectorFilter> LoadNowFiltering() => BattleSupportSelector.FilterSaveData.LoadFilter();
}
