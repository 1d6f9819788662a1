/*
 * Holds the ids of a hero and an optional sidekick and treats the slider's value as the amount of
 * experience items to spend. SetSidekick resets the slider and its limit for the pair, then
 * DrawObstacle and DrawPlan fill the views; each later move of the slider runs DrawPlan again.
 * ExecLoveIndexUp sends the plan and opens the result window with the level from before. When the
 * window is enabled again, SetSidekick runs once more, so amounts and limits are read afresh.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup;

/// <summary>Plans a relation raise on a slider, shows the level, values and skill it would bring, and sends it.</summary>
public sealed class LoveIndexupPresenter : Component
{
    public const int LoveIndexUpItemId = ItemIds.RelationExp;

    private int _heroId;

    /// <summary>0 for none.</summary>
    private int _sidekickId;

    [Fill] public CharacterDicingImage HeroCharacter { get; set; } = null!;
    [Fill] public CharacterDicingImage SidekickCharacter { get; set; } = null!;

    /// <summary>What is shown once a sidekick is chosen; <see cref="SidekickBlank"/> until then.</summary>
    [Fill] public List<SceneObject> SidekickAppearArea { get; set; } = [];
    [Fill] public SceneObject SidekickBlank { get; set; } = null!;

    /// <summary>The empty place beside the hero.</summary>
    [Fill] public Button SidekickSlot { get; set; } = null!;
    [Fill] public Button HeroButton { get; set; } = null!;
    [Fill] public Text HeroName { get; set; } = null!;
    [Fill] public Button SidekickButton { get; set; } = null!;
    [Fill] public Text SidekickName { get; set; } = null!;
    [Fill] public Text Level { get; set; } = null!;

    /// <summary>The experience still missing to the next level after the planned raise.</summary>
    [Fill] public Text TotalLoveIndex { get; set; } = null!;
    [Fill] public LoveIndexEquipSkillIndicatorView EquipIndicator { get; set; } = null!;
    [Fill] public SidekickStatusView BeforeStatus { get; set; } = null!;
    [Fill] public SidekickStatusView StatusView { get; set; } = null!;
    [Fill] public Text UserValue { get; set; } = null!;
    [Fill] public Text ConsumeValueText { get; set; } = null!;
    [Fill] public Slider Slider { get; set; } = null!;
    [Fill] public LongTapIntervalButton PlusSliderButton { get; set; } = null!;
    [Fill] public LongTapIntervalButton MinusSliderButton { get; set; } = null!;

    /// <summary>Covers the slider and says why nothing can be spent.</summary>
    [Fill] public SceneObject Obstacle { get; set; } = null!;
    [Fill] public Text ObstacleText { get; set; } = null!;
    [Fill] public Button BackButton { get; set; } = null!;
    [Fill] public Button DetailButton { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    // Looked up each time: after a lost answer the records may name new cards.
    public UserHeroCard SelectedHero => OwnCards.Hero(_heroId);

    /// <summary>
    /// Null when no sidekick is chosen, which the methods below take as the sign for an empty slot.
    /// </summary>
    public UserSidekickCard? SelectedSidekick => UserSidekickCard.FindInAnyRank(_sidekickId);

    /// <summary>
    /// The slider's value is cut to a whole number, as items are spent in whole pieces.
    /// </summary>
    public int UseValue => (int)Slider.Value;

    public void Initialization(UserHeroCard hero, UserSidekickCard? sidekick)
    {
        _heroId = hero.CardId;
        HeroName.Value = hero.Name;
        HeroCharacter.ShowForGrowth(hero).Forget();
        SetSidekick(sidekick);
        // SetSidekick has already drawn the first plan; from here on the slider's moves do it.
        Slider.OnValueChangedAsObservable().Subscribe(_ => DrawPlan()).AddTo(this);
    }

    /// <param name="sidekick">A newly picked one; null keeps the one that is shown.</param>
    public void OnEnableAction(UserSidekickCard? sidekick) => SetSidekick(sidekick ?? SelectedSidekick);

    /// <summary>Closes this window and the picker below it.</summary>
    public void BackToSelectCategory() => WindowMessage.CreateDestroyWindowMessage(SceneName, 2).Publish();

    public async Task ExecLoveIndexUp()
    {
        // DrawPlan turns the button off in both cases, but the method is public and checks the
        // plan for itself.
        if (SelectedSidekick is not { } sidekick || UseValue < 1)
        {
            return;
        }

        // Read before the request, because afterwards the records hold the new level and the
        // result window could not show the difference.
        var beforeLv = UserFavorability.GetFavorability(SelectedHero, sidekick);
        var items = new Dictionary<UserItem, int> { [UserItem.Find(LoveIndexUpItemId)] = UseValue };
        await UpgradeAPIConnector.ExecuteCooperation(SelectedHero, sidekick, items).EndWith(this);
        WindowMessage.CreateLoveIndexUpResultWindow(SceneName, SelectedHero.CardId, sidekick.CardId, beforeLv).Publish();
    }

    protected override void OnCreated()
    {
        // A new pair has nothing yet, and an arrow between two gaps would say nothing.
        BeforeStatus.Zero = StatusView.Zero = "0";
        PlusSliderButton.Steps(Slider, 1).AddTo(this);
        MinusSliderButton.Steps(Slider, -1).AddTo(this);
        HeroButton.OnTap(this, DestroyWindow);
        BackButton.OnTap(this, DestroyWindow);
        SidekickButton.OnTap(this, SelectSidekick);
        SidekickSlot.OnTap(this, SelectSidekick);
        // A sidekick is certain here, since DrawPlan keeps this button off while the slot is
        // empty.
        DetailButton.OnTap(this, () =>
            WindowMessage.CreateLoveIndexUpDetailWindow(SceneName, SelectedHero.CardId, SelectedSidekick!.CardId, UseValue).Publish());
        OKButton.OnTap(this, ExecLoveIndexUp);
    }

    private void DestroyWindow() => WindowMessage.CreateDestroyWindowMessage(SceneName).Publish();

    private void SelectSidekick() => WindowMessage.CreateLoveIndexSelectSidekickWindow(SceneName, SelectedHero.CardId).Publish();

    private void SetSidekick(UserSidekickCard? sidekick)
    {
        // Stored first, because DrawPlan finds the sidekick again through this id.
        _sidekickId = sidekick?.CardId ?? 0;
        SidekickAppearArea.ForEach(area => area.ActiveSelf = sidekick is not null);
        SidekickBlank.ActiveSelf = SidekickSlot.Object.ActiveSelf = sidekick is null;
        SidekickName.Value = sidekick?.Name ?? GameText.Get("UI_RELATION_PICK_SIDEKICK");
        if (sidekick is not null)
        {
            SidekickCharacter.ShowForGrowth(sidekick).Forget();
        }

        var owned = UserItem.Find(LoveIndexUpItemId).Value;
        UserValue.SetNumber(owned);
        // Back to 0 before the limit changes, so that a plan made for one pair is not carried over
        // to the next.
        Slider.Value = 0;
        // The limit is the smaller of what the sidekick can still take at its rank and what the
        // player owns: 500 to the cap with 320 items gives 320. With no sidekick it is 0, and
        // nothing can be planned.
        Slider.Max = sidekick is null ? 0 : Math.Min(SidekickCardExpMaster.GetExpToCap(SelectedHero, sidekick), owned);
        DrawObstacle(sidekick);
        // Called outright, because a slider that already stood at 0 has no change to report, while
        // the pair or its records may be new.
        DrawPlan();
    }

    private void DrawObstacle(UserSidekickCard? sidekick)
    {
        // Without a sidekick the limit is 0 too, but then the empty slot already tells what to do,
        // so the cover stays off.
        Obstacle.ActiveSelf = sidekick is not null && Slider.Max == 0;
        // Room below the cap means that only items are lacking. With no room, the ranks left
        // decide: a sidekick that can still rank up is at its present cap, one at the last rank is
        // at the top.
        ObstacleText.Key = sidekick is null || SidekickCardExpMaster.GetExpToCap(SelectedHero, sidekick) > 0 ? "UI_RELATION_NO_ITEM"
            : sidekick.RemainLevelZone > 0 ? "UI_RELATION_AT_CAP"
            : "UI_RELATION_AT_TOP";
    }

    private void DrawPlan()
    {
        ConsumeValueText.SetNumber(UseValue);
        OKButton.Interactable = UseValue > 0;
        // With an empty slot the level and the missing experience become dashes and the lamps are
        // drawn for relation 0.
        if (SelectedSidekick is not { } sidekick)
        {
            Level.Value = TotalLoveIndex.Value = "-";
            EquipIndicator.Draw(0);
            DetailButton.Interactable = false;
            return;
        }

        var (now, cap) = (UserFavorability.GetFavorability(SelectedHero, sidekick), SidekickCardExpMaster.RankMaxLv(sidekick));
        var (planned, missing) = SidekickCardExpMaster.CalculateLevel(SelectedHero, sidekick, UseValue);
        // At level 3 with a cap of 10, a plan that reaches 5 shows 3→5 in orange before /10; one
        // that stays within the level shows a plain 3/10.
        Level.Value = planned == now ? $"{now}/{cap}" : $"<color=orange>{now}→{planned}</color>/{cap}";
        // At the cap there is no next level to reach at this rank, so a dash takes the number's
        // place.
        TotalLoveIndex.Value = planned < cap ? $"{missing:N0}" : "-";
        EquipIndicator.Draw(planned);
        BeforeStatus.DrawParameter(sidekick.GetParameterByLevel(now)!);
        StatusView.Draw(sidekick.GetParameterByLevel(now)!, sidekick.GetParameterByLevel(planned)!);
        // The preview opens only when the planned level brings this pair a skill, so it has
        // something to show.
        DetailButton.Interactable = SkillGain.OfRelation(SelectedHero, sidekick, planned) is not null;
    }
}
