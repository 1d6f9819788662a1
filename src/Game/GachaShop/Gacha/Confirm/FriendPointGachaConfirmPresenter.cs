namespace Quillfen.Game.Gacha;

/// <summary>Confirms a draw for friend points.</summary>
public sealed class FriendPointGachaConfirmPresenter : GachaConfirmPresenter;
