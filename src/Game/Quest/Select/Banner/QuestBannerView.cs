/*
 * Draws a banner either from a quest or from a roguelike battle. The quest path sets titles, marks
 * and facts once, then follows the clock for the parts that a campaign can change: item cost,
 * stamina and campaign notice. The battle path stops that following and hides the parts that only
 * a quest fills. Both share DrawFact and DrawPicture, which accept a missing part, because layouts
 * may leave out the optional ones.
 */
using Quillfen.Game.Data.Playable.Condition;
using Quillfen.Game.Event.Roguelike;
using SkiaSharp;

namespace Quillfen.Game.Questselect;

/// <summary>The strip that stands for a quest wherever one is shown. Each draw sets every part, so rows can be recycled.</summary>
public sealed class QuestBannerView : Component
{
    private static readonly SKColor LockedTint = new(128, 128, 128);

    /// <summary>
    /// Holds the clock subscription of the quest on show. Assigning a new one disposes the old, so
    /// a recycled row never has two quests drawing their costs into it.
    /// </summary>
    private readonly SerialDisposable _costs = new();

    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text SubTitle { get; set; } = null!;
    [Fill] public Image Icon { get; set; } = null!;
    /// <summary>
    /// This and the other optional parts are null in a layout without them; the ?. assignments
    /// below then do nothing.
    /// </summary>
    [Fill(Optional = true)] public Image? BackGroundImage { get; set; }
    [Fill(Optional = true)] public SceneObject? LockImage { get; set; }

    /// <summary>Marks the quest that was started last.</summary>
    [Fill(Optional = true)] public SceneObject? BeforeQuest { get; set; }
    [Fill(Optional = true)] public SceneObject? NewIcon { get; set; }
    [Fill(Optional = true)] public SceneObject? ClearIcon { get; set; }
    [Fill(Optional = true)] public SceneObject? NoBattleObject { get; set; }
    [Fill(Optional = true)] public SceneObject? PaidOut { get; set; }
    [Fill(Optional = true)] public Text? EnemyLv { get; set; }
    [Fill(Optional = true)] public Text? MaxScore { get; set; }
    [Fill(Optional = true)] public Text? BattleNum { get; set; }
    [Fill(Optional = true)] public Text? ExecuteCount { get; set; }
    [Fill(Optional = true)] public Text? ConsumeItem { get; set; }
    [Fill(Optional = true)] public ConsumeStaminaView? StaminaArea { get; set; }
    [Fill(Optional = true)] public QuestBannerAddTermInformationView? AddTermInformation { get; set; }

    /// <param name="chapterTitleCombine">Names the chapter too, for a banner that stands outside its chapter's list.</param>
    public void DrawBanner(QuestMaster quest, bool chapterTitleCombine)
    {
        Title.Value = quest.Name;
        SubTitle.Value = chapterTitleCombine ? $"{quest.Chapter?.ChapterName} {quest.SubName}" : quest.SubName;
        DrawMarks(quest);
        DrawFacts(quest);
        // The costs are not drawn directly: they appear when the new subscription receives its
        // first clock value. DistinctUntilChanged starts afresh with each subscription, so that
        // value gets through even if the previous quest had the same cost.
        FollowCosts(quest);
        DrawPicture(Icon, quest.IconFileName);
        DrawPicture(BackGroundImage, quest.BannerResourceName);
    }

    /// <param name="nowGen">The generation in which the battle lies; 0 leaves the enemies' level out.</param>
    public void DrawBanner(RogueBattleEvent battle, int nowGen)
    {
        // Comes before the parts are hidden; a subscription left from an earlier quest would
        // otherwise show the stamina and campaign parts again on a later change.
        _costs.Disposable = Disposable.Empty;
        Title.Value = battle.QuestName;
        SubTitle.Value = battle.GetEventName();
        HideQuestParts();
        DrawFact(EnemyLv, nowGen > 0, "UI_QUEST_ENEMY_LEVEL", RogueBattleEvent.GetEnemyLevel(nowGen, battle.BattleType));
        DrawPicture(Icon, battle.GetFirstEnemyIconAddress());
        DrawPicture(BackGroundImage, battle.BannerResourceName);
    }

    /// <summary>
    /// Ties the running subscription to this component's lifetime, so the clock does not go on
    /// drawing into a destroyed banner.
    /// </summary>
    protected override void OnCreated() => _costs.AddTo(this);

    private void HideQuestParts()
    {
        // A new optional part that only quests fill belongs in this list too, or it would linger
        // when a row passes from a quest to a roguelike battle. EnemyLv is absent because the
        // battle draws it itself.
        SceneObject?[] parts =
        [
            BeforeQuest, NewIcon, ClearIcon, LockImage, NoBattleObject, PaidOut, MaxScore?.Object, BattleNum?.Object,
            ExecuteCount?.Object, ConsumeItem?.Object, StaminaArea?.Object, AddTermInformation?.Object,
        ];
        Array.ForEach(parts, part => part?.ActiveSelf = false);
    }

    private void DrawMarks(QuestMaster quest)
    {
        var status = UserQuestLog.GetClearStatus(quest.QuestId);
        var isLocked = !quest.IsNeedNoticeConditionsAchieved;
        BeforeQuest?.ActiveSelf = Preferences.GetInt(QuestStartModel.BeforeQuestId) == quest.QuestId;
        NewIcon?.ActiveSelf = status == UserQuestLog.ClearStatus.New;
        ClearIcon?.ActiveSelf = status == UserQuestLog.ClearStatus.Cleared;
        LockImage?.ActiveSelf = isLocked;
        // White leaves the picture's own colours; it has to be set back explicitly because the row
        // may have shown a locked quest before.
        Icon.Color = isLocked ? LockedTint : SKColors.White;
    }

    private void DrawFacts(QuestMaster quest)
    {
        NoBattleObject?.ActiveSelf = quest.Enemies.Count == 0;

        // A contest's row is full of its score, so only its team screen says it.
        PaidOut?.ActiveSelf = quest.IsPaidOut && !quest.HasScoreAttackBattle;
        DrawFact(EnemyLv, quest.EnemyLevel != 0, "UI_QUEST_ENEMY_LEVEL", quest.EnemyLevel);
        DrawFact(MaxScore, quest.HasScoreAttackBattle, "UI_QUEST_MAX_SCORE", UserQuestLog.Find(quest.QuestId)?.MaxScore ?? 0);
        DrawFact(BattleNum, quest.ScoreAttackBattleCount > 0, "UI_QUEST_BATTLE_COUNT", quest.ScoreAttackBattleCount);
        DrawFact(ExecuteCount, quest.QuestExecuteLimit != ExecuteLimitInformation.NoLimit,
            "UI_QUEST_PLAYS_LEFT", quest.RestExecuteCount, quest.QuestExecuteLimit);
    }

    /// <summary>A campaign may begin or end while the quest is on show.</summary>
    private void FollowCosts(QuestMaster quest) => _costs.Disposable = WallClock.Instance.NowReactive
        .Select(_ => (quest.NeedStamina, quest.RewardUpRate?.IsInTerm())).DistinctUntilChanged().Subscribe(_ => DrawCosts(quest));

    /// <summary>
    /// Runs from the clock subscription, and only when the stamina cost or the campaign's term
    /// state differs from the last value seen.
    /// </summary>
    private void DrawCosts(QuestMaster quest)
    {
        // Only the first item condition is shown, even if the quest has several.
        var cost = quest.Conditions.Conditions.OfType<ItemConsume>().FirstOrDefault();
        // The arguments are evaluated even when there is no cost, hence the fallback to id 0 and
        // the null-tolerant reads; DrawFact then just hides the label.
        DrawFact(ConsumeItem, cost is not null, "UI_QUEST_ITEM_COST", ItemMaster.Find(cost?.ItemId ?? 0)?.Name, cost?.Value);
        StaminaArea?.Draw(quest);
        AddTermInformation?.Draw(quest);
    }

    private static void DrawFact(Text? label, bool applies, string key, params ReadOnlySpan<object?> values)
    {
        // A fact that does not apply keeps its old text, hidden, and its key is not looked up.
        label?.Object.ActiveSelf = applies;
        if (applies)
        {
            label?.Value = GameText.Get(key, values);
        }
    }

    private void DrawPicture(Image? image, string address)
    {
        // With nothing to load, the sprite is cleared so that a recycled row does not show the
        // previous quest's picture.
        if (address.Length == 0)
        {
            image?.Sprite = null;
        }
        else if (image is not null)
        {
            ResourceLoader.AsyncSpriteLoad(image, address, this, neverUnload: true);
        }
    }
}
