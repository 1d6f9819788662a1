/*
 * Offers the choice between continuing a lost battle and ending the quest, with the player's two
 * stone balances on show. The opening message decides whether continuing is possible. Starting the
 * window swaps the music and remembers the battle's; continuing asks the server first, then
 * restores the music, restarts the battle and closes.
 */
using Quillfen.Game.Quest;

namespace Quillfen.Game.Battle;

/// <summary>After a defeat: pay to go on with the same battle, or give the quest up. The server decides the price.</summary>
public class BattleLoseWindow : WindowBase
{
    private const string ResultBGM = "bgm_battleResult";
    private const int StoneId = 1;
    private const int FreeStoneId = 2;

    /// <summary>
    /// The request that was playing before the result music; null if there was none, in which case
    /// nothing is restored.
    /// </summary>
    private SoundManagementRequest? _battleBGM;

    [Fill] public Button HomeButton { get; set; } = null!;
    [Fill] public Button ContinueButton { get; set; } = null!;
    [Fill] public Text StoneValue { get; set; } = null!;
    [Fill] public Text FreeStoneValue { get; set; } = null!;
    [Fill] public Text TextMessage { get; set; } = null!;
    [Fill] public SceneObject StoneInfo { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        if (message.Read<bool>("canNotContinue"))
        {
            OpenCanNotContinueWindow();
        }
        else
        {
            OpenContinueWindow();
        }

        OpenWindowAction().Forget();
    }

    protected override void OnStarted()
    {
        HomeButton.OnTap(this, OnClickHomeButton);
        ContinueButton.OnTap(this, Continue);
        PlayBGM();
    }

    protected void OpenContinueWindow()
    {
        StoneInfo.ActiveSelf = true;
        StoneValue.Value = GameText.Get("UI_STONE_HAVING_VALUE", UserItem.Find(StoneId).Value);
        FreeStoneValue.Value = GameText.Get("UI_FREE_STONE_HAVING_VALUE", UserItem.Find(FreeStoneId).Value);
        TextMessage.Key = "UI_I_LOST_A_BATTLE";
    }

    protected virtual void OpenCanNotContinueWindow()
    {
        StoneInfo.ActiveSelf = false;
        // Leaves the home button as the way out of this window.
        ContinueButton.Interactable = false;
        TextMessage.Key = "UI_I_LOST_A_BATTLE_CAN_NOT_CONTINUE";
    }

    protected virtual Task OnClickHomeButton()
    {
        // The battle's data is released before the quest is ended as a game over, so nothing after
        // this line may rely on it.
        BattleDataHolder.Instance.Dispose();
        return QuestManager.Instance.CallEndQuest(gameOver: true);
    }

    private void PlayBGM()
    {
        // Has to be read before the result music starts, or the battle's request would be lost.
        _battleBGM = SoundManager.Instance.NowPlayBGMRequest;
        Audio.PlayBGM(ResultBGM);
    }

    private async Task Continue()
    {
        // Awaited before anything changes: if the request throws, the music, the battle and this
        // window stay as they are.
        await QuestAPIConnector.BattleContinue().EndWith(this);
        if (_battleBGM is not null)
        {
            Messenger.Publish(_battleBGM);
        }

        // The window closes once this state's start has completed.
        await new ContinueState().StartState();
        Close();
    }
}
