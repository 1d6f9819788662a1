using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.CardSelect;

/// <summary>A list of all cards of one type. A tap opens a card's details, and a button switches to the other type.</summary>
public abstract class CardListPresenterBase : Component
{
    [Fill] public Button ChangeListButton { get; set; } = null!;

    public abstract void DisplayCardSelector();

    public abstract void RedrawCardSelector(WindowMessage reply);

    protected void Connect(CardSelector selector, Func<string, WindowMessage> otherList)
    {
        selector.OnCard(selector.OpenDetail);
        ChangeListButton.OnTap(this, () =>
        {
            var scene = SceneName;
            WindowMessage.CreateDestroyWindowMessage(scene).Publish();
            otherList(scene).PublishWithOverlay();
        });
    }
}
