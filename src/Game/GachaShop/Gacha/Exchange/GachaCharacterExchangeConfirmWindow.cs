/*
 * Rebuilds the character from four message values, lets the presenter fill itself, and opens the
 * window only after that, so that it does not appear half drawn.
 */
namespace Quillfen.Game.Gacha;

/// <summary>The question before collected draws are exchanged for a character.</summary>
public sealed class GachaCharacterExchangeConfirmWindow : WindowBase
{
    [Fill] public GachaCharacterExchangeConfirmPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message) => BeforeOpenWindow();

    public override async Task InitializationAsync(WindowMessage message)
    {
        await Presenter.Initialization(new GachaLimitCharacter
        {
            Type = message.Read<ResourceObjectType>("rewardType"),
            ObjectId = message.Read<int>("objectId"),
            GachaId = message.Read<int>("gachaId"),
            Price = message.Read<int>("price"),
        });
        OpenWindowAction().Forget();
    }
}
