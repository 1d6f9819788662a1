/*
 * Creates a banner per team member, each holding a hero's half and a sidekick's half, and finishes
 * when all their pictures are set. The two lists grow together, so the same index in both means
 * the same member.
 */
using Quillfen.Game.Battle;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>A tiredness banner for each member of a team. Tiredness is not carried on, so the gain is also the total.</summary>
public sealed class RogueTirednessPresenter : Component
{
    [Fill] public Template ExpBanner { get; set; } = null!;
    [Fill] public SceneObject BannerArea { get; set; } = null!;

    public List<HeroTirednessDrawer> BannerDrawers { get; } = [];
    public List<SidekickTirednessDrawer> SidekickBannerDrawers { get; } = [];

    public Task Initialization(IEnumerable<UserBattleHero?> characters, IEnumerable<Reward> rewards)
    {
        // The total isn't shared out: with 6, each own hero shows +6.
        var total = rewards.TotalOf(ResourceObjectType.RoguelikeTiredness);
        // OfType drops the nulls of empty positions, so they get no banner.
        return Task.WhenAll(characters.OfType<UserBattleHero>().Select(hero => CreateBanner(hero, total)));
    }

    private Task CreateBanner(UserBattleHero hero, int total)
    {
        var banner = ExpBanner.Create<HeroTirednessDrawer>(BannerArea);
        // The sidekick's half is part of the banner just created, not a template of its own.
        var sidekick = banner.Object.Find<SidekickTirednessDrawer>()!;
        BannerDrawers.Add(banner);
        SidekickBannerDrawers.Add(sidekick);
        return Task.WhenAll(banner.Draw(hero, total, total), sidekick.Draw(hero, hero.Sidekick, total, total));
    }
}
