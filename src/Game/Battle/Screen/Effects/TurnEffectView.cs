/*
 * Show moves to the combatant and lights the spot at once, then waits for the effect's template.
 * Another Show or a Hide can come during that wait, and _latest makes the outdated load give up.
 * Effects are kept by address, and Hide only deactivates them, so a later Show can use them again.
 */
using Quillfen.Game.Spine;

namespace Quillfen.Game.Battle;

/// <summary>Marks the hero whose command is being chosen: a pool of light, and the turn effect of its model.</summary>
public sealed class TurnEffectView : Component
{
    private readonly Dictionary<string, SceneObject> _effects = [];
    private readonly LatestLoad _latest = new();

    [Fill] public SceneObject Spotlight { get; set; } = null!;

    public async Task Show(BattleCharacter character)
    {
        var load = _latest.Begin();
        Place.Position = character.GetBattlePlace();
        Spotlight.ActiveSelf = true;

        var wrapper = character.GetSkeletonAnimationWrapper();
        var address = wrapper?.GetTurnEffectAddress() ?? SkeletonAnimationWrapper.DefaultTurnEffectAddress;
        var template = await this.LoadOrSkip<Template>(address);
        // Without the second check, a slow load would show its effect after Hide.
        if (template is null || !load.IsLatest)
        {
            return;
        }

        // A kept effect may have been destroyed since, so a dead one is made anew and replaces its
        // entry.
        if (_effects.GetValueOrDefault(address) is not { IsAlive: true } effect)
        {
            _effects[address] = effect = template.Create(Object);
        }

        effect.ActiveSelf = true;
        wrapper?.PlayTurnEffect();
    }

    public void Hide()
    {
        _latest.Cancel();
        foreach (var shown in Object.Children)
        {
            shown.ActiveSelf = false;
        }
    }
}
