namespace Quillfen.Engine.Skeletons;

/// <summary>What customisation does to one piece of a model. A removed piece is not seen, whatever the skin shows.</summary>
public enum SlotState { None, CustomRemove, CustomAdd }
