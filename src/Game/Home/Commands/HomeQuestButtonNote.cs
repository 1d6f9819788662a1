using Quillfen.Game.Questselect;

namespace Quillfen.Game.Home;

/// <summary>Says below the quest button's name where it leads: on with the story, as long as that goes on.</summary>
public sealed class HomeQuestButtonNote : Component
{
    protected override void OnStarted() => Object.Get<Text>()!.Value =
        GameText.Get(MainQuestNewView.HasNewQuest ? "UI_HOME_QUEST_NOTE" : "UI_HOME_QUEST_NOTE_TOLD");
}
