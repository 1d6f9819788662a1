namespace Quillfen.Game.Gacha;

/// <summary>Confirms a further draw for ether.</summary>
public sealed class EtherGachaContinueConfirmPresenter : GachaContinueConfirmPresenter;
