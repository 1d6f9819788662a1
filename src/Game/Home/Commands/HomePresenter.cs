/*
 * Sets up the main and the small buttons and hides the listed objects while the carousel moves.
 * HomeCharacterPresenter passes its scroll to SubscribeInfiniteScroll when it connects its own
 * handlers.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Home;

/// <summary>The home screen's buttons. They get out of the way while the character carousel scrolls.</summary>
public sealed class HomePresenter : Component
{
    [Fill] public HomeMainCommandPresenter MainCommandPresenter { get; set; } = null!;
    [Fill] public HomeSubCommandPresenter SubCommandPresenter { get; set; } = null!;
    [Fill(Optional = true)] public List<SceneObject> UIObjects { get; set; } = [];

    public void Initialization(bool isOpenOffice)
    {
        MainCommandPresenter.Initialization(isOpenOffice);
        SubCommandPresenter.Initialization();
        // The menu is asked for only if the parent exists and is active, so a hidden home screen
        // doesn't bring it up.
        if (Object.Parent is { ActiveSelf: true })
        {
            Messenger.Publish(new MenuMessage(MenuMessage.MenuType.All, true));
        }
    }

    public void SubscribeInfiniteScroll(InfiniteScroll scroll) =>
        scroll.Moving.Subscribe(isMoving => UIObjects.ForEach(thing => thing.ActiveSelf = !isMoving)).AddTo(this);
}
