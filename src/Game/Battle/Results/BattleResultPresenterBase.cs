using Quillfen.Game.Quest;

namespace Quillfen.Game.Battle;

/// <summary>Owns the button that leaves a result window.</summary>
public abstract class BattleResultPresenterBase : Component
{
    public int QuestId { get; private set; }

    public List<UserBattleHero> Heroes { get; private set; } = [];

    /// <summary>Ends the battle's event as a victory; the quest goes on from there.</summary>
    public static void EndBattleEvent()
    {
        LoadingOverlay.RaiseForScene();
        Messenger.Publish(new QuestSceneEndMessage(true, new BattleEventResult(true, BattleDataHolder.Instance)));
    }

    public void SetInfo(int questId, List<UserBattleHero> heroes) => (QuestId, Heroes) = (questId, heroes);
}
