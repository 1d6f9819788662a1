using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.Quest;

namespace Quillfen.Game.Battle;

/// <summary>Asks before the player gives up a running battle. It is part of the battle's scene and is only shown and hidden.</summary>
public sealed class RetireWindow : Component
{
    [Fill] public Button RetireButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;
    [Fill] public Text Note { get; set; } = null!;

    /// <summary>A battle that the last blow has decided is not given up, though its end is yet to come.</summary>
    private static bool IsDecided => BattleDataHolder.Instance is { IsRetired: false } battle && battle.Judge() is not null;

    protected override void OnEnabled() =>
        Note.Key = BattleDataHolder.Instance.BattleQuestEvent?.RogueEntity is null ? "UI_RETIRE_NOTE" : "UI_ROGUE_RETIRE_IN_BATTLE_NOTE";

    protected override void OnStarted()
    {
        RetireButton.OnTap(this, Retire);
        CancelButton.OnTap(this, () => { Object.ActiveSelf = false; });
    }

    protected override void OnFrame()
    {
        if (IsDecided)
        {
            Object.ActiveSelf = false;
        }
    }

    private async Task Retire()
    {
        if (IsDecided)
        {
            return;
        }

        var battle = BattleDataHolder.Instance;
        battle.IsRetired = true;
        battle.Dispose();
        // There is no battle to go back to, also when what follows fails and must be tried again.
        CancelButton.Interactable = false;
        if (battle.BattleQuestEvent?.RogueEntity is { } run)
        {
            RogueSceneEndModel.SendRogueResult(SceneName, run.RogueSaveData, isRetire: true);
            return;
        }

        await QuestManager.Instance.CallEndQuest(gameOver: true);
    }
}
