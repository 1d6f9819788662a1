namespace Quillfen.Engine.Skeletons;

/// <summary>Overrides for one piece of a model. A removed piece is hidden in every skin.</summary>
public enum SlotState { None, CustomRemove, CustomAdd }
