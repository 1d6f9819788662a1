/*
 * Checks web requests against a small local server: how often they are retried, how long silence
 * is borne, what they carry, and what happens with a proxy or without a network. Each test gives
 * the server a handler, builds a WebConnector, and runs PostRequest, which sends GET requests as
 * well. The outcome is read from the exception, from the list of requests that the server
 * received, or from what the handler noted. Tests that change process-wide settings such as the
 * proxy or the connection check put them back in a finally block.
 */
using System.Text;
using Xunit;

namespace Quillfen.Tests.Framework;

public class WebConnectorTests : GameTest
{
    /// <summary>
    /// The count is of repeats, so 10 retries make 11 attempts. With NO_RETRY the single failure
    /// comes out as it is, not as a used-up retry count.
    /// </summary>
    [Theory]
    [InlineData(10, 11, typeof(NetworkRetryOutException))]
    [InlineData(2, 3, typeof(NetworkRetryOutException))]
    [InlineData(WebConnector.NO_RETRY, 1, typeof(WebRequestFailedException))]
    public void AFailingServerIsTriedAsOftenAsThePolicySays(int retries, int attempts, Type failure)
    {
        using var server = new TestServer(_ => new("broken", 500));
        using var request = new WebConnector(server.Url, null, HttpMethod.POST) { RetryCount = retries };

        var thrown = Assert.ThrowsAny<Exception>(() => Run(request.PostRequest));

        Assert.IsType(failure, thrown);
        Assert.Equal(attempts, server.Requests.Count);
        ExpectError($"WebRequest Error. url = {server.Url}, statusCode = 500");
        // At least half a second of game time lies between two attempts, so 11 attempts take 5
        // seconds or more.
        Assert.True(Host.Time.Now >= (attempts - 1) * 0.5);
    }

    /// <summary>The player decides after one silence, but a download gets the time that it needs.</summary>
    [Fact]
    public void AServerThatNeverAnswersIsNotAskedTenTimesMore()
    {
        using var end = new ManualResetEventSlim();
        using var server = new TestServer(request =>
        {
            // The file is answered after 600 milliseconds, three times the silence allowed below,
            // and anything else is held until the test ends or a minute has passed.
            end.Wait(request.RawUrl == "/file" ? 600 : 60_000);
            return new("late");
        });
        NetRequest.LongestSilence = TimeSpan.FromSeconds(0.2);
        using var request = new WebConnector(server.Url, null, HttpMethod.POST);
        Assert.Throws<NetworkRetryOutException>(() => Run(request.PostRequest));
        ExpectError("WebRequest Error");
        // RetrySpinCount is in milliseconds. Less game time than that has passed, so no pause for
        // a further attempt was made.
        Assert.True(Host.Time.Now * 1000 < request.RetrySpinCount);

        using var file = new DownloadFile(server.Url + "/file", "late");
        Run(file.DownloadAndSave);
        // The slow download was asked for once: the silence limit neither broke it off nor
        // repeated it.
        Assert.Single(server.Requests, "GET /file");
        // Releases the handler still holding the POST before the server and the event are
        // disposed.
        end.Set();
    }

    [Fact]
    public void AttemptsWithoutEndGoOnUntilOneSucceeds()
    {
        var left = 15;
        // The first 14 requests get a 503 and the 15th a 200. That is more than the 11 attempts
        // that ten retries would allow.
        using var server = new TestServer(_ => new("answer", --left > 0 ? 503 : 200));
        using var request = new WebConnector(server.Url, null, HttpMethod.GET) { RetryCount = WebConnector.RETRY_ETERNALLY };

        Run(request.PostRequest);

        Assert.Equal("answer", new StreamReader(request.GetResponseStream()).ReadToEnd());
        Assert.Equal(15, server.Requests.Count);
    }

    [Fact]
    public void APostCarriesJsonTheUserAgentAndWhatHooksAdd()
    {
        var seen = "";
        using var server = new TestServer(request =>
        {
            seen = $"{request.ContentType} {request.UserAgent?.Split('/')[0]} {request.Headers["user-identifier"]} "
                + new StreamReader(request.InputStream).ReadToEnd();
            return new("") { Headers = new() { ["server-time"] = "now" } };
        });
        using var post = new WebConnector(server.Url, new JObject { ["name"] = "星" }, HttpMethod.POST);
        // The hook receives the request before it is sent and must return the one to use.
        post.AddRequestEditAction(request =>
        {
            request.Headers["user-identifier"] = "key";
            return request;
        });

        Run(post.PostRequest);

        Assert.Equal("application/json StarvaleAPI key {\"name\":\"星\"}", seen);
        Assert.Equal("now", post.Request!.GetResponseHeader("server-time"));
        Assert.Throws<InvalidOperationException>(post.GetResponseStream);
    }

    [Fact]
    public void ASystemWhoseNameIsNotInAsciiSendsItsRequests()
    {
        var agent = "";
        using var server = new TestServer(request =>
        {
            // The listener gives each header byte as one Latin-1 character. Turning them back into
            // bytes and reading those as UTF-8 restores the name.
            agent = Encoding.UTF8.GetString(Encoding.Latin1.GetBytes(request.UserAgent!));
            return new("");
        });
        // Without retries, a header that cannot be sent fails the test at once.
        using var get = new WebConnector(server.Url, null, HttpMethod.GET) { RetryCount = WebConnector.NO_RETRY };
        get.AddRequestEditAction(request =>
        {
            request.Headers["User-Agent"] = "StarvaleAPI/1.0.0 Système 星 X64";
            return request;
        });

        Run(get.PostRequest);

        Assert.Equal("StarvaleAPI/1.0.0 Système 星 X64", agent);
    }

    [Fact]
    public void AGetCarriesItsParametersInTheAddress()
    {
        using var server = new TestServer(_ => new(""));
        using var get = new WebConnector(server.Url + "/list", new JObject { ["a"] = "x y&", ["b"] = 1 }, HttpMethod.GET);

        Run(get.PostRequest);

        // Values are percent-encoded, so the "&" within "x y&" does not split the parameter. Each
        // pair is followed by "&", the last one too.
        Assert.Equal("GET /list?a=x%20y%26&b=1&", Assert.Single(server.Requests));
    }

    [Fact]
    public void TheSystemsProxyDoesNotStandBeforeAServerOnThisMachine()
    {
        var proxy = HttpClient.DefaultProxy;
        // A request that went through this proxy would not arrive at the test server, whose list
        // of requests shows the way taken.
        HttpClient.DefaultProxy = new System.Net.WebProxy("http://127.0.0.1:9");
        try
        {
            using var server = new TestServer(_ => new(""));
            using var near = new WebConnector(server.Url, null, HttpMethod.GET) { RetryCount = WebConnector.NO_RETRY };
            Run(near.PostRequest);
            Assert.Single(server.Requests);
        }
        finally
        {
            HttpClient.DefaultProxy = proxy;
        }
    }

    [Fact]
    public void WithoutANetworkNothingIsTriedExceptOnThisMachine()
    {
        Device.IsConnected = () => false;
        try
        {
            // The host need not exist: the connection check stops the request first. The request
            // to the local server below passes under the same check.
            using var far = new WebConnector("http://server.invalid/", null, HttpMethod.GET);
            Assert.Throws<NetworkNotReachException>(() => Run(far.PostRequest));
            ExpectError("Network is not reach.");

            using var server = new TestServer(_ => new(""));
            using var near = new WebConnector(server.Url, null, HttpMethod.GET);
            Run(near.PostRequest);
        }
        finally
        {
            Device.IsConnected = () => true;
        }
    }
}
