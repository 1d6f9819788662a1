namespace Quillfen.Game.UI;

/// <summary>The icon of a card, an item or a skill. Lists recycle an instance for different entries.</summary>
public class IconObject : Component
{
    /// <summary>
    /// Held by a redraw while its sprites load, so that redraws run in request order.
    /// </summary>
    public SemaphoreSlim LockObject { get; } = new(1, 1);

    /// <summary>Whether the icon shows a hint while it is pressed.</summary>
    public bool PreviewHint { get; set; } = true;

    /// <summary>Dims an icon that cannot be selected.</summary>
    [Fill(Optional = true)] public SceneObject? BlackOut { get; set; }

    /// <summary>Marks an icon that is already selected.</summary>
    [Fill(Optional = true)] public SceneObject? Selected { get; set; }

    public virtual void CreateIcon(int id)
    {
    }

    public virtual void CreateIcon(int id, bool previewHint)
    {
        PreviewHint = previewHint;
        CreateIcon(id);
    }

    public virtual void CreateIcon(DropReward? reward)
    {
        if (reward != null)
        {
            CreateIcon(reward.ObjectId);
        }
    }

    public virtual Task CreateIconAsync(int id) => Task.CompletedTask;

    public virtual void CreateIcon(ICard card)
    {
    }

    public virtual Task CreateIconAsync(ICard card) => Task.CompletedTask;

    /// <param name="createHint">Returns null when there is nothing to tell.</param>
    protected void ShowHintWhilePressed(Button button, Func<HintMessage?> createHint)
    {
        button.ShowHintWhilePressed(this, createHint, isEnabled: () => PreviewHint);

        // A finger that has held the icon to read about it doesn't tap the row on which it lies.
        button.Object.GetOrAdd<LongPress>();
    }

    /// <summary>Clears the selected and dimmed marks; the caller sets them again for the next entry.</summary>
    protected void HideMarks()
    {
        BlackOut?.ActiveSelf = false;
        Selected?.ActiveSelf = false;
    }
}
