/*
 * Shows one team member by making the object visible and filling its hero icon and, if there is
 * one, its sidekick icon.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>A member's hero and sidekick. Both are hidden until they are drawn.</summary>
public sealed class TowerResultCharacterIcons : Component
{
    [Fill] public HeroSimpleIconObject HeroIconObject { get; set; } = null!;
    [Fill] public SidekickSimpleIconObject SidekickIconObject { get; set; } = null!;

    public Task DrawIcons(UserBattleHero member)
    {
        Object.ActiveSelf = true;
        SidekickIconObject.Object.ActiveSelf = member.Sidekick is not null;
        // Both icons load side by side; a member without a sidekick waits only for the hero.
        return Task.WhenAll(
            HeroIconObject.CreateIconAsync(member),
            member.Sidekick is { } sidekick ? SidekickIconObject.CreateIcon(sidekick) : Task.CompletedTask);
    }
}
