/*
 * Fills one hero and sidekick pair, hiding the sidekick's icon when its id is 0.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>A hero and its sidekick on a run's result.</summary>
public sealed class RogueResultCharacterIcons : Component
{
    [Fill] public HeroSimpleIconObject HeroIconObject { get; set; } = null!;
    [Fill] public SidekickSimpleIconObject SidekickIconObject { get; set; } = null!;

    /// <param name="sidekickId">0 for none.</param>
    public Task DrawIcons(int heroId, int sidekickId)
    {
        // Set on both paths, so the icon's visibility never depends on its earlier state; id 0
        // also skips the load below.
        SidekickIconObject.Object.ActiveSelf = sidekickId != 0;
        return Task.WhenAll(
            HeroIconObject.CreateIconAsync(heroId),
            sidekickId == 0 ? Task.CompletedTask : SidekickIconObject.CreateIcon(sidekickId));
    }
}
