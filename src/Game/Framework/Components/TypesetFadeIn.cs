namespace Quillfen.Game.Framework;

/// <summary>Shows several texts in turn, each fading into the next.</summary>
public sealed class TypesetFadeIn : Component
{
    private const float ViewSeconds = 2;
    private const float FadeSeconds = 0.5f;

    private string[] _texts = [];
    private int _index;
    private float _elapsed;

    public bool HasNextText => _texts.Length > 1;

    private Text? Label => Object.Get<Text>();

    public TypesetFadeIn SetTextList(string[] texts)
    {
        _texts = texts;
        Restart();
        return this;
    }

    protected override void OnEnabled() => Restart();

    /// <summary>A text is shown, fades out, and the next one fades in.</summary>
    protected override void OnFrame()
    {
        if (!HasNextText || Label is not { } label)
        {
            return;
        }

        var before = _elapsed;
        _elapsed += GameHost.Current.Time.Delta;
        const float gone = ViewSeconds + FadeSeconds;
        if (before < gone && _elapsed >= gone)
        {
            Show(_index + 1);
        }

        label.Alpha = Smooth(_elapsed < gone ? (gone - _elapsed) / FadeSeconds : (_elapsed - gone) / FadeSeconds);
        if (_elapsed >= gone + FadeSeconds)
        {
            _elapsed = 0;
        }
    }

    private void Restart()
    {
        _elapsed = 0;
        Show(0);
        if (Label is { } label)
        {
            label.Alpha = 1;
        }
    }

    private void Show(int index)
    {
        _index = _texts.Length == 0 ? 0 : index % _texts.Length;
        if (Label is { } label && _texts.Length > 0)
        {
            label.Value = _texts[_index];
        }
    }

    private static float Smooth(float way)
    {
        way = Math.Clamp(way, 0, 1);
        return way * way * (3 - (2 * way));
    }
}
