namespace Quillfen.Game.Menu;

/// <summary>Shows or hides the header, the footer or both.</summary>
public sealed class MenuMessage(MenuMessage.MenuType type, bool setActive)
{
    public enum MenuType
    {
        /// <summary>The header.</summary>
        Over = 0,

        /// <summary>The footer.</summary>
        Under = 1,

        All = 2,
    }

    public MenuType Type { get; } = type;

    public bool SetActive { get; } = setActive;
}
