using Quillfen.Game.Character;
using Quillfen.Game.Support;

namespace Quillfen.Game.Quest;

/// <summary>The player has chosen from whom to borrow a hero.</summary>
public sealed record SupportSelectMessage(SupportUserData SupportData, Element SupportElement);
