/*
 * Opens a drop-down by tapping screen points and checks which option is taken and when the list
 * closes. Box places the controls, and a Finger taps at distances from the top left. The option
 * rows are 60 high and begin at y 64, from which the tapped heights follow.
 */
using Quillfen.Engine;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

public sealed class DropDownTests : EngineTest
{
    [Fact]
    public void UnfoldsInFrontAndTakesTheOptionThatIsTapped()
    {
        using var surface = SKSurface.Create(new SKImageInfo(1, 1));
        Host.Assets.Provide("ui_sign_down", new Sprite(surface.Snapshot(), "ui_sign_down"));
        var sheet = new SceneObject("sheet");
        sheet.Add<Canvas>();
        var dropDown = Box<DropDown>(sheet, 0);
        // Lies where the list unfolds, so the tap on an option would hit this button if the list
        // were not in front.
        Box<Button>(sheet, 60);
        dropDown.Options = ["one", "two", "three"];
        var finger = new Finger(Host);
        Frame();
        finger.Tap(50, 30);
        // The second row reaches from 124 to 184, with its middle at 154.
        finger.Tap(50, 154);
        Assert.Equal(1, dropDown.Index);
        finger.Tap(50, 30);
        // A tap outside closes the list and keeps the index.
        finger.Tap(50, 500);
        Assert.Equal(1, dropDown.Index);
        Assert.Null(dropDown.Object.FindChild("Options"));

        finger.Tap(50, 30);
        Assert.NotNull(dropDown.Object.FindChild("Options"));
        finger.Tap(50, 30);
        Assert.Null(dropDown.Object.FindChild("Options"));
    }

    [Fact]
    public void ALongListScrollsAndOpensAtTheSelectedOption()
    {
        using var surface = SKSurface.Create(new SKImageInfo(1, 1));
        Host.Assets.Provide("ui_sign_down", new Sprite(surface.Snapshot(), "ui_sign_down"));
        var sheet = new SceneObject("sheet");
        sheet.Add<Canvas>();
        var dropDown = Box<DropDown>(sheet, 0);
        dropDown.Options = [.. Enumerable.Range(0, 100).Select(number => $"{number}")];
        // With 80 in the middle of the list, one row further down is 81; a list opened at its top
        // would give a small number instead.
        dropDown.Index = 80;
        var finger = new Finger(Host);
        Frame();
        finger.Tap(50, 30);

        // The list shows six and a half rows from y 64, so 80 lies around 259.
        finger.Tap(50, 259 + 60);
        Assert.Equal(81, dropDown.Index);
    }

    private static T Box<T>(SceneObject sheet, float top)
        where T : Component, new()
    {
        var made = new SceneObject("box", sheet);
        made.Place.PutTopLeft(0, top, 200, 60);
        made.Add<Panel>();
        return made.Add<T>();
    }
}
