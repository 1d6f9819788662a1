/*
 * Plays the part of one client: it sends requests with an optional key and keeps its own copy of
 * the player's records. Get and Post pass the answer through Accept, which fails the test on a
 * refusal and otherwise lets Take merge the changes. Refused expects the opposite and leaves the
 * copy alone. Records begin empty, so whatever reads them needs an accepted answer first.
 */
using System.Text;
using Newtonsoft.Json;

namespace Quillfen.Tests;

/// <summary>Somebody who asks the server, and keeps what it tells of the player, as the game does.</summary>
public sealed class Caller(HttpClient http, Func<string> address, string? key)
{
    /// <summary>The player's records as the answers so far have told them.</summary>
    public JObject Records { get; private set; } = [];

    /// <summary>
    /// Throws as long as no answer has brought a profile.
    /// </summary>
    public int Id => (int)Records["profile"]!["playerId"]!;

    public int CountItem(int id) => (int?)Records["items"]?[$"{id}"]?["value"] ?? 0;

    /// <summary>Nothing is left of the records known before, also when the login brings none.</summary>
    public async Task<JObject> Login()
    {
        // Get has already merged the answer's "users" by now, but the next line puts "loginUsers"
        // in place of the whole copy.
        var answer = await Get("/api/user/login");
        Records = answer["loginUsers"] as JObject ?? [];
        return answer;
    }

    public async Task<JObject> Get(string path) => Accept(await Send(HttpMethod.Get, path, null));

    public async Task<JObject> Post(string path, object? body = null, string? requestId = null) =>
        Accept(await Send(HttpMethod.Post, path, body is null ? null : JsonConvert.SerializeObject(body), requestId));

    /// <summary>Sends what the server must refuse, and returns its message.</summary>
    public async Task<string> Refused(string path, object? body = null) =>
        await Refused(HttpMethod.Post, path, body is null ? null : JsonConvert.SerializeObject(body));

    public async Task<string> Refused(HttpMethod method, string path, string? body)
    {
        var answer = await Send(method, path, body);
        Assert.False((bool)answer["result"]!, $"{path} was accepted: {answer}");
        // A refusal must not have the property at all; even a JSON null would fail here.
        Assert.Null(answer["users"]);
        return (string)answer["message"]!;
    }

    public async Task<HttpResponseMessage> Ask(HttpMethod method, string path, string? body = null, string? requestId = null)
    {
        // The address is asked for anew with each request, so a change of it takes effect at once.
        var request = new HttpRequestMessage(method, address() + path);
        if (key is not null)
        {
            request.Headers.Add("user-identifier", key);
        }

        if (requestId is not null)
        {
            request.Headers.Add("request-id", requestId);
        }

        if (body is not null)
        {
            request.Content = new StringContent(body, Encoding.UTF8, "application/json");
        }

        return await http.SendAsync(request);
    }

    /// <summary>Merges the changed records into those known.</summary>
    public void Take(JObject answer)
    {
        foreach (var table in (answer["users"] as JObject ?? []).Properties())
        {
            // These two tables, and those not yet known, are taken over whole, so rows missing
            // from the answer vanish. In the others they stay: with items 11 and 30 known, an
            // answer with 30 alone replaces that row and keeps 11.
            if (table.Name is "messages" or "support" || Records[table.Name] is not JObject known || table.Value is not JObject rows)
            {
                Records[table.Name] = table.Value;
            }
            else
            {
                foreach (var row in rows.Properties())
                {
                    known[row.Name] = row.Value;
                }
            }
        }
    }

    private async Task<JObject> Send(HttpMethod method, string path, string? body, string? requestId = null)
    {
        using var response = await Ask(method, path, body, requestId);
        Assert.Equal(System.Net.HttpStatusCode.OK, response.StatusCode);
        // Json.NET would otherwise turn text that looks like a date into a date value, and the
        // tests compare and parse those dates as text.
        using var reader = new JsonTextReader(new StringReader(await response.Content.ReadAsStringAsync())) { DateParseHandling = DateParseHandling.None };
        return JObject.Load(reader);
    }

    private JObject Accept(JObject answer)
    {
        Assert.True((bool)answer["result"]!, $"refused: {answer["message"]}");
        Take(answer);
        return answer;
    }
}
