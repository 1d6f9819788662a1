namespace Quillfen.Game.Character.Detail.HeroSkin;

/// <summary>Switches between the standing figure and the still picture. Its mark speaks of the one that is not shown.</summary>
public sealed class VisualToggleButton : Component
{
    private int _stockId;
    private bool _haveStill;

    [Fill] public Toggle StandToggle { get; set; } = null!;
    [Fill] public Toggle StillToggle { get; set; } = null!;

    /// <summary>Lies over both toggles, which only show the state.</summary>
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public SceneObject Notice { get; set; } = null!;

    public void InitButton(bool haveStill, int stockId)
    {
        (_haveStill, _stockId) = (haveStill, stockId);
        Object.ActiveSelf = haveStill;
    }

    public void ChangeToggle(VisualType visualType)
    {
        var isStand = visualType == VisualType.Stand;
        (StandToggle.IsOn, StillToggle.IsOn) = (isStand, !isStand);
        var other = new SkinTouchedCharacterChecker(_stockId, isStand ? VisualType.Still : VisualType.Stand, CardType.Hero);
        Notice.ActiveSelf = _haveStill && other.ExistNotTouchedSkinGroup();
    }
}
