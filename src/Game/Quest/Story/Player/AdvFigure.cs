using SkiaSharp;

namespace Quillfen.Game.Adv;

/// <summary>One character on the stage.</summary>
public sealed class AdvFigure : Component
{
    private const float FadeSeconds = 0.2f, WalkSeconds = 0.25f;

    /// <summary>Pixels by which a creature stands higher than people, whose feet the message window hides.</summary>
    private const float CreatureLift = 215;

    private static readonly SKColorF Lit = new(1, 1, 1), Dimmed = new(0.74f, 0.7f, 0.78f), Shadow = new(0, 0, 0);

    private Tween? _tint;
    private Tween? _walk;

    [Fill] public Figure Figure { get; set; } = null!;

    public AdvCharacter Character { get; private set; } = null!;

    public string Id => Character.Id;

    /// <summary>
    /// Where it belongs beside another: 1, at the right, for creatures, which are drawn facing left; -1, at the left, for who holds
    /// something out to the left, as that would cover the other's face; 0 for everybody else.
    /// </summary>
    public int Side { get; private set; }

    /// <summary>Pixels by which the face lies right of the picture's middle.</summary>
    public float FaceAside { get; private set; }

    public bool IsLit
    {
        get;
        set
        {
            field = value;
            Shade();
        }
    } = true;

    public bool IsShadow { get; private set; }

    public void Enter(AdvCharacter character, PictureSet pictures)
    {
        Character = character;
        FaceAside = character.Scale * (pictures.Face.X - (pictures.Size.X / 2));
        Side = character.IsCreature ? 1 : HoldsLeft(pictures) ? -1 : 0;
        Place.Scale = new Vector2(character.Scale);
        Place.Position += new Vector2(0, character.IsCreature ? CreatureLift : 0);
        Figure.Alpha = 0;
    }

    /// <summary>A face that the figure lacks is its usual one. A silhouette gets its colours back.</summary>
    public void Draw(PictureSet pictures, string face)
    {
        Figure.Pictures = pictures;
        Figure.Pattern = pictures.Has(pictures.Name + face) ? pictures.Name + face : pictures.Name;
        IsShadow = false;
        Shade();
    }

    /// <summary>Makes it a silhouette at once, so that not one frame gives it away.</summary>
    public void Blacken()
    {
        IsShadow = true;
        Figure.Tint = Shadow.WithAlpha(Figure.Alpha);
        Shade();
    }

    public void WalkTo(float x)
    {
        _walk?.Cancel();
        _walk = Place.MoveToX(x, WalkSeconds).InRealTime();
    }

    public void Leave()
    {
        _tint?.Cancel();
        Figure.FadeTo(0, FadeSeconds).InRealTime().Then(Object.Destroy);
    }

    /// <summary>Whether it reaches farther from its face to the left than to the right.</summary>
    private static bool HoldsLeft(PictureSet pictures) => pictures.BoundsOf(pictures.Name).MidX < pictures.Face.X;

    /// <summary>The tint is opaque, so this also fades a new figure in.</summary>
    private void Shade()
    {
        _tint?.Cancel();
        _tint = Figure.TintTo(IsShadow ? Shadow : IsLit ? Lit : Dimmed, FadeSeconds).InRealTime();
    }
}
