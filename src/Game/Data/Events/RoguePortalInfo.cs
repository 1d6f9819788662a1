namespace Quillfen.Game.Event;

public sealed class RoguePortalInfo : PortalInfoBase;
