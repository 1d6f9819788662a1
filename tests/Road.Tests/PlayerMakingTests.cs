using Quillfen.Game.PlayerMaking;
using Quillfen.Tools;
using Xunit;

namespace Quillfen.Tests;

public sealed class PlayerMakingTests : PlayerTest
{
    /// <summary>A player who taps none goes on with the first.</summary>
    [Theory]
    [InlineData(nameof(PlayerVoiceSelectWindow))]
    [InlineData(nameof(PlayerInfoRegistrationWindow))]
    public void TheChoiceThatStandsAlreadyIsMarked(string window)
    {
        Open(window);
        Assert.Equal(0, Driver.FindAll<IndexableButton>().Single(button => button.BlackOut!.IsActive).Index);
    }
}
