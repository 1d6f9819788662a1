/*
 * Follows the terms from release to acceptance: they count as newly released while TermVersion is
 * later than the last acceptance, and a missing or unreadable TermVersion counts as nothing new.
 */
using Xunit;

namespace Quillfen.Tests.Data.Tables;

public class TermVersionTests : GameTest
{
    [Fact]
    public void TermsAreShownUntilTheNewestAreAccepted()
    {
        VersionHolder.TermVersion = null;
        Assert.False(VersionHolder.IsReleasedNewestTerm());

        VersionHolder.TermVersion = "2026-04-01 02:00:00";
        Assert.True(VersionHolder.IsReleasedNewestTerm());

        VersionHolder.SetTermSignedDate();
        Assert.False(VersionHolder.IsReleasedNewestTerm());

        VersionHolder.TermVersion = "2026-04-01 04:00:00";
        Assert.True(VersionHolder.IsReleasedNewestTerm());

        // The clock is an hour behind the terms.
        VersionHolder.SetTermSignedDate();
        // If accepting stored only the clock's time, these terms would still count as new right
        // afterwards.
        Assert.False(VersionHolder.IsReleasedNewestTerm());

        VersionHolder.TermVersion = "soon";
        Assert.False(VersionHolder.IsReleasedNewestTerm());
    }
}
