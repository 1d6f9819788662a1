using Quillfen.Game.Gacha;

namespace Quillfen.Game.Menu;

/// <summary>A balloon over the footer's gacha button, shown while one of the listed gachas is open.</summary>
public sealed class GachaBaloonPresenter : Component
{
    [Fill] public TypesetTextSetter TextSetter { get; set; } = null!;
    [Fill] public SceneObject BaloonObject { get; set; } = null!;

    /// <summary>The gachas to advertise, highest priority first.</summary>
    [Fill] public List<int> GachaIds { get; set; } = [];

    /// <summary>The balloon's text for each of those gachas.</summary>
    [Fill] public List<string> TextKeys { get; set; } = [];

    protected override void OnCreated()
    {
        Messenger.Receive<GachaChangeMessage>().Subscribe(_ => Draw()).AddTo(this);
        SceneManager.Instance.SceneInstanceSubject.Subscribe(_ => Load().Forget()).AddTo(this);
    }

    /// <summary>While the footer was hidden, a gacha may have ended and another screen may have loaded the list.</summary>
    protected override void OnEnabled() => Draw();

    /// <summary>With each scene, for an earlier request may have been given up.</summary>
    private async Task Load()
    {
        await ServerDataCacher.GetGachaList(reload: false).EndWith(this);
        Draw();
    }

    private void Draw()
    {
        var open = ServerDataCacher.GetCachedGachaList();
        var shown = GachaIds.FindIndex(id => open.Exists(gacha => gacha.GachaId == id));
        BaloonObject.ActiveSelf = shown >= 0;
        if (shown >= 0)
        {
            TextSetter.ChangeTextKey(TextKeys[shown]);
        }
    }
}
