using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.Quest;

namespace Quillfen.Game.Battle;

/// <summary>Asks before the player gives up a running battle. It is part of the battle's scene and is only shown and hidden.</summary>
public sealed class RetireWindow : Component
{
    [Fill] public Button RetireButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;

    protected override void OnStarted()
    {
        RetireButton.OnTap(this, Retire);
        CancelButton.OnTap(this, () => { Object.ActiveSelf = false; });
    }

    private async Task Retire()
    {
        var battle = BattleDataHolder.Instance;
        battle.Dispose();
        if (battle.BattleQuestEvent?.RogueEntity is { } run)
        {
            RogueSceneEndModel.SendRogueResult(SceneName, run.RogueSaveData, isRetire: true);
            return;
        }

        await QuestManager.Instance.CallEndQuest(gameOver: true);
    }
}
