namespace Quillfen.Game.UI;

/// <summary>The picture of a card, an item or a skill. Lists hand the same icon one thing after another.</summary>
public class IconObject : Component
{
    /// <summary>
    /// Held by a redraw that waits for its pictures, so that redraws follow in the order of their requests.
    /// </summary>
    public SemaphoreSlim LockObject { get; } = new(1, 1);

    /// <summary>Whether the icon tells what it is while it is pressed.</summary>
    public bool PreviewHint { get; set; } = true;

    /// <summary>Darkens what can be seen but not chosen.</summary>
    [Fill(Optional = true)]
    public SceneObject? BlackOut { get; set; }

    /// <summary>The mark of what is chosen already.</summary>
    [Fill(Optional = true)]
    public SceneObject? Selected { get; set; }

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

    /// <summary>Whoever draws the next thing decides anew whether it is chosen or dimmed.</summary>
    protected void HideMarks()
    {
        BlackOut?.ActiveSelf = false;
        Selected?.ActiveSelf = false;
    }
}
