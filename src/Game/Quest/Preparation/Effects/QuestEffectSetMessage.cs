namespace Quillfen.Game.Quest.QuestEffect;

/// <summary>The player has closed the window of quest effects with these skills switched on.</summary>
public sealed record QuestEffectSetMessage(List<int> SkillId);
