namespace Quillfen.LocalServer.Web;

/// <summary>A rejected request. The player sees the message, and no record changes.</summary>
public sealed class Refusal(string message, string? fault = null) : Exception(message)
{
    /// <summary>Describes a client bug for developers; null when the request merely breaks a game rule.</summary>
    public string? Fault => fault;

    /// <summary>Nothing can be done in this game any more, until the player has been at the title.</summary>
    public bool LeadsToTitle { get; private init; }

    public static Refusal UnknownPath() => new("この操作はサーバーにありません。", "there is no such endpoint");

    /// <param name="field">What is missing or wrong, when it is one field.</param>
    public static Refusal BadInput(string field = "something") =>
        new("送られた内容が正しくありません。", field + " is missing or wrong");

    public static Refusal UnknownPlayer() =>
        new("プレイヤーが見つかりません。タイトルにもどってください。") { LeadsToTitle = true };

    public static Refusal DeletedPlayer() =>
        new("このデータは削除の手続き中です。タイトルにもどってください。") { LeadsToTitle = true };

    public static Refusal WrongCode() => new("引き継ぎコードかパスワードがちがいます。");

    public static Refusal NamelessPlayer() => new("名前には、見える文字を入れてください。");

    public static Refusal NotOwned() => new("持っていないものが選ばれています。");

    public static Refusal NotEnough() => new("必要な数が足りません。");

    public static Refusal TooMany() => new("これ以上は持てません。");

    /// <summary>Part of what was chosen would be wasted.</summary>
    public static Refusal MoreThanNeeded() => new("選んだ数が、いま必要な数より多くなっています。");

    public static Refusal NotNow() => new("いまはできません。");

    public static Refusal Used() => new("もう受けとっています。");

    public static Refusal TooLate() => new("受けとれる期限が過ぎています。");

    public static Refusal DiskFull() => new("ディスクの空きが足りず、記録を保存できません。空きを作ってから、もう一度おためしください。");

    /// <param name="file">With the records of all players.</param>
    public static Refusal Damaged(string file) =>
        new($"記録のファイルが壊れています。ゲームを終了し、起動し直してください。\n{file}");

    public static Refusal Server() => new("サーバーで問題が起きました。");
}
