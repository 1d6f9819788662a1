namespace Quillfen.Game.Adv;

/// <summary>
/// The figures on the stage. One stands in the middle, two side by side; a third takes the place of whoever has been
/// silent longest.
/// </summary>
public sealed class AdvCast : Component
{
    private const int MostFigures = 2;

    /// <summary>Pixels from the middle to each of two faces.</summary>
    private const float Apart = 152;

    /// <summary>From left to right.</summary>
    private readonly List<AdvFigure> _figures = [];

    private AdvFigure? _shownLast;

    [Fill] public Template Figure { get; set; } = null!;

    public IReadOnlyList<AdvFigure> Figures => _figures;

    /// <summary>Brings a character onto the stage, or changes its face.</summary>
    public AdvFigure Show(AdvCharacter character, PictureSet pictures)
    {
        var figure = _figures.Find(one => one.Id == character.Id) ?? Enter(character, pictures);
        figure.Draw(pictures, character.Face);
        return _shownLast = figure;
    }

    /// <summary>Lights the speaker and dims the others; while nobody on the stage speaks, everybody is lit.</summary>
    public void Light(AdvFigure? speaker) => _figures.ForEach(figure => figure.IsLit = speaker is null || figure == speaker);

    /// <param name="id">Empty for everybody.</param>
    public void Dismiss(string id)
    {
        foreach (var figure in _figures.FindAll(one => id.Length == 0 || one.Id == id))
        {
            _figures.Remove(figure);
            figure.Leave();
        }

        Arrange();
    }

    public void Clear()
    {
        _figures.Clear();
        UniUtility.AllDestroy(Object.Children.ToList());
    }

    private AdvFigure Enter(AdvCharacter character, PictureSet pictures)
    {
        var index = _figures.Count;
        if (index == MostFigures)
        {
            var silent = _figures.Find(one => one != _shownLast)!;
            _figures.RemoveAt(index = _figures.IndexOf(silent));
            silent.Leave();
        }

        var figure = Figure.Create<AdvFigure>(Object);
        figure.Enter(character, pictures);
        if (_figures is [var other] && other.Side != figure.Side)
        {
            index = figure.Side > other.Side ? 1 : 0;
        }

        _figures.Insert(index, figure);
        figure.Place.Position = figure.Place.Position with { X = PlaceOf(index) };
        Arrange();
        return figure;
    }

    /// <summary>People hold their props out to the right, so the right figure stands in front and its face stays free.</summary>
    private void Arrange()
    {
        foreach (var (index, figure) in _figures.Index())
        {
            figure.WalkTo(PlaceOf(index));
            figure.Object.SiblingIndex = Object.Children.Count - 1;
        }
    }

    /// <summary>Of two, the faces stand apart; one alone has room for all that it holds.</summary>
    private float PlaceOf(int index) => _figures.Count == 1 ? 0 : (((index * 2) - 1) * Apart) - _figures[index].FaceAside;
}
