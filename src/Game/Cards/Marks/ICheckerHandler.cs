namespace Quillfen.Game.Character;

/// <summary>One reason for a <see cref="CheckNoticeSystem"/> to show its symbol.</summary>
public interface ICheckerHandler
{
    bool ExistNotice();
}
