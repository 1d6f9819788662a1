using Quillfen.Game.Cards;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Home;

/// <summary>Players do not receive themselves: hides their own sidekick card.</summary>
public sealed class HomeSidekickSelectFilter() : SelectorFilter(FilterKind.DefaultSidekickFilter)
{
    protected override bool Hides(int id) => SidekickMaster.Find(id)?.CharacterId == SidekickMaster.PlayerCharacterId;
}
