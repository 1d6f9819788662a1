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

    protected override void OnCreated() => Messenger.Receive<GachaChangeMessage>().Subscribe(_ => Draw().Forget()).AddTo(this);

    /// <summary>Also whenever the footer comes back, for a gacha may have ended and the first request may have been given up.</summary>
    protected override void OnEnabled() => Draw().Forget();

    private async Task Draw()
    {
        BaloonObject.ActiveSelf = false;
        var open = await ServerDataCacher.GetGachaList(reload: false).EndWith(this);
        var shown = GachaIds.FindIndex(id => open.Exists(gacha => gacha.GachaId == id));
        if (shown >= 0)
        {
            TextSetter.ChangeTextKey(TextKeys[shown]);
            BaloonObject.ActiveSelf = true;
        }
    }
}
