namespace Quillfen.Game.Event.Roguelike;

/// <summary>The observer's rank beside the run's currency.</summary>
public sealed class RoguePlayerInfoDrawer : Component
{
    [Fill] public ObserverAreaView ObserverAreaView { get; set; } = null!;
    [Fill] public RogueCurrencyAreaView RogueCurrencyAreaView { get; set; } = null!;

    /// <summary>A run keeps no observer experience, so this is the beginning of the first rank.</summary>
    public void DrawObserverArea()
    {
        var rank = ObserverRankMaster.CalculateLevel(totalExp: 0);
        ObserverAreaView.Draw(rank.ReachLevel, rank.NextExp, nowExp: 0, rank.LimitLevel, rank.ObserverPoint);
    }
}
