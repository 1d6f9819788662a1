/*
 * Prepares what widgets need before they can be drawn: texts, templates, clips and pictures for
 * signs, frames and elements. The constructor does this once for each test, and derived tests add
 * their own data before they call `Make`. Widgets made there hang under one shared canvas,
 * `_sheet`, which also owns the subscription that fills `Messages`.
 */
using System.Xml.Linq;
using Quillfen.Engine.Workshop;
using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Tests.Data;
using SkiaSharp;

namespace Quillfen.Tests.UI;

/// <summary>
/// Widgets made from the game's own pieces, with a finger and pictures that arrive when the test says so.
/// </summary>
public abstract class WidgetTest : PlayTest
{
    private readonly SceneObject _sheet;

    protected WidgetTest()
    {
        // The texts have to be mounted before `TextBundle.Initialize` reads them.
        Mount((TextBundle.JAPANESE, DataJson.Write(SampleGame.Data.Texts)));
        Run(() => TextBundle.Initialize(loadFromBuildIn: true));
        Assets.Current.Mount(TemplateFolder.OpenFolder(Path.Combine(SampleGame.Folder, "screens")));
        MountAs("data", ("LimitBreakClips", System.IO.File.ReadAllText(
            Path.Combine(SampleGame.Folder, "data", "LimitBreakClips.json"))));
        Provide("ui_sign_lock", "ui_sign_check", "ui_sign_close", "ui_sign_plus", "ui_sign_minus", "ui_sign_grow");
        // Covers the rarities 1 to 6, the same range that `LoadHeroes` gives out.
        for (var rarity = 1; rarity <= 6; rarity++)
        {
            Provide($"ui_frame_hero_{rarity}", $"ui_frame_sidekick_{rarity}", $"ui_back_sidekick_{rarity}");
        }

        foreach (var element in Enum.GetValues<Element>())
        {
            Provide(element.GetIconAddress(), element.GetFrameAddress(), $"ui_frame_h_base_{element}".ToLowerInvariant());
        }

        // The list has to exist before the next line, which binds its `Add` to the subscription.
        // That line also creates the sheet, as the owner.
        Messages = [];
        Messenger.Subscribe<IconSelectMessage>(Messages.Add, _sheet = new SceneObject("sheet"));
        _sheet.Add<Canvas>();
    }

    /// <summary>What icons have told.</summary>
    protected List<IconSelectMessage> Messages { get; }

    /// <summary>Makes a widget from markup in the upper left corner.</summary>
    protected T Make<T>(string markup) where T : class
    {
        // `FindPiece` supplies the game's own pieces for tags that the markup uses. A frame passes
        // before the widget is handed out, and hidden ones are found too; if there is no `T` in
        // the markup, the result is null despite the exclamation mark.
        var template = Template.Read("test", markup, "test.xml", FindPiece);
        var made = template.Create(_sheet);
        Frame();
        return made.Find<T>(includeHidden: true)!;
    }

    protected void Press(SceneObject at, double seconds) => Driver.Hold(at, seconds);

    /// <summary>A picture that is there already.</summary>
    protected static void Provide(params string[] addresses)
    {
        foreach (var address in addresses)
        {
            Assets.Current.Provide(address, Picture(address));
        }
    }

    protected static Sprite Picture(string address)
    {
        using var surface = SKSurface.Create(new SKImageInfo(4, 4));
        // The sprite bears its address as its name, so a test can tell by name which picture is
        // shown. The snapshot stays valid after the surface is disposed.
        return new Sprite(surface.Snapshot(), address);
    }

    /// <summary>Heroes whose pictures are there, each of another rarity and element than the one before it.</summary>
    protected static void LoadHeroes(IEnumerable<int> ids, IEnumerable<int>? owned = null)
    {
        // Both values go round in sixes: id 1 has rarity 2 and element 1, id 5 has rarity 6 and
        // element 5, id 6 has rarity 1 and element 0.
        CardMaster.Load(DataJson.Write(ids.ToDictionary(id => id, id => new
        {
            heroCardId = id,
            stockId = id,
            stockOrder = 1,
            rarity = 1 + id % 6,
            element = id % 6,
            resourceName = $"hero{id}",
        })));
        // Without `owned` the player has all the heroes.
        UserHeroCard.Load(DataJson.Write((owned ?? ids).ToDictionary(
            id => id, id => new { heroCardId = id, level = 1, visualType = VisualType.Stand })));
        // The file name of the icon comes from the player's card, so the cards must be loaded
        // first, and heroes that aren't owned get no picture.
        foreach (var card in UserHeroCard.GetAllValues())
        {
            Provide(card.GetIconFilename());
        }
    }

    private static XElement? FindPiece(string name)
    {
        var file = Path.Combine(SampleGame.Folder, "screens", "pieces", name + ".xml");
        // Null means that there is no such piece. Line numbers are kept with the elements that are
        // loaded.
        return File.Exists(file) ? XElement.Load(file, LoadOptions.SetLineInfo) : null;
    }
}
