/*
 * Builds one selection model from the message and hands it to both presenters, which stay in step
 * only because they share that instance. An unknown quest gives an empty effect list, and the
 * model then drops all ids passed in.
 */
namespace Quillfen.Game.Quest.QuestEffect;

/// <summary>The popup in which the player switches a quest's effects on and off.</summary>
public sealed class QuestEffectWindow : WindowBase
{
    [Fill] public QuestEffectSelectPresenter SelectPresenter { get; set; } = null!;
    [Fill] public QuestEffectDisplayPresenter DisplayPresenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        var questId = message.Read<int>("questId");
        var model = new QuestEffectSelectModel(QuestMaster.Find(questId)?.GetEffects() ?? [], message.Read<List<int>>("skillIds", []));
        SelectPresenter.Initialization(model, questId);
        DisplayPresenter.Initialization(model);
        OpenWindowAction().Forget();
    }
}
