namespace Quillfen.Game.Menu;

/// <summary>One tab of the footer. It is highlighted on tap and stays highlighted once its scene has loaded.</summary>
public sealed class UnderMenuButton : Component
{
    [Fill] public SceneCategory Category { get; set; }

    public Observable<SceneCategory> Clicked =>
        Toggle.OnValueChangedAsObservable().Skip(1).Where(isOn => isOn).Select(_ => Category);

    private Toggle Toggle => Object.Get<Toggle>()!;

    public void ButtonGraphicChange(SceneCategory category) => Toggle.SetSilently(category == Category);
}
