/*
 * Opens the folder of screen templates and tries to make everything in it.
 * EveryTemplateIsWithoutFault gathers the faults of all entries before it fails, so one run shows
 * the whole list. On the way, FaultsOf notes in a shared set which component classes the templates
 * use, and ListUnused then reports the classes that none of them needed. The second test asks for
 * sample cases for each entry.
 */
using System.Reflection;
using System.Xml.Linq;
using Quillfen.Engine.Workshop;
using Xunit;

namespace Quillfen.Tests;

/// <summary>Every screen, window, scene and piece under content/screens can be made, and nothing that it needs is left out.</summary>
public sealed class ScreenTests : GameTest
{
    private static readonly string Screens = Path.Combine(SampleGame.Folder, "screens");

    [Fact]
    public void EveryTemplateIsWithoutFault()
    {
        var folder = TemplateFolder.OpenFolder(Screens);
        // Has to happen before FaultsOf, which loads the entries by address from Host.Assets.
        Host.Assets.Mount(folder);
        var faults = new List<string>();
        var used = new HashSet<Type>();
        foreach (var entry in folder.Index.Assets)
        {
            faults.AddRange(FaultsOf(entry, used));
        }

        // Comes before the assertion, so that the list is written even when there are faults. It
        // is information and cannot fail the test.
        ListUnused(used);
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [Fact]
    public void EveryTemplateHasSampleCasesThatCanBeRead()
    {
        using var folder = TemplateFolder.OpenFolder(Screens);
        Assert.All(folder.Index.Assets, entry => Assert.NotEmpty(SampleCases.Of(folder, entry.Address).Names));
    }

    private IEnumerable<string> FaultsOf(AssetEntry entry, HashSet<Type> used)
    {
        // A template that cannot be read counts as a fault of its own, so the others are still
        // checked. The ToList calls keep the search inside this block; a lazy result could throw
        // later, in the caller. Other exceptions end the test.
        try
        {
            if (entry.Kind == "scene")
            {
                var scene = Run(() => Host.Assets.Load<SceneTemplate>(entry.Address).Task);
                used.UnionWith(scene.ComponentTypes());
                return scene.FindFaults().ToList();
            }

            // A piece is not loaded by its address but read as an empty element of its own name,
            // so its defaults apply.
            var template = entry.Kind == "piece" ? WithDefaults(entry.Address)
                : Run(() => Host.Assets.Load<Template>(entry.Address).Task);
            used.UnionWith(template.ComponentTypes());
            return template.FindFaults().ToList();
        }
        catch (Exception failure) when (failure is TemplateException or AssetMissingException)
        {
            return [failure.Message];
        }
    }

    /// <summary>A piece as it is when its user says nothing.</summary>
    private static Template WithDefaults(string piece) => Template.Read(piece, $"<{piece}/>", piece, name =>
        Directory.GetFiles(Screens, name + ".xml", SearchOption.AllDirectories).FirstOrDefault() is { } file
            ? XElement.Load(file, LoadOptions.SetLineInfo) : null);

    /// <summary>Classes with members to fill that no template uses are screens still to be written.</summary>
    private static void ListUnused(HashSet<Type> used)
    {
        // Looks at classes from the game's own assembly with at least one member marked to be
        // filled; the others need no template.
        var unused = ComponentClasses.All.Where(type => !used.Contains(type) && type.Assembly == typeof(Messenger).Assembly)
            .Where(type => type.GetMembers(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
                .Any(member => member.IsDefined(typeof(FillAttribute))))
            .Select(type => type.Name).Order(StringComparer.Ordinal).ToList();
        TestContext.Current.TestOutputHelper?.WriteLine(
            $"{unused.Count} classes have no template yet:\n" + string.Join("\n", unused));
    }
}
