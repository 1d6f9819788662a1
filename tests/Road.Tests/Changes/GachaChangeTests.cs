/*
 * Skips a draw after one second and checks that each frame until the results is a mixture of both
 * screens.
 */
using Xunit;

namespace Quillfen.Tests;

public sealed class GachaChangeTests : GachaTest
{
    [Fact]
    public void ASkippedDrawFlowsIntoItsResults()
    {
        OpenLobby(Friends, "\"42\": 5000");
        TapAndSettle("GachaButtonFriend");
        TapAndSettle("ExecuteButton");
        Driver.Seconds(1);
        Driver.Watch("the results", () => TapAndSettle("SkipButton"));
    }
}
