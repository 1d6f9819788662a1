/*
 * Hides the menu, plays the greetings of the cards that are not duplicates behind a scene-wide
 * overlay, and then opens the result list with the same result.
 */
using Quillfen.Game.Adv;

namespace Quillfen.Game.Gacha;

/// <summary>The new characters of a draw introduce themselves, in the order in which they came.</summary>
public sealed class GachaGreetingWindow : WindowBase
{
    [Fill] public AddAdvStarter Starter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        var result = message.Read<GachaResult>("result");
        Messenger.Publish(new MenuMessage(MenuMessage.MenuType.All, false));
        LoadingOverlay.RaiseForScene();
        Greet(result).Forget();
    }

    private async Task Greet(GachaResult result)
    {
        // Entities of other types, unknown ids and cards without a label give null, which OfType
        // drops. The order of the results is kept.
        var labels = result.Results.Where(entity => !entity.IsDuplicate).Select(GreetingOf).OfType<string>();
        await NextFrame();
        await Starter.StartAdv(new Queue<string>(labels), isShowLoadScreen: false);
        // The scene-wide overlay ends here; the next line raises a separate one for the result
        // list.
        LoadingOverlay.Lower();
        WindowMessage.CreateGachaResultListWindow(SceneName, result).PublishWithOverlay();
    }

    private static string? GreetingOf(GachaResultEntity entity) => entity.Type switch
    {
        CardType.Hero => CardMaster.Find(entity.Id)?.GetGreetingLabel(),
        CardType.Sidekick => SidekickMaster.Find(entity.Id)?.GetGreetingLabel(),
        _ => null,
    };
}
