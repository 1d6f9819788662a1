namespace Quillfen.Game.Gacha;

/// <summary>Confirms a draw for tickets or another item.</summary>
public sealed class ItemGachaConfirmPresenter : GachaConfirmPresenter;
