/*
 * Draws a sidekick as it is now beside what the hearts counted in the condition presenter would
 * make of it. Draw sets the card and the fixed texts, while DrawPlan fills everything that depends
 * on the number of chosen ranks. DrawPlan runs at the end of Draw and whenever the total changes,
 * so both paths share the card kept in _sidekick.
 */
namespace Quillfen.Game.Powerup;

/// <summary>The sidekick, and what the chosen hearts would make of its rank, its relation cap and its skill.</summary>
public sealed class RankupSidekickCharacterPresenter : Component
{
    private UserSidekickCard? _sidekick;

    [Fill] public RankUpSidekickConditionPresenter ConditionPresenter { get; set; } = null!;
    [Fill] public Text SidekickName { get; set; } = null!;
    [Fill] public CharacterDicingImage SidekickImage { get; set; } = null!;
    [Fill] public Text BeforeRank { get; set; } = null!;
    [Fill] public Text AfterRank { get; set; } = null!;
    [Fill] public Text BeforeRelationLimit { get; set; } = null!;
    [Fill] public Text AfterRelationLimit { get; set; } = null!;
    [Fill] public SceneObject ArrowImage { get; set; } = null!;

    /// <summary>The rank and the cap that the chosen hearts reach; <see cref="Hint"/> takes its place until one is chosen.</summary>
    [Fill] public SceneObject AfterArea { get; set; } = null!;
    [Fill] public Text Hint { get; set; } = null!;

    /// <summary>Marks that the chosen ranks change the skill.</summary>
    [Fill] public SceneObject SkillEnhance { get; set; } = null!;
    [Fill] public Button DetailButton { get; set; } = null!;

    private int ChosenRanks => ConditionPresenter.TotalReact.CurrentValue;

    public void Subscribe()
    {
        ConditionPresenter.TotalReact.Subscribe(_ => DrawPlan()).AddTo(this);
        DetailButton.OnTap(this, () => WindowMessage.CreateSidekickRankUpDetailWindow(SceneName, _sidekick!.CardId, ChosenRanks).Publish());
    }

    public Task Draw(UserSidekickCard card)
    {
        _sidekick = card;
        SidekickName.Value = card.Name;
        BeforeRank.Value = GameText.Get("UI_SIDEKICK_RANK", card.LevelZone);
        BeforeRelationLimit.Value = GetLimitText(card.LevelZone);
        ArrowImage.ActiveSelf = card.RemainLevelZone > 0;
        // The last rank is tested first, so a sidekick that can rise no further is told so even
        // when its hearts remain.
        Hint.Key = card.RemainLevelZone == 0 ? "UI_SIDEKICK_RANKUP_DONE"
            : card.HasHearts() ? "UI_SIDEKICK_RANKUP_HINT"
            : "UI_SIDEKICK_RANKUP_NO_ITEM";
        // Drawn here as well as on a new total: the window sets the counters first, while
        // _sidekick still names the previous card.
        DrawPlan();
        return SidekickImage.ShowForGrowth(card);
    }

    private void DrawPlan()
    {
        // The window subscribes before its first Draw, so a total can arrive while there is no
        // card to plan for.
        if (_sidekick is not { } card)
        {
            return;
        }

        var ranks = ChosenRanks;
        AfterArea.ActiveSelf = DetailButton.Interactable = ranks > 0;
        Hint.Object.ActiveSelf = ranks == 0;
        AfterRank.Value = GameText.Get("UI_SIDEKICK_RANK", card.LevelZone + ranks);
        AfterRelationLimit.Value = GetLimitText(card.LevelZone + ranks);
        // The card id rises by one with each rank: id 1001 with two chosen ranks is compared with
        // 1003.
        SkillEnhance.ActiveSelf = SkillGain.OfRankUp(card.Master, SidekickMaster.Find(card.CardId + ranks)) is not null;
    }

    private static string GetLimitText(int levelZone) =>
        $"{GameText.Get("UI_RELATION_UPPER_LIMIT")}:{SidekickCardExpMaster.RankMaxLv(levelZone)}";
}
