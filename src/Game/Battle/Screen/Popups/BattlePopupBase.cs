namespace Quillfen.Game.Battle;

/// <summary>A short text that rises and fades. It is free, then set and queued, then shown, and then free again.</summary>
public abstract class BattlePopupBase : Component
{
    /// <summary>In world units.</summary>
    private const float Rise = 0.5f;

    [Fill] public Text Text { get; set; } = null!;

    /// <summary>Seconds on screen.</summary>
    public float DestroyTime { get; set; } = 1;

    /// <summary>Where it rests between showings.</summary>
    public Vector2 InitializedPosition { get; private set; }

    /// <summary>What is queued or showing; null while the view is free.</summary>
    public BattlePopupInfo? Info { get; private set; }

    public bool IsSet => Info != null;

    public void SetInitializePosition(Vector2 position) => Place.Position = InitializedPosition = position;

    public virtual void Set(BattlePopupInfo info)
    {
        Info = info;
        Text.Value = info.GetText();
    }

    public virtual void Emit()
    {
        Object.ActiveSelf = true;
        Place.MoveToY(Place.Position.Y + Rise, DestroyTime);
        Tween.Value(this, 1f, 0f, DestroyTime, SetAlpha).With(Ease.InQuad).Then(Initialize);
    }

    protected virtual void SetAlpha(float alpha) => Text.Alpha = alpha;

    /// <summary>Takes size and colours from one of the theme's "battle.popup" styles.</summary>
    protected void SetStyle(string style)
    {
        Text.FontSize = Theme.Current.Measure($"battle.popup.{style}.size");
        Text.Colors = [.. Theme.Current.Colors($"battle.popup.{style}.fill")];
    }

    private void Initialize()
    {
        SetAlpha(1);
        Object.ActiveSelf = false;
        Info = null;
        Place.Position = InitializedPosition;
    }
}
