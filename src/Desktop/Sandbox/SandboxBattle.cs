using Quillfen.Engine;
using Quillfen.Game.Battle;
using Quillfen.Game.Data;
using Quillfen.Game.Quest;
using Quillfen.SceneManagement;

namespace Quillfen.Desktop;

/// <summary>Opens the first battle of any quest, whether the player has reached that quest or not.</summary>
/// <param name="beginQuest">Makes a quest the player's running one on the server.</param>
internal sealed class SandboxBattle(Func<int, Task> beginQuest)
{
    public const string Address = "Main_QuestBattle";

    /// <summary>Ends when the battle has been set up and its start is being announced.</summary>
    public async Task Open(int questId, bool isAuto)
    {
        await beginQuest(questId);
        await QuestAPIConnector.ReturnQuest(questId);
        await PassStepsBeforeBattle(questId);
        BattleSaveData.Remove();
        BattleMode.Instance.SetAutoMode(isAuto);

        var before = BattleDataHolder.Instance;
        QuestManager.Instance.ResumeQuest(questId, nameof(SceneCategory.Add_Home));
        await Frames.Until(() => BattleDataHolder.Instance is var battle && battle != before && (battle.IsPrepared || battle.Failure is not null));
    }

    private static async Task PassStepsBeforeBattle(int questId)
    {
        for (var step = QuestAPIConnector.NextEvent; step is not BattleQuestEvent; step = QuestAPIConnector.NextEvent)
        {
            var result = step switch
            {
                null => throw new InvalidDataException($"The quest {questId} has no battle"),
                TeamEditQuestEvent choice => new TeamEditEventResult(choice.GetInitialTeam(), null),
                _ => null,
            };
            await QuestAPIConnector.ProgressEvent(questId, result, forceLoad: false);
        }
    }
}
