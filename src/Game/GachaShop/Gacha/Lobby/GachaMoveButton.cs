namespace Quillfen.Game.Gacha;

/// <summary>A button of another screen that leads to one gacha of the lobby.</summary>
public sealed class GachaMoveButton : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public int GachaId { get; set; }

    /// <summary>Leaves the scene that is shown in the menu for the gacha lobby.</summary>
    public static void MoveTo(int gachaId)
    {
        LoadingOverlay.RaiseForScene();
        if (SceneManager.Instance.NowAdditiveScene is { } left)
        {
            Messenger.Publish(new SceneMessage(left.Name, SceneOperation.Unload));
        }

        Messenger.Publish(new MenuMessage(MenuMessage.MenuType.Under, true));
        Messenger.Publish(new SceneMessage(nameof(SceneCategory.Add_Gacha), SceneOperation.Add, new JObject { ["gachaId"] = gachaId }));
    }

    protected override void OnStarted() => Button.OnTap(this, () => MoveTo(GachaId));
}
