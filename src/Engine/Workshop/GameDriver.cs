using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine.Workshop;

/// <summary>
/// Drives the game for tests and tools: finds objects by name or displayed text, taps, drags, holds, types and waits.
/// Everything goes through real input, so covered, hidden or disabled objects cannot be used.
/// </summary>
public sealed class GameDriver(GameHost host)
{
    public const double FrameSeconds = 1 / 60.0;

    /// <summary>The timeout for waits, in real seconds.</summary>
    public double Patience { get; set; } = 15;

    public void Frames(int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            host.Step(FrameSeconds);
        }
    }

    public void Seconds(double seconds) => Frames((int)Math.Ceiling(seconds / FrameSeconds));

    /// <summary>Runs frames until a condition is true. Work on other threads gets real time to finish.</summary>
    public void WaitUntil(Func<bool> holds, string what)
    {
        var start = Stopwatch.GetTimestamp();
        while (!holds())
        {
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > Patience)
            {
                throw new GameDriverException($"Waited in vain for {what}.\n{TreeText.Of(host)}");
            }

            Frames();
            Thread.Sleep(Thread.CurrentThread.IsBackground ? 0 : 1);
        }
    }

    /// <summary>Runs frames until all loads have finished, pictures included.</summary>
    public void Settle()
    {
        var quietFrames = 0;
        WaitUntil(() => (quietFrames = host.Assets.IsLoading ? 0 : quietFrames + 1) > 10, "the end of all loads");
    }

    /// <summary>Waits for an object of that name, or one that shows that text, which can be touched.</summary>
    public SceneObject WaitFor(string nameOrText)
    {
        SceneObject? found = null;
        WaitUntil(() => (found = Find(nameOrText)) is not null, $"'{nameOrText}'");
        return found!;
    }

    public bool Sees(string nameOrText) => Find(nameOrText) is not null;

    public SceneObject? Find(string nameOrText)
    {
        SceneObject? byText = null;
        foreach (var at in Visible(host.Scenes.AllRoots().Reverse()))
        {
            if (at.Name == nameOrText)
            {
                return at;
            }

            byText ??= at.Get<IReadable>()?.ShownText == nameOrText ? at : null;
        }

        return byText;
    }

    public void Tap(string nameOrText)
    {
        var wanted = WaitFor(nameOrText);
        WaitUntil(() => wanted.IsAlive && IsReached(wanted), $"a free way to '{nameOrText}'");
        TapAt(ScreenPoint(wanted));
    }

    public void Tap(SceneObject wanted)
    {
        WaitUntil(() => IsReached(wanted), $"a free way to '{wanted.Name}'");
        TapAt(ScreenPoint(wanted));
    }

    public void TapAt(Vector2 point)
    {
        Send(TouchKind.Down, point);
        Frames(2);
        Send(TouchKind.Up, point);
        Frames(2);
    }

    public void Hold(SceneObject wanted, double seconds)
    {
        var point = ScreenPoint(wanted);
        Send(TouchKind.Down, point);
        Seconds(seconds);
        Send(TouchKind.Up, point);
        Frames(2);
    }

    /// <summary>Writes into the field that has been opened by a tap.</summary>
    public void Type(string text)
    {
        if (!TextInput.Current.IsActive)
        {
            throw new GameDriverException($"No field is open to write '{text}'.\n{TreeText.Of(host)}");
        }

        TextInput.Current.Insert(text);
        Frames(2);
    }

    public void Drag(Vector2 from, Vector2 to, double seconds = 0.25)
    {
        var steps = Math.Max(2, (int)(seconds / FrameSeconds));
        Send(TouchKind.Down, from);
        for (var i = 1; i <= steps; i++)
        {
            Frames();
            Send(TouchKind.Move, Vector2.Lerp(from, to, i / (float)steps));
        }

        Frames();
        Send(TouchKind.Up, to);
        Frames(2);
    }

    public SKBitmap Picture(int width = 640, int height = 1136)
    {
        var bitmap = new SKBitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        host.Picture.Changed();
        host.Draw(canvas, width, height);
        return bitmap;
    }

    public void Save(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var picture = Picture();
        using var stream = File.Create(file);
        picture.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>The middle of an object as a screen point.</summary>
    public static Vector2 ScreenPoint(SceneObject at)
    {
        var place = at.Place;
        var middle = place.ToWorld((new Vector2(0.5f) - place.Pivot) * place.Extent);
        return at.FindAbove<Canvas>() is not null ? Screen.FromCanvas(middle)
            : Camera.Main?.WorldToScreen(middle) ?? Screen.FromCanvas(middle * Screen.PixelsPerUnit);
    }

    private void Send(TouchKind kind, Vector2 point) => host.Touches.Add(new TouchInput(kind, point));

    private bool IsReached(SceneObject wanted)
    {
        var point = ScreenPoint(wanted);
        var hit = point == Vector2.Clamp(point, Vector2.Zero, Screen.Size) ? host.Picture.HitTest(point)?.Object : null;
        return hit is not null && (IsInside(hit, wanted) || IsInside(wanted, hit));
    }

    private static bool IsInside(SceneObject? inner, SceneObject outer)
    {
        for (; inner is not null; inner = inner.Parent)
        {
            if (inner == outer)
            {
                return true;
            }
        }

        return false;
    }

    private static IEnumerable<SceneObject> Visible(IEnumerable<SceneObject> objects) => objects
        .Where(at => at.IsActive && at.Get<CanvasGroup>() is not { Opacity: <= 0 })
        .SelectMany(at => Visible(at.Children).Prepend(at));
}

public sealed class GameDriverException(string message) : Exception(message);
