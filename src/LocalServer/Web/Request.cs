using System.Globalization;

namespace Quillfen.LocalServer.Web;

/// <summary>
/// One request of the game: what it sends, checked as it is read, and the answer that is being made. A missing or wrong
/// field refuses the whole request.
/// </summary>
public sealed class Request(JObject body, PlayerStore store, GameContent content, DateTimeOffset now)
{
    public PlayerStore Store => store;
    public GameContent Content => content;
    public DateTimeOffset Now => now;

    public RequestIds Ids { get; init; } = RequestIds.None;

    /// <summary>The members of the answer beside those that every answer has.</summary>
    public JObject Answer { get; } = [];

    /// <summary>The requesting player's game; null when not logged in.</summary>
    public PlayerGame? Game { get; private set; }

    public PlayerGame Enter(int player) => Game = new PlayerGame(new PlayerData(store, player), content, now);

    /// <exception cref="Refusal">No active account has this key.</exception>
    public PlayerGame RequireGame()
    {
        if (Game is null)
        {
            throw Refusal.UnknownPlayer();
        }

        return Game.Player.Account.Value.IsDeleted ? throw Refusal.DeletedPlayer() : Game;
    }

    public bool Has(string name) => body[name] is { Type: not JTokenType.Null };

    /// <summary>A whole number. Some are sent as text.</summary>
    public int Int(string name, int min = 1, int max = int.MaxValue) =>
        ReadInt(body[name]) is { } value && value >= min && value <= max ? value : throw Refusal.BadInput(name);

    public string Text(string name, int maxLength) =>
        body[name] is { Type: JTokenType.String } token && (string)token! is { Length: > 0 } text && text.Length <= maxLength
            ? text
            : throw Refusal.BadInput(name);

    public bool Flag(string name) => body[name] is { Type: JTokenType.Boolean } token ? (bool)token : throw Refusal.BadInput(name);

    /// <summary>Whole numbers; what isn't one, as in [null], is left out.</summary>
    public List<int> Ints(string name) =>
        body[name] is JArray list ? [.. list.Select(ReadInt).OfType<int>()] : throw Refusal.BadInput(name);

    /// <summary>An object or list as a record.</summary>
    public T Read<T>(string name) where T : class
    {
        try
        {
            var record = body[name] is JContainer json ? DataJson.Convert<T>(json) : null;
            return record is null || (record as IRequestRecord)?.IsWellFormed() == false ? throw Refusal.BadInput(name) : record;
        }
        catch (Exception failure) when (failure is JsonException or FormatException or OverflowException or ArgumentException)
        {
            throw Refusal.BadInput(name);
        }
    }

    /// <summary>Items to be used up, each once: [{"itemId", "value"}]. Entries of 0 are left out; one at least must remain.</summary>
    public List<HeldItem> Items(string name = "items")
    {
        var items = Read<List<HeldItem>>(name).FindAll(item => item is not { Value: 0 });
        var isSound = items.Count > 0 && items.TrueForAll(item => item is { Value: > 0 })
            && items.DistinctBy(item => item.ItemId).Count() == items.Count;
        return isSound ? items : throw Refusal.BadInput(name);
    }

    private static int? ReadInt(JToken? token) => token switch
    {
        { Type: JTokenType.Integer } when ((JValue)token).Value is long and >= int.MinValue and <= int.MaxValue => (int)token,
        { Type: JTokenType.String }
            when int.TryParse((string?)token, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value) => value,
        _ => null,
    };
}
