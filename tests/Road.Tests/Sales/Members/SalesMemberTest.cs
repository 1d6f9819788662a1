namespace Quillfen.Tests;

/// <summary>For the windows that lie above the slots, often several at a time.</summary>
public abstract class SalesMemberTest : SlotTest
{
    protected const string StartPath = "/api/sales/start";

    private protected SalesMemberTest() { }

    protected IEnumerable<string> StartVoices => Sounds.Where(sound => sound.EndsWith("_salesStart"));

    protected static int RunningJob(int slot) => UserSales.FindByAllocationId(slot)?.SalesId ?? 0;

    /// <summary>Taps a button of one popup, where others may have one of the same name.</summary>
    protected void TapIn<T>(string name) where T : Component => TapAndSettle(name, Shown<T>().Object);
}
