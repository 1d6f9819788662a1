/*
 * Keeps the hero's stock id rather than the card, and looks the card up at each use, so it follows
 * a rank up to the new card. Initialization stores the id and calls Redraw, which fills the view
 * and decides which buttons work. A tap on OK goes to TakeStep: a rank up runs ExecRankUp at once,
 * while a limit break opens the confirm window first. ExecRankUp checks the hero again, calls the
 * API and publishes the result window.
 */
namespace Quillfen.Game.Powerup;

/// <summary>Shows what a hero's next rank or limit break needs, and takes that step.</summary>
public sealed class RankupPresenter : Component
{
    /// <summary>This window and the level-up windows that led to it.</summary>
    private const int WindowsSinceLevelUp = 3;

    /// <summary>
    /// The rows of the last DrawRequirements, kept so that the next call can destroy them;
    /// otherwise each redraw would add its rows to the old ones.
    /// </summary>
    private readonly List<RankUpItemValueView> _rows = [];
    private int _stockId;

    [Fill] public Text HeroName { get; set; } = null!;
    [Fill] public CharacterDicingImage Character { get; set; } = null!;
    [Fill] public Stars BeforeStar { get; set; } = null!;
    [Fill] public Stars AfterStar { get; set; } = null!;
    [Fill] public SceneObject LimitBreakObject { get; set; } = null!;
    [Fill] public Text LimitBreakText { get; set; } = null!;

    /// <summary>The level that is needed and the one that the hero has.</summary>
    [Fill] public SceneObject StatusBar { get; set; } = null!;
    [Fill] public Text NowLvText { get; set; } = null!;
    [Fill] public Text NeedLvText { get; set; } = null!;
    [Fill] public SceneObject LevelLack { get; set; } = null!;
    [Fill] public SceneObject ScrollArea { get; set; } = null!;
    [Fill] public SceneObject IconArea { get; set; } = null!;
    [Fill] public Template ItemIcon { get; set; } = null!;
    [Fill] public SceneObject CanNotRankUpText { get; set; } = null!;
    [Fill] public Button CloseButton { get; set; } = null!;
    [Fill] public Button DetailButton { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Text OKText { get; set; } = null!;

    /// <summary>Whether a level up led here.</summary>
    public bool LvupSequence { get; private set; }

    /// <summary>Looked up by its stock, because a rank up replaces the card.</summary>
    public UserHeroCard? Hero => UserHeroCard.FindByStock(_stockId);

    public void Initialization(UserHeroCard? card, bool lvupSequence)
    {
        (_stockId, LvupSequence) = (card?.StockId ?? 0, lvupSequence);
        Redraw();
    }

    /// <summary>
    /// Sets the two buttons before the null check, so both are off when there is no hero. The rest
    /// of the view then keeps what it showed.
    /// </summary>
    public void Redraw()
    {
        var hero = Hero;
        OKButton.Interactable = hero is not null && (hero.CanRankUp() || hero.CanLimitBreak());
        DetailButton.Interactable = hero?.HasNextStep() == true;
        if (hero is null)
        {
            return;
        }

        HeroName.Value = hero.Name;
        OKText.Value = GameText.Get(hero.IsMaxRarity() ? "UI_LIMIT_BREAK_DO" : "UI_RANKUP_DO");
        Character.ShowForGrowth(hero).Forget();
        DrawStar(hero);
        DrawRequirements(hero);
    }

    public async Task ExecRankUp()
    {
        // Repeats the test behind the OK button, because the method is public and the hero may
        // have changed since the last redraw. If neither step is possible, it ends without a
        // request.
        if (Hero is not { } hero || !(hero.CanRankUp() || hero.CanLimitBreak()))
        {
            return;
        }

        // A rank up goes first if both steps are possible, in line with TakeStep. The local hero
        // still holds the card from before the step, which the result message needs beside the new
        // one.
        var after = hero.CanRankUp()
            ? await UpgradeAPIConnector.ExecuteRankUp(hero).EndWith(this)
            : await UpgradeAPIConnector.ExecuteHeroLimitBreak(hero).EndWith(this);

        // The result reveals the great picture when it has just come. What the hero wears stays as it was.
        var shown = after.HasStill() && !hero.HasStill() ? VisualType.Still : after.VisualType;
        WindowMessage.CreateRankUpResultWindow(
            SceneName, hero.CardId, hero.VisualType, hero.SkinId, after.CardId, shown, after.SkinId).Publish();
    }

    protected override void OnCreated()
    {
        OKButton.OnTap(this, TakeStep);
        DetailButton.OnTap(this, () => WindowMessage.CreateHeroRankUpDetailWindow(SceneName, Hero!.CardId).Publish());
        // After a level up this closes three windows, otherwise just this one. Without a hero the
        // card id is sent as 0.
        CloseButton.OnTap(this, () =>
            WindowMessage.CreateRankUpDestroyWindow(SceneName, Hero?.CardId ?? 0, LvupSequence ? WindowsSinceLevelUp : 1).Publish());
    }

    /// <summary>A limit break spends a rare star, so it asks first.</summary>
    private Task TakeStep()
    {
        // Whatever is not purely a limit break goes straight to ExecRankUp, which does nothing for
        // a missing hero or an impossible step.
        if (Hero is not { } hero || hero.CanRankUp() || !hero.CanLimitBreak())
        {
            return ExecRankUp();
        }

        WindowMessage.CreateRankUpConfirmWindow(SceneName, hero.CardId).Publish();
        return Task.CompletedTask;
    }

    private void DrawStar(UserHeroCard hero)
    {
        // True at the top rarity if a further limit break exists or one has been taken. The limit
        // break text then replaces the second row of stars.
        var breaksLimits = hero.IsMaxRarity() && (hero.HasNextLimitBreak() || hero.LimitBreakCount > 0);
        BeforeStar.Count = hero.Rarity;
        // The cap matters for a hero at the top rarity that has no limit breaks at all: both rows
        // then show the same count.
        AfterStar.Count = Math.Min(hero.Rarity + 1, UserHeroCard.MaxRarity);
        AfterStar.Object.ActiveSelf = !breaksLimits;
        LimitBreakObject.ActiveSelf = breaksLimits;
        // Names the break to come, not the one reached: with one taken and another open, the text
        // gets 2.
        LimitBreakText.Value = hero.HasNextLimitBreak()
            ? GameText.Get("UI_LIMIT_BREAK_COUNT", hero.LimitBreakCount + 1)
            : GameText.Get("UI_LIMIT_BREAK_DONE");
    }

    private void DrawRequirements(UserHeroCard hero)
    {
        StatusBar.ActiveSelf = ScrollArea.ActiveSelf = hero.HasNextStep();
        CanNotRankUpText.ActiveSelf = !hero.HasNextStep();
        (NowLvText.Value, NeedLvText.Value) = ($"{hero.Level}", $"{hero.GetLevelLimitValue()}");
        LevelLack.ActiveSelf = !hero.IsMaxLv();

        _rows.DestroyAndClear();
        foreach (var item in hero.GetNextStepItems())
        {
            var row = ItemIcon.Create<RankUpItemValueView>(IconArea);
            _rows.Add(row);
            row.Draw(item);
        }
    }
}
