using Quillfen.Game.UI;

namespace Quillfen.Game.Tutorial;

/// <summary>A tutorial page with scrollable sub-pages. The close button advances, and ends it after the last one.</summary>
public sealed class TutorialScrollWindow : TutorialWindow
{
    private readonly List<Toggle> _toggles = [];

    [Fill] public Button SkipButton { get; set; } = null!;

    /// <summary>Holds a dot for each page.</summary>
    [Fill] public SceneObject ToggleArea { get; set; } = null!;
    [Fill] public Template ToggleBase { get; set; } = null!;
    [Fill] public ReactiveScroll Scroll { get; set; } = null!;

    /// <summary>True while the last page is shown.</summary>
    public bool IsEnd => Scroll.NowDisplayOriginalyIndex.Value + 1 >= Scroll.Count;

    protected override void OnStarted()
    {
        ToggleArea.ActiveSelf = Scroll.Count > 1;
        for (var page = 0; page < Scroll.Count; page++)
        {
            _toggles.Add(ToggleBase.Create<Toggle>(ToggleArea));
        }

        Scroll.NowDisplayOriginalyIndex.Subscribe(ToggleSet).AddTo(this);
        CloseButton?.OnTap(this, GoOn);
        SkipButton.OnTap(this, EndTutorial);
    }

    private void GoOn()
    {
        if (IsEnd)
        {
            EndTutorial();
        }
        else
        {
            Scroll.ScrollNext();
        }
    }

    private void ToggleSet(int page)
    {
        for (var index = 0; index < _toggles.Count; index++)
        {
            _toggles[index].IsOn = index == page;
        }

        if (CloseButton?.Object.Find<Text>() is { } label)
        {
            label.Key = IsEnd ? "UI_CLOSE" : "UI_NEXT";
        }
    }
}
