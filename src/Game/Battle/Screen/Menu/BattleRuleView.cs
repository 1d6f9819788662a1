namespace Quillfen.Game.Battle;

/// <summary>Tells the rules by which the battle differs from a usual one; hidden if there are none.</summary>
public sealed class BattleRuleView : Component
{
    [Fill] public Text Rule { get; set; } = null!;

    private static string Description => BattleRules.Describe(BattleDataHolder.Instance);

    /// <summary>A timeline's signal: it ends when a rule no longer holds, as auto-play is offered once the quest was cleared.</summary>
    public void StopIfUsual()
    {
        if (Description.Length == 0)
        {
            Object.FindAbove<TimelinePlayer>()!.Stop();
        }
    }

    protected override void OnEnabled()
    {
        Rule.Value = Description;
        Object.ActiveSelf = Rule.Value.Length > 0;
    }
}
