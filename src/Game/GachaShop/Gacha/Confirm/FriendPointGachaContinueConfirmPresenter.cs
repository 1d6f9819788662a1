namespace Quillfen.Game.Gacha;

/// <summary>Confirms a further draw for friend points.</summary>
public sealed class FriendPointGachaContinueConfirmPresenter : GachaContinueConfirmPresenter;
