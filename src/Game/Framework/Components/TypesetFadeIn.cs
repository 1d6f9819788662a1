namespace Quillfen.Game.Framework;

/// <summary>Shows several texts in turn, each fading into the next.</summary>
public sealed class TypesetFadeIn : Component
{
    private string[] _texts = [];
    private int _index;
    private float _elapsed;

    /// <summary>Seconds for which a text is fully visible.</summary>
    public float ViewSec { get; set; } = 2;

    public float FadeOutSec { get; set; } = 0.5f;

    public float FadeInSec { get; set; } = 0.5f;

    /// <summary>Whether the times follow the game's speed instead of real time.</summary>
    public bool ScaledTime { get; set; }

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
        _elapsed += ScaledTime ? GameHost.Current.Time.ScaledDelta : GameHost.Current.Time.Delta;
        var gone = ViewSec + FadeOutSec;
        if (before <= gone && _elapsed > gone)
        {
            Show(_index + 1);
        }

        label.Alpha = _elapsed <= gone ? Smooth(gone - _elapsed, FadeOutSec) : Smooth(_elapsed - gone, FadeInSec);
        if (_elapsed > gone + FadeInSec)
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
        Label?.Value = _texts.Length == 0 ? "" : _texts[_index];
    }

    private static float Smooth(float seconds, float fadeSeconds)
    {
        var way = fadeSeconds > 0 ? Math.Clamp(seconds / fadeSeconds, 0, 1) : 1;
        return way * way * (3 - (2 * way));
    }
}
