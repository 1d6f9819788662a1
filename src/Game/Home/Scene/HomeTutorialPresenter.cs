using Quillfen.Game.Quest;
using Quillfen.Game.Tutorial;

namespace Quillfen.Game.Home;

/// <summary>The home's tutorial. A new player comes from the first quest, so it waits until that quest's panels are closed.</summary>
public sealed class HomeTutorialPresenter : TutorialPresenter
{
    protected override void OnStarted() => StartAfterQuestPanels().Forget();

    private async Task StartAfterQuestPanels()
    {
        await Until(() => !QuestManager.ShowsPanels);
        base.OnStarted();
    }
}
