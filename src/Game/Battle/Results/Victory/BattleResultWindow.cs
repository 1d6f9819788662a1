using Quillfen.Game.Tutorial;

namespace Quillfen.Game.Battle;

/// <summary>The result of a victory. It fills in from top to bottom: the team's experience, the player's rank, the items.</summary>
public sealed class BattleResultWindow : BattleResultWindowBase
{
    private BattleEarnings _earnings = null!;

    [Fill] public BattleResultPresenter ResultPresenter { get; set; } = null!;
    [Fill] public BattleResultExpPresenter ExpPresenter { get; set; } = null!;
    [Fill] public PlayerRankSliderPresenter PlayerRankPresenter { get; set; } = null!;
    [Fill] public BattleResultRewardDrawer RewardDrawer { get; set; } = null!;
    [Fill] public BattleRestartAreaPresenter RestartAreaPresenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        UserProfile.Instance?.SetTutorialFlag(TutorialType.Battle);
        base.Initialization(message);
        _earnings = new BattleEarnings(message.Read<List<Reward>>("rewards", []), message.Read<List<Reward>>("drops", []));
        ResultPresenter.SetInfo(QuestId, Heroes);
        RestartAreaPresenter.Initialization(_earnings.All, QuestId);
        PlayerRankPresenter.SetResultExp(_earnings.PlayerExp);
    }

    public override async Task InitializationAsync(WindowMessage message)
    {
        PlayWinVoice();
        await Task.WhenAll(SetDicingImage(), ExpPresenter.Initialization(Heroes, _earnings.Rewards));
        FillIn().Forget();
    }

    private async Task FillIn()
    {
        // Listed now: a restart during the sequence changes the cards from which the overflow is computed.
        var items = _earnings.ListItems(Heroes);
        ExpPresenter.StartAnimation();
        await Until(() => ExpPresenter.DrawEnd && ExpPresenter.DrawRelationEnd);
        await Delay(PauseSeconds);
        PlayerRankPresenter.StartAnimation();
        await Until(() => PlayerRankPresenter.IsEndAnimation);
        await Delay(PauseSeconds);
        await RewardDrawer.Draw(items);
    }
}
