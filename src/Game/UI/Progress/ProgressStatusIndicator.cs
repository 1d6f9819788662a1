/*
 * Switches between three optional pictures so that at most one is visible, and records the
 * matching state in Status. Each public In… method passes its state and picture through Show,
 * which sets Status and then leaves the picture change to ShowOnly. At creation the background is
 * turned on and the three pictures are turned off.
 */
namespace Quillfen.Game.UI;

public enum ProgressStatus
{
    Initialize = 0,
    Progress = 1,
    Complete = 2,
}

/// <summary>A status indicator with a picture for each of three states.</summary>
public sealed class ProgressStatusIndicator : Component
{
    [Fill(Optional = true)] public Graphic? BackGround { get; set; }
    [Fill(Optional = true)] public Graphic? InitializeImage { get; set; }
    [Fill(Optional = true)] public Graphic? ProgressImage { get; set; }
    [Fill(Optional = true)] public Graphic? CompleteImage { get; set; }

    public ProgressStatus Status { get; private set; }

    public void InInitialize() => Show(ProgressStatus.Initialize, InitializeImage);

    public void InProgress() => Show(ProgressStatus.Progress, ProgressImage);

    public void InComplete() => Show(ProgressStatus.Complete, CompleteImage);

    protected override void OnCreated()
    {
        if (BackGround != null)
        {
            BackGround.Object.ActiveSelf = true;
        }

        // Status already reads Initialize here, as the enum's zero value, but no picture shows
        // until one of the In… methods is called.
        ShowOnly(null);
    }

    private void Show(ProgressStatus status, Graphic? image)
    {
        Status = status;
        ShowOnly(image);
    }

    private void ShowOnly(Graphic? shown)
    {
        foreach (var image in new[] { InitializeImage, ProgressImage, CompleteImage })
        {
            if (image != null)
            {
                // A picture left unset arrives as null and matches none of the others, so that
                // state shows no picture at all.
                image.Object.ActiveSelf = image == shown;
            }
        }
    }
}
