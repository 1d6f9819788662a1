using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup;

/// <summary>Chooses how many experience items a hero gets, shows the level that they reach, and spends them.</summary>
public sealed class LvupPresenter : Component
{
    public const int ExpItemId = ItemIds.CardExp;

    private int _cardId;

    [Fill] public Slider Slider { get; set; } = null!;
    [Fill] public LongTapIntervalButton PlusSliderButton { get; set; } = null!;
    [Fill] public LongTapIntervalButton MinusSliderButton { get; set; } = null!;
    [Fill] public Text ConsumeText { get; set; } = null!;
    [Fill] public SceneObject NextExpArea { get; set; } = null!;
    [Fill] public Text NextExpText { get; set; } = null!;
    [Fill] public Text HaveValue { get; set; } = null!;
    [Fill] public Button CloseButton { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public PowerUpStatusView PowerUpStatusView { get; set; } = null!;

    /// <summary>Covers the slider when it has no way to go, and says why.</summary>
    [Fill] public SceneObject Obstacle { get; set; } = null!;
    [Fill] public Text ObstacleText { get; set; } = null!;

    /// <summary>Looked up each time: after a lost answer the records may name a new card.</summary>
    public UserHeroCard Hero => OwnCards.Hero(_cardId);

    public int Consume => (int)Slider.Value;

    /// <summary>Shows the hero as the records have it, with nothing chosen.</summary>
    public Task Draw(UserHeroCard card)
    {
        _cardId = card.CardId;
        var figure = PowerUpStatusView.Draw(card);
        var held = UserItem.Find(ExpItemId).Value;
        Slider.Value = 0;
        Slider.Max = Math.Min(HeroCardExpMaster.GetExpToCap(card), held);
        HaveValue.SetNumber(held);
        Obstacle.ActiveSelf = Slider.Max == 0;
        ObstacleText.Key = card.IsMaxLv() ? "UI_LVUP_AT_CAP" : "UI_LVUP_NO_ITEM";
        DrawChoice();
        return figure;
    }

    public async Task ExecLvUp()
    {
        var beforeLv = Hero.Level;
        var items = new Dictionary<UserItem, int> { [UserItem.Find(ExpItemId)] = Consume };
        var result = await UpgradeAPIConnector.ExecuteLevelUp(Hero, items).EndWith(this);
        WindowMessage.CreateLvUpResultWindow(SceneName, Hero.CardId, beforeLv, result.ResultKind).Publish();
    }

    protected override void OnCreated()
    {
        OKButton.OnTap(this, ExecLvUp);
        CloseButton.OnTap(this, () => WindowMessage.CreateDestroyWindowMessage(SceneName).Publish());
        Slider.OnValueChangedAsObservable().Skip(1).Subscribe(_ => DrawChoice()).AddTo(this);
    }

    protected override void OnStarted()
    {
        PlusSliderButton.Steps(Slider, 1).AddTo(this);
        MinusSliderButton.Steps(Slider, -1).AddTo(this);
    }

    private void DrawChoice()
    {
        var reached = HeroCardExpMaster.CalculateLevel(Hero, Consume);
        ConsumeText.SetNumber(Consume);
        NextExpText.SetNumber(reached.NextExp);
        OKButton.Interactable = Consume > 0;

        // Experience beyond the cap is kept but gives no level.
        var cap = Hero.GetLevelLimitValue();
        NextExpArea.ActiveSelf = reached.ReachLevel < cap;
        PowerUpStatusView.RedrawParameter(Hero, reached with { ReachLevel = Math.Min(reached.ReachLevel, cap) });
    }
}
