/*
 * Creates one view for each bonus group in the message and opens the window once all of their
 * icons are there. The help button, where there is one, is wired before that in the synchronous
 * step.
 */
namespace Quillfen.Game.Questselect;

/// <summary>The characters that get a bonus skill in a quest, group by group.</summary>
public sealed class BattleBonusCharacterWindow : ResizableWindow
{
    [Fill] public Template BonusCharacterView { get; set; } = null!;
    [Fill] public SceneObject InstantiateArea { get; set; } = null!;
    [Fill(Optional = true)] public Button? HelpButton { get; set; }

    public override void Initialization(WindowMessage message)
    {
        BeforeOpenWindow();
        HelpButton?.OnTap(this, () => WindowMessage.CreateQuestBonusHelpWindow(SceneName).Publish());
    }

    public override async Task InitializationAsync(WindowMessage message)
    {
        var groups = message.Read<List<QuestBattleConditionSkillBonusGroup>>("bonusGroups");
        // The views are created in the order of the message, while their icons load side by side.
        await Task.WhenAll(groups.Select(group => BonusCharacterView.Create<BonusCharacterView>(InstantiateArea).Draw(group)));
        OpenWindowAction().Forget();
    }
}
