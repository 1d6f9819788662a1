namespace Quillfen.Game.Gacha;

/// <summary>Confirms a draw for ether.</summary>
public sealed class EtherGachaConfirmPresenter : GachaConfirmPresenter;
