namespace Quillfen.Game.Adv;

/// <summary>What scenarios load is counted under one owner, so that it is released together.</summary>
public static class AdvFiles
{
    public const string Owner = ResourceLoader.ScenarioOwner;

    public static Task<T> Load<T>(string address) where T : class => ResourceLoader.Load<T>(address, Owner);

    public static void Unload() => ResourceLoader.Unload(Owner);
}
