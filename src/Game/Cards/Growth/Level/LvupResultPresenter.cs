using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup;

/// <summary>Plays a level up and, at the cap, offers the next rank or limit break.</summary>
public sealed class LvupResultPresenter : GrowthResultPresenter
{
    [Fill] public LvupResultConfirmPresenter Confirm { get; set; } = null!;
    [Fill] public StatusView BeforeStatus { get; set; } = null!;
    [Fill] public StatusView NowStatus { get; set; } = null!;

    /// <summary>Played in place of <see cref="GrowthResultPresenter.Timeline"/> when the items did not reach a new level.</summary>
    [Fill] public AssetReference PracticeTimeline { get; set; } = null!;

    /// <summary>The only value that changes then.</summary>
    [Fill] public Text NextExpText { get; set; } = null!;

    public UserHeroCard Hero { get; private set; } = null!;

    public bool IsConfirmNextRank => Hero.IsMaxLv() && Hero.HasNextRank();

    public bool IsConfirmLimitBreak => Hero.IsMaxLv() && Hero.IsMaxRarity() && Hero.HasNextLimitBreak();

    public Task InitializationAsync(int cardId, int beforeLv)
    {
        Hero = OwnCards.Hero(cardId);
        BeforeStatus.DrawParameter(cardId, beforeLv, null);
        NowStatus.DrawStep(Hero, beforeLv, Hero.Level);
        NextExpText.Value = Hero.IsMaxLv()
            ? GameText.Get("UI_LVUP_FULL")
            : GameText.Get("UI_LVUP_LEFT", HeroCardExpMaster.CalculateLevel(Hero, 0).NextExp);
        if (IsConfirmNextRank || IsConfirmLimitBreak)
        {
            Confirm.Initialization(cardId, IsConfirmLimitBreak);
            Pages.Add(ResultState.DisplayConfirm, Confirm.Object);
        }

        if (Hero.Level == beforeLv)
        {
            Timeline = PracticeTimeline;
        }

        return PlayTimeline(Hero, beforeLv, Hero.Level);
    }

    protected override void Leave() => WindowMessage.CreateLvUpCloseMessage(SceneName, Hero.CardId).Publish();
}
