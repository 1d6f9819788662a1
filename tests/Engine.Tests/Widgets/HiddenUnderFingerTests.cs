/*
 * Checks that a button, a scroll area and a page view drop their held state when they are hidden
 * under a finger. Each case adds its widget and gives back a probe, which the one test asks twice:
 * it must be true during the gesture and false after the widget was hidden and shown again.
 */
using System.Numerics;
using Quillfen.Engine;
using Xunit;

namespace Quillfen.Tests;

/// <summary>A window that opens in front hides what is held or dragged; that hears nothing of the release.</summary>
public sealed class HiddenUnderFingerTests : EngineTest
{
    public static TheoryData<string, Func<SceneObject, Func<bool>>> Widgets => new()
    {
        { "button", at => Watch(at.Add<Button>(), button => button.IsPressed) },
        { "scroll area", at => Watch(Filled(at).Add<ScrollArea>(), area => area.IsMoving) },
        {
            "pages", at =>
            {
                var pages = at.Add<PageView>();
                pages.SetPages([Page(at), Page(at)]);
                // Pages left between two places count as held too, even if nothing moves them any
                // more.
                return () => pages.IsMoving.Value || pages.Content.Position.X != 0;
            }
        },
    };

    [Theory]
    [MemberData(nameof(Widgets))]
    public void WhatWasHeldIsAtRestWhenItIsSeenAgain(string what, Func<SceneObject, Func<bool>> add)
    {
        var sheet = new SceneObject("sheet");
        sheet.Add<Canvas>();
        var widget = new SceneObject(what, sheet);
        widget.Place.PutTopLeft(0, 0, 400, 600);
        widget.Add<Panel>();
        var isHeld = add(widget);
        Frame();
        var finger = new Finger(Host);
        finger.Down(100, 300);
        // The drag must fit the widget: 60 sideways for pages, 60 upward for the scroll area, none
        // for the button.
        finger.Move(what == "pages" ? 60 : 0, what == "scroll area" ? -60 : 0, 3);
        Assert.True(isHeld());

        widget.ActiveSelf = false;
        Frame();
        // The finger goes up while the widget is inactive, so the widget has to let go by itself.
        finger.Up();
        widget.ActiveSelf = true;
        Frame(2);
        Assert.False(isHeld());
    }

    private static Func<bool> Watch<T>(T widget, Func<T, bool> isHeld) => () => isHeld(widget);

    private static SceneObject Filled(SceneObject at)
    {
        new SceneObject("content", at).Place.Size = new Vector2(400, 2000);
        return at;
    }

    private static SceneObject Page(SceneObject at)
    {
        var page = new SceneObject("page", at);
        page.Place.Size = new Vector2(400, 600);
        return page;
    }
}
