using Quillfen.Tools;

namespace Quillfen.Game.PlayerMaking;

/// <summary>Buttons that act as a radio group. Their values start at 1.</summary>
internal static class ChoiceButtons
{
    /// <summary>Invokes the callback with the value of the tapped button.</summary>
    public static void OnChosen(this List<IndexableButton> buttons, Component owner, Action<int> choose)
    {
        foreach (var button in buttons)
        {
            button.OnTap(owner, () => choose(button.Index + 1));
        }
    }

    public static void MarkChosen(this List<IndexableButton> buttons, int value) =>
        buttons.ForEach(button => button.IconBlackOut(button.Index + 1 == value));

    public static void DimOthers(this List<IndexableButton> buttons, int value) =>
        buttons.ForEach(button => button.IconBlackOut(button.Index + 1 != value));
}
