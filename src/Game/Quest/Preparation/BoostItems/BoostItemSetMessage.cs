namespace Quillfen.Game.Quest.BoostItem;

/// <summary>The player has confirmed how many of each boost item to use, zero counts included.</summary>
public sealed record BoostItemSetMessage(List<BoostItemUseSetting> Settings);
