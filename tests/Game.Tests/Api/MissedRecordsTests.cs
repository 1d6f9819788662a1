/*
 * Plays through the order in which requests and answers cross, and checks when MissedRecords adds
 * the header that asks for all records. AsksForAll stands for sending a request and TakeOver for
 * its answer, so their order in a test is the order on the network.
 */
using Xunit;

namespace Quillfen.Tests;

public sealed class MissedRecordsTests : GameTest
{
    private const int Coin = 20;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AfterAnswersThatWereUnderWayTogetherAllRecordsAreAskedFor(bool areTogether)
    {
        var (first, second) = (new MissedRecords(), new MissedRecords());
        Assert.False(AsksForAll(first));
        if (!areTogether)
        {
            first.TakeOver(Answer(300));
        }

        Assert.False(AsksForAll(second));
        second.TakeOver(Answer(100));
        if (areTogether)
        {
            // The older request is answered last and leaves 300 coins over the newer 100, so the
            // next request has to ask for everything.
            first.TakeOver(Answer(300));
        }

        Assert.Equal(areTogether, AsksForAll(second));
        second.TakeOver(Answer(100));
        Assert.Equal((100, false), (UserItem.Find(Coin).Value, AsksForAll(first)));
    }

    /// <summary>The first may have been carried out, even if the second is refused.</summary>
    [Fact]
    public void ASecondAttemptAsksForAllRecords()
    {
        var records = new MissedRecords();
        // The second Ask comes without an answer to the first, which marks it as another attempt.
        Assert.Equal((false, true), (AsksForAll(records), AsksForAll(records)));
        records.TakeOver(Answer(100));
        Assert.False(AsksForAll(records));
    }

    /// <summary>
    /// Not a mere question: Ask counts as sending, so calling this twice changes the result.
    /// </summary>
    private static bool AsksForAll(MissedRecords records) =>
        records.Ask(new NetRequest(HttpMethod.GET, "http://localhost/")).Headers.ContainsKey(MissedRecords.HeaderKey);

    private static JObject Answer(int coins) => new()
    {
        ["users"] = new JObject { ["items"] = new JObject { [$"{Coin}"] = new JObject { ["itemId"] = Coin, ["value"] = coins } } },
    };
}
