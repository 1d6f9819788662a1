using System.Numerics;
using R3;

namespace Quillfen.Engine;

/// <summary>
/// Shows the selected option; a tap opens the list of options below it, on top of everything else, and the next one closes it. A long
/// list scrolls.
/// </summary>
[Element("dropdown", On = [typeof(Panel)])]
public sealed class DropDown : Control, IClickHandler
{
    private const int InFront = 1000;
    private const float MostRows = 6.5f;
    private const float Padding = 16;
    private const float SignSize = 24;

    private readonly ReactiveProperty<int> _index = new(0);
    private Text _label = null!;
    private SceneObject? _unfolded;

    /// <summary>Texts or keys of the text catalog, in order.</summary>
    public string[] Options { get; set => Set(ref field, value); } = [];

    /// <summary>The option that a long list begins near while the first one, a placeholder, is selected.</summary>
    public int OpensAt { get; set; }

    public int Index
    {
        get => _index.Value;
        set
        {
            _index.Value = value;
            if (IsCreated)
            {
                ShowState();
            }
        }
    }

    /// <summary>Emits the selected option and every change.</summary>
    public Observable<int> OnIndexChanged => _index;

    public void OnClick(TouchEvent e)
    {
        if (!IsUsable)
        {
            return;
        }

        PlayOwnSound();
        if (_unfolded is null)
        {
            Unfold();
        }
        else
        {
            Fold();
        }
    }

    protected override void OnCreated()
    {
        _label = NewText(Object, Padding + SignSize);
        AddSign();
        base.OnCreated();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Fold();
    }

    protected override void ShowState()
    {
        Wear(!Interactable ? Style.Disabled : IsPressed ? Style.Pressed : Style.Normal);
        _label.Key = Index < Options.Length ? Options[Index] : "";
    }

    private void Unfold()
    {
        var height = Place.Extent.Y;
        _unfolded = new SceneObject("Options", Object);
        _unfolded.Add<Canvas>().Order = InFront;
        _unfolded.Place.PutTopLeft(0, height + 4, Place.Extent.X, height * Math.Min(Options.Length, MostRows));
        _unfolded.Add<Panel>();
        _unfolded.Add<Mask>();
        _unfolded.Add<TouchArea>();
        var rows = new SceneObject("Rows", _unfolded);
        rows.Place.PutTopLeft(0, 0, Place.Extent.X, height * Options.Length);
        for (var i = 0; i < Options.Length; i++)
        {
            AddOption(rows, i, height);
        }

        if (Options.Length > MostRows)
        {
            var scroll = _unfolded.Add<ScrollArea>();
            scroll.RunCreated();
            scroll.Show(rows.Children[Math.Min(Index == 0 ? OpensAt : Index, Options.Length - 1)].Place, inMiddle: true);
        }

        GameHost.Current.Touches.Seen += FoldOnTouchElsewhere;
    }

    private void AddOption(SceneObject list, int option, float height)
    {
        var row = new SceneObject("Option" + option, list);
        row.Place.PutTopLeft(0, option * height, list.Place.Extent.X, height);
        row.Add(new Panel { Look = option == Index ? "lit" : "flat" });
        row.Add<TouchArea>();
        NewText(row, Padding).Key = Options[option];
        row.Add(new Choice(() =>
        {
            Index = option;
            Fold();
        }));
    }

    private void Fold()
    {
        GameHost.Current.Touches.Seen -= FoldOnTouchElsewhere;
        _unfolded?.Destroy();
        _unfolded = null;
    }

    /// <summary>A touch on the drop-down itself is left to its click, which would open the list again.</summary>
    private void FoldOnTouchElsewhere(TouchInput input)
    {
        if (input.Kind == TouchKind.Down && GameHost.Current.Picture.HitTest(input.Position)?.Object.FindAbove<DropDown>() != this)
        {
            Fold();
        }
    }

    /// <summary>The arrow that marks it as a drop-down.</summary>
    private void AddSign()
    {
        var sign = new SceneObject("Sign", Object);
        sign.Place.AnchorMin = sign.Place.AnchorMax = sign.Place.Pivot = new Vector2(1, 0.5f);
        sign.Place.Size = new Vector2(SignSize);
        sign.Place.Position = new Vector2(-Padding, 0);
        sign.Add(new Sign { Name = "down" });
    }

    private static Text NewText(SceneObject parent, float right)
    {
        var made = new SceneObject("Text", parent);
        made.Place.Fill(Padding, 0, right);
        return (Text)made.Add(new Text { Role = "label", Overflow = Overflow.Shrink, Lines = 1 });
    }

    private sealed class Choice(Action choose) : Component, IClickHandler
    {
        public void OnClick(TouchEvent e) => choose();
    }
}
