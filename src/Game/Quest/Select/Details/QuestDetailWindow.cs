/*
 * Reads the quest id from the message and fills the window section by section before it opens.
 * First rewards and drops share one area and one way of choosing an icon template, while enemies
 * have their own. Only the enemy icon has to be loaded, so the opening waits for that step.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Quest;
using Quillfen.Game.UI;

namespace Quillfen.Game.Questselect;

/// <summary>What awaits in a quest: first-clear rewards, drops, enemies and special conditions.</summary>
public sealed class QuestDetailWindow : ResizableWindow
{
    [Fill] public QuestBannerView View { get; set; } = null!;
    [Fill] public SceneObject RewardArea { get; set; } = null!;
    [Fill] public Template HeroIconObject { get; set; } = null!;
    [Fill] public Template SidekickIconObject { get; set; } = null!;
    [Fill] public Template ItemIcon { get; set; } = null!;
    [Fill] public Template DropIcon { get; set; } = null!;
    [Fill] public Template FirstReward { get; set; } = null!;
    [Fill] public SceneObject EnemyBar { get; set; } = null!;
    [Fill] public SceneObject EnemyArea { get; set; } = null!;
    [Fill] public AssetReference EnemyIcon { get; set; } = null!;
    [Fill] public SceneObject SpecialConditionArea { get; set; } = null!;
    [Fill] public Text SpecialConditionText { get; set; } = null!;

    public override void Initialization(WindowMessage message) => BeforeOpenWindow();

    public override async Task InitializationAsync(WindowMessage message)
    {
        var quest = QuestStartModel.QuestOf(message.Read<int>("questId"));
        View.DrawBanner(quest, chapterTitleCombine: false);
        DrawFirstRewards(quest);
        DrawDrops(quest);
        await DrawEnemy(quest);
        DrawSpecialConditionArea(quest);
        OpenWindowAction().Forget();
    }

    private void DrawFirstRewards(QuestMaster quest)
    {
        var cleared = UserQuestLog.IsClearedQuest(quest.QuestId);
        foreach (var reward in quest.Rewards)
        {
            // A reward of a type without a template is skipped, so neither an icon nor a clear
            // mark appears for it.
            if (CreateIcon(reward, ItemIcon) is { } icon)
            {
                FirstReward.Create<FirstRewardIcon>(icon.Object).DrawClearIcon(cleared, reward.IsHidden);
                // The preview is held back only for a hidden reward of a quest not yet cleared:
                // cleared false and IsHidden true give false, and the other three cases give true.
                icon.CreateIcon(reward.ObjectId, previewHint: cleared || !reward.IsHidden);
            }
        }
    }

    private void DrawDrops(QuestMaster quest)
    {
        // An object that drops in several entries gets one icon, from its likeliest entry: with
        // Prob 5 and 20 for the same ObjectId, the one with 20 is drawn. A group has at least one
        // entry, so MaxBy finds one.
        foreach (var drop in quest.Drops.GroupBy(drop => drop.ObjectId, (_, same) => same.MaxBy(drop => drop.Prob)!))
        {
            CreateIcon(drop, DropIcon)?.CreateIcon(drop);
        }
    }

    /// <summary>Null for a reward without an icon, such as experience.</summary>
    private IconObject? CreateIcon(Reward reward, Template forItem) => (reward.Type switch
    {
        ResourceObjectType.HeroCard => HeroIconObject,
        ResourceObjectType.SidekickCard => SidekickIconObject,
        ResourceObjectType.Item => forItem,
        _ => null,
    })?.Create<IconObject>(RewardArea);

    private async Task DrawEnemy(QuestMaster quest)
    {
        EnemyBar.ActiveSelf = quest.Enemies.Count > 0;
        var icon = await ResourceLoader.Load<Template>(EnemyIcon, this);
        // True sorts above false, so enemies with "unknown" in their resource name come first. The
        // sort is stable, and the others keep the quest's order.
        foreach (var enemy in quest.Enemies.Distinct().OrderByDescending(enemy => enemy.ResourceName.Contains("unknown")))
        {
            icon.Create<EnemyDetailIcon>(EnemyArea).DrawIcon(enemy);
        }
    }

    private void DrawSpecialConditionArea(QuestMaster quest)
    {
        // The text is found by quest id, so quest 12 looks for the key ending in _12. Without such
        // a text the whole area is hidden.
        SpecialConditionText.Value = GameText.Find($"UI_QUEST_DETAIL_SPECIAL_CONDITION_{quest.QuestId}") ?? "";
        SpecialConditionArea.ActiveSelf = SpecialConditionText.Value.Length > 0;
    }
}
