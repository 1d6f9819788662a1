namespace Quillfen.Game.Office.Setting;

/// <summary>One entry of a choice; it is on while it is the chosen one.</summary>
public abstract class PreviewableBanner<TData> : Component
    where TData : class
{
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Toggle ToggleButton { get; set; } = null!;

    public void Initialization(TData data, OfficeSelectModel<TData> model)
    {
        Draw(data);
        model.NowSelectData.Subscribe(chosen => ToggleButton.SetSilently(data.Equals(chosen))).AddTo(this);
        ToggleButton.OnTap(this, () => model.Set(data));
    }

    protected abstract void Draw(TData data);
}
