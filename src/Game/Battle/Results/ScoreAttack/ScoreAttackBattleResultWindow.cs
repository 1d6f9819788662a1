/*
 * Reads the outcome, the rewards and the report's answer from the message, then prepares scores,
 * picture and experience together. The voice plays only for a win; a loss changes the cheer text
 * instead. Without an answer, the presenter offers to report the stage again.
 */
namespace Quillfen.Game.Battle;

/// <summary>The result of one stage of a score attack, won or lost.</summary>
public sealed class ScoreAttackBattleResultWindow : BattleResultWindowBase
{
    [Fill] public ScoreAttackBattleResultPresenter Presenter { get; set; } = null!;
    [Fill] public BattleResultExpPresenter ExpPresenter { get; set; } = null!;
    [Fill] public Text Cheer { get; set; } = null!;

    public override async Task InitializationAsync(WindowMessage message)
    {
        var isWin = message.Read<bool>("isWin");
        if (isWin)
        {
            PlayWinVoice();
        }
        else
        {
            Cheer.Key = "UI_RESULT_CHEER_LOST";
        }

        var rewards = message.Read<List<Reward>>("rewards", []);
        // Read as raw JSON first, so that anything but an object counts as no answer.
        var answer = message.Read<JToken?>("questEvent", null) is JObject ? message.Read<ContinuousBattleQuestEvent>("questEvent") : null;
        await Task.WhenAll(Presenter.Initialization(answer, isWin), SetDicingImage(), ExpPresenter.Initialization(Heroes, rewards));
        ShowExp(ExpPresenter, rewards).Forget();
    }
}
