namespace Quillfen.Engine;

public static class OwnedExtensions
{
    /// <summary>Ends a subscription, tween or timer together with a component.</summary>
    public static T AddTo<T>(this T thing, Component owner)
        where T : IDisposable
    {
        owner.Own(thing);
        return thing;
    }
}
