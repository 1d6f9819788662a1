namespace Quillfen.Game.Office.Setting;

/// <summary>A list of toggles in front of the room's wallpaper. Leaving it saves the choice.</summary>
public abstract class OfficeSelectPresenter<TData> : Component
    where TData : class
{
    [Fill] public Template Banner { get; set; } = null!;

    /// <summary>Has the toggles' group.</summary>
    [Fill] public SceneObject ContentArea { get; set; } = null!;
    [Fill] public Image BackGround { get; set; } = null!;
    [Fill] public List<Button> CloseButtons { get; set; } = [];

    public virtual void Initialization(OfficeSelectModel<TData> model)
    {
        ShowWallpaper(UserOffice.Instance.Room!.BackGroundAddress);
        model.GetSelectableData().ForEach(data => Banner.Create<PreviewableBanner<TData>>(ContentArea).Initialization(data, model));
        CloseButtons.ForEach(button => button.OnTap(this, () => CloseWindow(model)));
    }

    protected void ShowWallpaper(string address) => UniUtility.SetFigure(BackGround, address, this).Forget();

    // A save that is given up still closes the window; the office then shows what was saved before.
    private async Task CloseWindow(OfficeSelectModel<TData> model)
    {
        await model.Save().WasGivenUp().EndWith(this);
        WindowMessage.CreateDestroyWindowMessage(SceneName).PublishFrom(this);
    }
}
