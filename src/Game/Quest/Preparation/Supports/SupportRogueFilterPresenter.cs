using Quillfen.Game.Cards;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Support;

/// <summary>The roguelike's filter window over a list of supports, whose filters are remembered apart.</summary>
public sealed class SupportRogueFilterPresenter : HeroRogueFilterPresenter
{
    protected override Dictionary<FilterKind, ISelectorFilter> LoadNowFiltering() => BattleSupportSelector.FilterSaveData.LoadFilter();
}
