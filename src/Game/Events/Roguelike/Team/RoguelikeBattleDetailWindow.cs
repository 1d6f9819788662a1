/*
 * Shows what awaits the player in a battle: its banner, its enemies and any special reward.
 * InitializationAsync reads the battle from the message, draws the parts in turn and opens the
 * window last, so it doesn't open half filled.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Questselect;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>The banner and the enemies of a node's battle.</summary>
public sealed class RoguelikeBattleDetailWindow : ResizableWindow
{
    [Fill] public QuestBannerView View { get; set; } = null!;
    [Fill] public SceneObject EnemyBar { get; set; } = null!;
    [Fill] public SceneObject EnemyArea { get; set; } = null!;
    [Fill] public AssetReference EnemyIcon { get; set; } = null!;
    [Fill] public SceneObject SpecialConditionBar { get; set; } = null!;
    [Fill] public SceneObject SpecialConditionArea { get; set; } = null!;
    [Fill] public Text SpecialConditionText { get; set; } = null!;

    /// <summary>
    /// Only prepares the window; the drawing and the opening are left to InitializationAsync.
    /// </summary>
    public override void Initialization(WindowMessage message) => BeforeOpenWindow();

    public override async Task InitializationAsync(WindowMessage message)
    {
        var battleEvent = message.Read<RogueBattleEvent>("battleEvent");

        // Generation 0 leaves the enemies' level out.
        View.DrawBanner(battleEvent, nowGen: 0);
        await DrawEnemy(battleEvent.Enemies);
        // The save data comes from the message itself, so it must be a RogueWindowMessage; another
        // kind fails at the cast, before the window opens.
        DrawSpecialConditionArea(battleEvent.GetSpecialReward(((RogueWindowMessage)message).RogueSaveData));
        OpenWindowAction().Forget();
    }

    private async Task DrawEnemy(List<QuestInfoEnemy> enemies)
    {
        // Without enemies the heading is hidden, and the loop below creates no icons.
        EnemyBar.ActiveSelf = enemies.Count > 0;
        var icon = await ResourceLoader.Load<Template>(EnemyIcon, this);
        // Equal enemies get one icon. True sorts above false, so descending order puts the unknown
        // ones first, and the sort is stable, so the others keep their order: A, B, A, unknown
        // becomes unknown, A, B.
        foreach (var enemy in enemies.Distinct().OrderByDescending(enemy => enemy.GetIconFilename().Contains("unknown")))
        {
            icon.Create<EnemyDetailIcon>(EnemyArea).DrawIcon(enemy);
        }
    }

    /// <summary>No node has rules of its own, but hard battles bring more.</summary>
    private void DrawSpecialConditionArea(string specialReward)
    {
        SpecialConditionText.Value = specialReward;
        // An empty text hides the bar.
        SpecialConditionBar.ActiveSelf = SpecialConditionText.Value.Length > 0;
    }
}
