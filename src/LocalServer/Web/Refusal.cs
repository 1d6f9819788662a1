namespace Quillfen.LocalServer.Web;

/// <summary>The server won't do it. The player reads why, and nothing has changed.</summary>
public sealed class Refusal(string message) : Exception(message)
{
    public static Refusal UnknownPath() => new("この操作はサーバーにありません。");

    public static Refusal BadInput() => new("送られた内容が正しくありません。");

    public static Refusal UnknownPlayer() => new("プレイヤーが見つかりません。タイトルに戻ってください。");

    public static Refusal DeletedPlayer() => new("このデータは削除の手続き中です。タイトルに戻ってください。");

    public static Refusal WrongCode() => new("引き継ぎコードかパスワードがちがいます。");

    public static Refusal NotOwned() => new("持っていないものが選ばれています。");

    public static Refusal NotEnough() => new("必要な数が足りません。");

    public static Refusal TooMany() => new("これ以上は持てません。");

    public static Refusal NotNow() => new("いまはできません。");

    public static Refusal Used() => new("もう受け取っています。");

    public static Refusal Server() => new("サーバーで問題が起きました。");
}
