using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>The signals with which one attack timeline serves skills of any number of targets and steps.</summary>
public sealed class TimelineBlows : Component
{
    /// <summary>What a skill has beyond these lands when its timeline ends.</summary>
    private const int MostRepeats = 3;

    private int _repeats;

    [Fill] public TimelineComponent TimelineComponent { get; set; } = null!;

    /// <summary>Shows an element's effect on every opponent that the next hit reaches; so it comes before that hit's signal.</summary>
    public void Blow(string element, float scale)
    {
        if (TimelineComponent.Invoker is not { } invoker || Object.FindAbove<BattleEffectManager>() is not { } effects)
        {
            return;
        }

        foreach (var opponent in BattleDataHolder.Instance.GetOtherSide(invoker))
        {
            if (opponent.Data.IsWaitingForHit)
            {
                effects.PlayBlow(Enum.Parse<Element>(element, ignoreCase: true), opponent.Data, scale);
            }
        }
    }

    /// <summary>Goes back to an earlier second of the timeline if the skill has another step for an opponent.</summary>
    public void RepeatForNextStep(float from)
    {
        if (TimelineComponent.Invoker is { IsAlive: true } invoker && _repeats++ < MostRepeats
            && Array.Exists(BattleDataHolder.Instance.GetOtherSide(invoker), static opponent => opponent.Data.IsWaitingForHit))
        {
            Object.Get<TimelinePlayer>()!.Time = from;
        }
    }

    protected override void OnEnabled() => _repeats = 0;
}
