using System.Globalization;
using System.Text.RegularExpressions;

namespace Quillfen.Game.Framework;

/// <summary>Shows a character's standing figure with one of its faces and skins.</summary>
[Element("characterFigure")]
public partial class CharacterDicingImage : Figure
{
    /// <summary>The letter of the face of somebody who cheers.</summary>
    public const string HappyFace = "b";

    private readonly LatestLoad _latest = new();

    /// <summary>The parsed name of the figure that is shown.</summary>
    public ImagePattern GetPattern() => GetPattern(Pattern);

    /// <summary>Parses a figure name; empty when the name does not match the pattern.</summary>
    public static ImagePattern GetPattern(string name)
    {
        var parts = FigureName().Match(name);
        return parts.Success
            ? new ImagePattern(
                parts.Groups["resource"].Value,
                parts.Groups["cardType"].Value,
                parts.Groups["visualType"].Value,
                parts.Groups["facePrefix"].Value,
                parts.Groups["skinNo"].Value)
            : new ImagePattern("", "", "", "", 0);
    }

    /// <summary>Loads the figure's sprites and shows the face; a missing face falls back to the default one.</summary>
    /// <param name="address">The figure's address without a face, with or without its skin.</param>
    /// <param name="facePrefix">The letter of the face; empty for the default face.</param>
    /// <param name="skinNo">0 for the default skin, or the one that the address names.</param>
    /// <param name="owner">The scene that owns the loaded sprites; by default the component's own.</param>
    public async Task SetFigure(string address, string facePrefix, int skinNo, string? owner = null)
    {
        var figure = skinNo >= 1 ? string.Create(CultureInfo.InvariantCulture, $"{address}_skin{skinNo}") : address;
        var draw = _latest.Begin();
        var load = ResourceLoader.Load<PictureSet>(figure, owner ?? SceneName).For(this);
        if (!load.IsCompletedSuccessfully && CellView.Holds(this))
        {
            Pictures = null;
        }

        var pictures = await load;
        if (!draw.IsLatest)
        {
            return;
        }

        var pattern = WithFace(figure, facePrefix);
        if (!pictures.Has(pattern))
        {
            Log.Error("{0} is not find in {1}", pattern, pictures.Name);
            pattern = figure;
        }

        Pictures = pictures;
        Pattern = pattern;
    }

    /// <summary>
    /// Has the shown figure stand with its face, and not with the middle of its picture, where it is placed: who holds something out has
    /// the face beside the middle.
    /// </summary>
    public void CenterFace()
    {
        if (Pictures is { } pictures)
        {
            Place.Pivot = Place.Pivot with { X = pictures.Face.X / pictures.Size.X };
        }
    }

    /// <summary>Gives the shown figure another face at once: for the signals of timelines.</summary>
    public void ShowFace(string letter)
    {
        var pattern = WithFace(Pattern, letter);
        if (HasPattern(pattern))
        {
            Pattern = pattern;
        }
    }

    /// <summary>The letter stands before the skin. A name of another form has no faces.</summary>
    private static string WithFace(string figure, string letter)
    {
        var face = FigureName().Match(figure).Groups["facePrefix"];
        return face.Success ? figure.Remove(face.Index, face.Length).Insert(face.Index, letter) : figure;
    }

    [GeneratedRegex(
        "(?:fg_)(?<resource>[0-9a-zA-Z]+)_(?<cardType>[hs])0(?<visualType>[12])(?<facePrefix>[a-z]?)(_skin(?<skinNo>[0-9]+))?")]
    private static partial Regex FigureName();
}
