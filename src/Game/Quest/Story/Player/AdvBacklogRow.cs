/*
 * Fills a backlog row with one line's speaker and words, hiding the speaker's object when the name
 * is empty.
 */
namespace Quillfen.Game.Adv;

/// <summary>One line of the backlog.</summary>
public sealed class AdvBacklogRow : Component
{
    [Fill] public Text Speaker { get; set; } = null!;
    [Fill] public Text Words { get; set; } = null!;

    public void Draw(string name, string text)
    {
        Speaker.Object.ActiveSelf = name.Length > 0;
        Speaker.Value = name;
        Words.Value = text;
    }
}
