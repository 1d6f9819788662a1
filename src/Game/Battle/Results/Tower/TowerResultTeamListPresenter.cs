namespace Quillfen.Game.Battle;

/// <summary>The team of a tower battle, as many members as there are places for.</summary>
public sealed class TowerResultTeamListPresenter : Component
{
    [Fill] public List<TowerResultCharacterIcons> Icons { get; set; } = [];

    public Task Initialize(IEnumerable<UserBattleHero> heroes) => Task.WhenAll(Icons.Zip(heroes, (icons, hero) => icons.DrawIcons(hero)));
}
