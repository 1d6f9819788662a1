namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Marks an effect that comes from an item; its arrival is shown as a gain of power.</summary>
public sealed class ItemEffectMark : StatusEffect;
