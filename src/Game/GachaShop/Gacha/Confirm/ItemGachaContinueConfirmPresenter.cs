namespace Quillfen.Game.Gacha;

/// <summary>Confirms a further draw for tickets or another item.</summary>
public sealed class ItemGachaContinueConfirmPresenter : GachaContinueConfirmPresenter;
