namespace Quillfen.Game.Character.Detail;

/// <summary>A folder: buttons that rise from the one at its foot into a column. One folder is open at a time.</summary>
public abstract class WatchButtonViewBase : Component
{
    private const float RiseSeconds = 0.2f;

    private readonly List<Tween> _rising = [];

    /// <summary>The button at the foot.</summary>
    [Fill] public Button BackButton { get; set; } = null!;

    /// <summary>From the foot upwards.</summary>
    [Fill(Optional = true)] public List<Button> Buttons { get; set; } = [];

    public float ButtonSpace { get; set; } = 60.5f;

    public bool IsOpen => BackButton.Object.ActiveSelf;

    public virtual void OpenFolder()
    {
        BackButton.Object.ActiveSelf = true;
        foreach (var (index, button) in Buttons.Index())
        {
            button.Object.ActiveSelf = true;
            _rising.Add(button.Place.MoveTo(new Vector2(0, (index + 1) * ButtonSpace), RiseSeconds));
        }
    }

    public void CloseFolder()
    {
        _rising.ForEach(tween => tween.Cancel());
        _rising.Clear();
        BackButton.Object.ActiveSelf = false;
        foreach (var button in Buttons)
        {
            button.Object.ActiveSelf = false;
            button.Place.Position = Vector2.Zero;
        }
    }

    protected override void OnCreated() => CloseFolder();

    /// <summary>Stays open when the other folder can't open yet, so that the player is never left without buttons.</summary>
    protected void GiveWayTo(WatchButtonViewBase folder)
    {
        folder.OpenFolder();
        if (folder.IsOpen)
        {
            CloseFolder();
        }
    }
}
