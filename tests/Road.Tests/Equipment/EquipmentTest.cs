using Quillfen.Engine.Workshop;

namespace Quillfen.Tests.Equipment;

/// <summary>For windows that save nothing themselves and hand a result to the window below.</summary>
public abstract class EquipmentTest : PlayerTest
{
    /// <summary>Taps a control and returns the close message that it sends.</summary>
    protected WindowMessage CloseBy(string button)
    {
        WindowMessage? result = null;
        using var listening = Messenger.Receive<WindowMessage>().Subscribe(message => result = message);
        TapAndSettle(button);
        return result ?? throw new GameDriverException($"{button} sent no message.");
    }

    protected void TapAndSettle(string nameOrText, string within) => TapAndSettle(nameOrText, Driver.WaitFor(within));

    /// <summary>The visible components of a type, in the order of the screen.</summary>
    protected List<T> Shown<T>(string within) where T : Component => [.. Driver.WaitFor(within).FindAll<T>()];
}
