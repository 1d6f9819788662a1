/*
 * Looks up the event in session once, on start, and loads its home or quest banner; without such
 * an event the image is left alone.
 */
namespace Quillfen.Game.UI;

/// <summary>Shows the banner of the event that is running now.</summary>
public sealed class EventBannerSetter : Component
{
    public enum WindowType
    {
        Home = 0,
        QuestSelect = 1,
    }

    [Fill] public Image Banner { get; set; } = null!;

    /// <summary>
    /// Read only on start, so a later change doesn't switch the banner.
    /// </summary>
    public WindowType Type { get; set; }

    protected override void OnStarted()
    {
        if (EventMaster.GetInSessionEvent() is { } running)
        {
            ResourceLoader.AsyncSpriteLoad(
                Banner, Type == WindowType.Home ? running.HomeBannerResourceName : running.QuestBannerResourceName, this);
        }
    }
}
