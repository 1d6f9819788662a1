using Quillfen.Game.Character;
using Quillfen.Game.Support;

namespace Quillfen.Game.Quest;

/// <summary>The player has chosen a support hero.</summary>
public sealed record SupportSelectMessage(SupportUserData SupportData, Element SupportElement);
