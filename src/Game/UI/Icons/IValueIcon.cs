namespace Quillfen.Game.UI;

/// <summary>An icon with a count.</summary>
public interface IValueIcon
{
    void SetValue(int value);
}
