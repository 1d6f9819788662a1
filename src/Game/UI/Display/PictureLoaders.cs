namespace Quillfen.Game.UI;

/// <summary>Shows the banner of the event that is running now.</summary>
public sealed class EventBannerSetter : Component
{
    public enum WindowType
    {
        Home = 0,
        QuestSelect = 1,
    }

    [Fill]
    public Image Banner { get; set; } = null!;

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

/// <summary>Loads and shows the image whose address is set in the template.</summary>
public sealed class AddressableImageLoader : Component
{
    [Fill]
    public Image Image { get; set; } = null!;

    [Fill]
    public AssetReference SpriteReference { get; set; } = null!;

    protected override void OnStarted() => ResourceLoader.AsyncSpriteLoad(Image, SpriteReference.Address, this);
}

/// <summary>Loads and shows the standing figure whose address is set in the template.</summary>
public sealed class AddressableDicingImageLoader : Component
{
    [Fill]
    public CharacterDicingImage Image { get; set; } = null!;

    [Fill]
    public string Address { get; set; } = "";

    public string FacePrefix { get; set; } = "";

    public int SkinNum { get; set; }

    protected override void OnStarted() => Image.SetFigure(Address, FacePrefix, SkinNum).Forget();
}

/// <summary>Switches a layout off while many children are added, so that they are laid out once.</summary>
public sealed class MultipleLayout : Component
{
    /// <summary>Defaults to the layout on the same object.</summary>
    [Fill(Optional = true)]
    public LayoutGroup? Layout { get; set; }

    public void StartMultipleLayout() => Enable(false);

    public void EndMultipleLayout() => Enable(true);

    private void Enable(bool enable)
    {
        if ((Layout ?? Object.Get<LayoutGroup>()) is { } layout)
        {
            layout.Enabled = enable;
        }
    }
}
