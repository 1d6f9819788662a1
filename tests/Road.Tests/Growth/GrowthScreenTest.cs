using Quillfen.Game.Character;
using Quillfen.Game.Powerup;

namespace Quillfen.Tests.Growth;

/// <summary>The growth scene, used by taps.</summary>
public abstract class GrowthScreenTest : PlayerTest
{
    protected const string GrowthScene = nameof(SceneCategory.Add_Powerup);

    /// <summary>Opens the scene and one of its pickers.</summary>
    protected void OpenPicker(string button, string? changes = null)
    {
        Start(changes: changes);
        Open(GrowthScene, []);
        TapAndSettle(button);
    }

    protected HeroIconObject IconOf(int cardId) => Driver.FindAll<HeroIconObject>().Single(icon => icon.CardId == cardId);

    protected void Pick(int cardId) => TapAndSettle(IconOf(cardId).Object);

    /// <summary>Lets the result's timeline play to its end and turns to its page.</summary>
    protected T WatchResult<T>()
        where T : GrowthResultPresenter
    {
        var result = Shown<T>();
        Driver.WaitUntil(() => result.State == GrowthResultPresenter.ResultState.EndTimeline, "the end of the timeline");
        TapAndSettle("TapArea");
        return result;
    }

    /// <summary>The items of the only request to a path, as "id x count".</summary>
    protected string[] SentItems(string path) =>
        [.. Server.BodiesOf(path).Single()["items"]!.Select(item => $"{item["itemId"]} x {item["value"]}")];
}
