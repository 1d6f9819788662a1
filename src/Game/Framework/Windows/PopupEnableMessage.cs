namespace Quillfen.Game.Framework;

/// <summary>Reactivates the window directly under the top one of a scene.</summary>
public sealed record PopupEnableMessage(string SceneName);
