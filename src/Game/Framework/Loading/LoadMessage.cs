namespace Quillfen.Game.Framework;

/// <summary>Opens or closes the loading overlay. Calls are not counted: one close undoes any number of opens.</summary>
public sealed class LoadMessage
{
    public LoadMessage(bool isComplete, bool displayTips)
    {
        LoadIsComplete = isComplete;
        DisplayTips = displayTips;
    }

    public LoadMessage(bool isComplete, IAssetHandle handle)
    {
        LoadIsComplete = isComplete;
        Handle = handle;
    }

    /// <summary>True closes the overlay, false opens it.</summary>
    public bool LoadIsComplete { get; }

    public bool DisplayTips { get; }

    /// <summary>The load whose progress is shown as a percentage.</summary>
    public IAssetHandle? Handle { get; }

    public bool DisplayDownLoadProgress => Handle != null;
}
