using Quillfen.Game.Character.Detail;

namespace Quillfen.Game.Shop;

/// <summary>The character who keeps the shop today, with a greeting; a tap brings another line.</summary>
public sealed class ShopKeeperView : Component
{
    private ShopCharacter? _keeper;

    [Fill] public Button Button { get; set; } = null!;
    [Fill] public CharacterDicingImage Figure { get; set; } = null!;
    [Fill] public Text Line { get; set; } = null!;

    /// <summary>Hides the view when nobody keeps the shop.</summary>
    public Task Greet()
    {
        _keeper = ShopMaster.Instance?.GetCharacter();
        Object.ActiveSelf = _keeper is not null;
        return Speak(isFirst: true);
    }

    protected override void OnCreated() => Button.OnTap(this, () => Speak(isFirst: false));

    private async Task Speak(bool isFirst)
    {
        if (_keeper?.GetViewData(isFirst) is { } view)
        {
            Line.Key = view.SerifTextKey;
            Audio.PlayVoiceOrStop(view.VoiceFilename);
            var pattern = CharacterDicingImage.GetPattern(view.FigureFilename);
            CardPositionMaster.SetRectParameter(pattern, DisplayType.Shop, Figure.Place);
            await Figure.ShowPattern(pattern);
        }
    }
}
