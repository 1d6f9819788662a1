/*
 * Changes the lost battle's window for a run: it shows its own text, and the home button disposes
 * of the battle's data and reports the run as retired, using the save data from the message.
 */
using Quillfen.Game.Battle;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>A defeat in a run. Giving up ends the whole run.</summary>
public sealed class RogueBattleLoseWindow : BattleLoseWindow
{
    private RogueSaveData _saveData = null!;

    public override void Initialization(WindowMessage message)
    {
        // A message of another type fails at this cast.
        _saveData = ((RogueWindowMessage)message).RogueSaveData;
        base.Initialization(message);
    }

    protected override void OpenCanNotContinueWindow()
    {
        base.OpenCanNotContinueWindow();
        TextMessage.Key = "UI_ROGUE_LOST";
    }

    protected override Task OnClickHomeButton()
    {
        BattleDataHolder.Instance.Dispose();
        RogueSceneEndModel.SendRogueResult(SceneName, _saveData, isRetire: true);
        return Task.CompletedTask;
    }
}
