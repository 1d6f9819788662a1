/*
 * Tests a text field from touch to clipboard. Fingers open the field and set the caret, while
 * typed text, keys and the work of an input method go through the current TextInput to whichever
 * field is open. The tests compare two things: Text, which is the field's value, and Letters,
 * which is what the player sees. These differ while something is being composed and when the field
 * is secret.
 */
using Quillfen.Engine;
using R3;
using Xunit;

namespace Quillfen.Tests;

public sealed class TextFieldTests : EngineTest
{
    /// <summary>
    /// One character to the eye, but eight UTF-16 units: three pairs and two joiners. Cutting or
    /// deleting by units would tear it apart.
    /// </summary>
    private const string Family = "👨‍👩‍👧";

    private readonly Finger _finger;
    private readonly TextField _field;
    private readonly List<string> _changes = [];

    public TextFieldTests()
    {
        var sheet = new SceneObject("sheet");
        sheet.Add<Canvas>();
        _field = Field(sheet, 0);
        _field.OnTextChanged.Subscribe(_changes.Add);
        _finger = new Finger(Host);
        Frame();
    }

    private static TextInput Input => TextInput.Current;

    [Fact]
    public void ATouchOpensItAndATouchElsewhereClosesIt()
    {
        Assert.False(Input.IsActive);
        _finger.Tap(100, 30);
        Input.Insert("大通り");
        Assert.Equal("大通り", _field.Text);
        _finger.Tap(100, 500);
        Assert.False(Input.IsActive);
        Input.Insert("x");
        // The first entry is the value at subscription. What is typed after closing reaches no
        // field and adds no change.
        Assert.Equal(["", "大通り"], _changes);
    }

    [Fact]
    public void TheInputMethodShowsItsWorkWithoutChangingTheText()
    {
        _field.Text = "ab";
        _field.Open();
        Input.Press(TextKey.Left);
        Input.Compose("かん", 2);
        // While something is being composed this key belongs to the input method, so the field
        // must delete nothing.
        Input.Press(TextKey.Backspace);
        Assert.Equal("aかんb", Letters());
        Assert.Equal("ab", _field.Text);
        // The finished text takes the place of what was being composed, at the caret between a and
        // b.
        Input.Insert("漢");
        Assert.Equal("a漢b", _field.Text);
        Assert.Equal("a漢b", Letters());
    }

    [Fact]
    public void WhatIsBeingComposedIsKeptWhenThePlayerLeavesTheField()
    {
        // Leaves room for exactly the three composed characters beside "ab".
        _field.Limit = 5;
        _field.Text = "ab";
        _finger.Tap(18, 30);
        Input.Compose("みかん", 0);
        _finger.Tap(100, 500);
        Assert.Equal(("みかんab", "みかんab"), (_field.Text, Letters()));
        _field.Open();
        Input.Compose("み", 1);
        // An empty composition takes the work back, so closing has nothing to keep this time.
        Input.Compose("", 0);
        _finger.Tap(100, 500);
        Assert.Equal("みかんab", _field.Text);
    }

    [Fact]
    public void WhatIsBeingComposedIsKeptWhenAnotherWindowTakesTheFocus()
    {
        _field.Open();
        Input.Compose("みか", 2);
        Input.KeepComposition();
        Assert.Equal(("みか", true), (_field.Text, _field.IsWriting));
        // The field is still open, and the next composition goes on behind the text that was kept.
        Input.Compose("ん", 1);
        Assert.Equal("みかん", Letters());
    }

    [Theory]
    [InlineData("", "123456789012", "1234567890")]
    [InlineData("", "12345678" + Family, "12345678")]
    [InlineData("12345678", "😀😀", "12345678😀")]
    [InlineData("123456789", "😀", "123456789")]
    [InlineData("", "a\r\nb\tc", "a bc")]
    public void TheLimitCutsBetweenCharacters(string before, string typed, string after)
    {
        // The limit counts UTF-16 units: after eight digits one emoji of two still fits, after
        // nine none does. The last case shows a line break turned into one space and a tab left
        // out.
        _field.Limit = 10;
        _field.Text = before;
        _field.Open();
        Input.Insert(typed);
        Assert.Equal(after, _field.Text);
    }

    [Fact]
    public void KeysMoveSelectAndDeleteWholeCharacters()
    {
        _field.Text = $"a{Family}b";
        _field.Open();
        Input.Press(TextKey.Left);
        Input.Press(TextKey.Left, extends: true);
        Input.Press(TextKey.Copy);
        Assert.Equal(Family, Device.ReadClipboard());
        // The family was selected by a single step to the left and goes as a whole, as does the
        // pasted one later on.
        Input.Press(TextKey.Delete);
        Assert.Equal("ab", _field.Text);
        Input.Press(TextKey.Home);
        Input.Press(TextKey.Paste);
        Input.Press(TextKey.Backspace);
        Input.Press(TextKey.SelectAll);
        // With everything selected, this only drops the selection and puts the caret at the end,
        // so the next key takes just the b.
        Input.Press(TextKey.Right);
        Input.Press(TextKey.Backspace);
        Assert.Equal("a", _field.Text);
    }

    [Fact]
    public void ASecretShowsDotsAndIsNotCopied()
    {
        Device.WriteClipboard("before");
        _field.IsSecret = true;
        _field.Open();
        Input.Insert("pa😀");
        Input.Compose("x", 1);
        // One dot for each character seen, the emoji and the composed x included.
        Assert.Equal("●●●●", Letters());
        Input.Compose("", 0);
        Input.Press(TextKey.SelectAll);
        // Cutting would give the secret away, so neither the text nor the clipboard may change.
        Input.Press(TextKey.Cut);
        Assert.Equal(("pa😀", "before"), (_field.Text, Device.ReadClipboard()));
    }

    [Fact]
    public void AFingerPutsTheCaretAndSelects()
    {
        _field.Text = "aaaaaaaa";
        _finger.Tap(18, 30);
        Input.Insert("b");
        Assert.Equal("baaaaaaaa", _field.Text);
        // Goes from behind the last letter to before the first and so selects everything, which
        // the next insert replaces.
        _finger.Drag(300, 30, -295, 0);
        Input.Insert("c");
        Assert.Equal("c", _field.Text);
    }

    [Fact]
    public void EnterAndHidingCloseTheField()
    {
        _field.Open();
        Input.Insert("name");
        Input.Press(TextKey.Enter);
        Assert.False(_field.IsWriting);
        _field.Open();
        _field.Object.ActiveSelf = false;
        Assert.False(Input.IsActive);
    }

    [Fact]
    public void TabGoesToTheNextFieldThatAFingerCouldOpen()
    {
        var sheet = _field.Object.Parent!;
        var second = Field(sheet, 100);
        // Two fields that Tab must pass over: one cannot be used, the other lies far below the
        // screen.
        Field(sheet, 200).Interactable = false;
        Field(sheet, 5000);
        second.Text = "old";
        Frame();
        _field.Open();
        Input.Compose("みか", 2);
        Input.Press(TextKey.Tab);
        // Tab came during a composition and belongs to the input method, so the first field stays
        // open.
        Assert.True(_field.IsWriting);
        Input.Insert("みかん");
        Input.Press(TextKey.Tab);
        Input.Insert("new");
        // "new" stands alone, so arriving by Tab selected the "old" text.
        Assert.Equal(("みかん", "new"), (_field.Text, second.Text));
        // From the last field that can be opened Tab goes round to the first, and backwards round
        // again to the second.
        Input.Press(TextKey.Tab);
        Assert.True(_field.IsWriting);
        Input.Press(TextKey.Tab, extends: true);
        Assert.True(second.IsWriting);
    }

    private static TextField Field(SceneObject sheet, float top)
    {
        var made = new SceneObject("field", sheet);
        made.Place.PutTopLeft(0, top, 400, 60);
        made.Add<Panel>();
        return made.Add<TextField>();
    }

    /// <summary>
    /// Reads what is drawn, with dots and unfinished composition, and not the field's value.
    /// </summary>
    private string Letters() => _field.Object.FindChild("Letters")!.Get<Text>()!.Value;
}
