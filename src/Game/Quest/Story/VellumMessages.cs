namespace Quillfen.Game.Adv;

/// <summary>False while a title card or a timeline runs, during which the player may not fast-forward.</summary>
public sealed record VellumSkipStatusMessage(bool CanSkip);

/// <summary>A scenario asks for a title card. Its two titles are shown as they are.</summary>
public sealed record VellumOpenTitleMessage(string TitleTextKey, string ChapterTitleTextKey, string LogoAddress, string BackGroundAddress);

/// <summary>A scenario asks for a timeline over its stage.</summary>
public sealed record VellumTimelineMessage(string Address);
