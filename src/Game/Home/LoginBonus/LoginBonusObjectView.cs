/*
 * Shows one stamp, driven by LoginBonusPresenter: Draw writes the day, shop and reward, Set marks
 * the day as received or not, and PlayGetAnimation drops the seal on today's stamp. Set has to
 * come before the animation, since a false would hide the seal again.
 */
namespace Quillfen.Game.LoginBonus;

/// <summary>One day of the stamp card: its first reward, and the seal of that day's shop.</summary>
public sealed class LoginBonusObjectView : Component
{
    private const float WaitSeconds = 0.45f;
    private const float FallSeconds = 0.22f;
    private const float RaisedScale = 3;

    [Fill] public Text Day { get; set; } = null!;
    [Fill] public Image Icon { get; set; } = null!;
    [Fill] public Text Count { get; set; } = null!;
    [Fill] public Text Shop { get; set; } = null!;
    [Fill] public CanvasGroup Seal { get; set; } = null!;

    /// <summary>Flies when the seal lands.</summary>
    [Fill] public ParticleEmitter Confetti { get; set; } = null!;

    /// <summary>Covers a day that has been received.</summary>
    [Fill] public SceneObject BlackOut { get; set; } = null!;

    /// <summary>Lights today.</summary>
    [Fill] public SceneObject Today { get; set; } = null!;

    public void Draw(int day, string shop, Reward? reward)
    {
        Day.Value = GameText.Get("UI_LOGIN_BONUS_DAY", day);
        Shop.Value = shop;
        Count.Value = reward is null ? "" : $"×{reward.GetBonusIncludeValue():N0}";
        Icon.Object.ActiveSelf = reward is not null;
        if (reward is not null)
        {
            Icon.Picture = reward.GetIconFilename();
        }
    }

    public void Set(bool isGot) => BlackOut.ActiveSelf = Seal.Object.ActiveSelf = isGot;

    public void PlayGetAnimation()
    {
        // BlackOut is left alone, so today's stamp stays uncovered.
        Today.ActiveSelf = Seal.Object.ActiveSelf = true;
        (Seal.Opacity, Seal.Place.Scale) = (0, new Vector2(RaisedScale));
        // The seal starts transparent and at three times its size. After 0.45 seconds it fades in
        // and shrinks for 0.22, so the confetti flies about 0.67 seconds after the call.
        Seal.FadeTo(1, FallSeconds).After(WaitSeconds);
        Seal.Place.ScaleTo(1, FallSeconds).With(Ease.InQuad).After(WaitSeconds).Then(Confetti.Play);
    }
}
