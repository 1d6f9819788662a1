namespace Quillfen.Game.UI;

/// <summary>Marks a view as a tab.</summary>
public sealed class TabView : Component;
