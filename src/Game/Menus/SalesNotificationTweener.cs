namespace Quillfen.Game.Menu;

/// <summary>Slides a banner in from the right, holds it, then slides it out upwards.</summary>
public sealed class SalesNotificationTweener : Component
{
    private const float OutsideX = 480;
    private const float InsideX = 160;
    private const float GoneY = 500;
    private const float LeaveSeconds = 0.3f;

    /// <summary>Duration of the slide-in, in seconds.</summary>
    [Fill(Optional = true)] public float SwipeTime { get; set; } = 0.3f;

    /// <summary>How long the banner stays, in seconds.</summary>
    [Fill(Optional = true)] public float RemainTime { get; set; } = 3;

    public async Task PlayNotification(CanvasGroup banner, CancellationToken leave)
    {
        var place = banner.Place;
        var resting = new Vector2(OutsideX, place.Position.Y);
        PlaySound("se_picon");
        (place.Position, banner.Opacity) = (resting, 0);
        _ = banner.FadeTo(1, SwipeTime);
        await place.MoveToX(InsideX, SwipeTime).Task.EndWith(this);

        // Only while it rests: on its way it passes over buttons of the screen below.
        banner.BlocksTouches = true;
        await Stay(leave);
        banner.BlocksTouches = false;
        PlaySound("se_swipe");
        _ = place.MoveToY(GoneY, LeaveSeconds);
        await banner.FadeTo(0, LeaveSeconds).Task.EndWith(this);
        (place.Position, banner.Opacity) = (resting, 0);
    }

    private async Task Stay(CancellationToken leave)
    {
        using var either = CancellationTokenSource.CreateLinkedTokenSource(leave, Ended);
        try
        {
            await Frames.Delay(RemainTime, either.Token);
        }
        catch (OperationCanceledException) when (IsAlive)
        {
        }
    }

    private void PlaySound(string address)
    {
        if (Object.IsActive)
        {
            Audio.PlaySE(address);
        }
    }
}
