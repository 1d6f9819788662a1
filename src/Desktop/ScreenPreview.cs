using System.Numerics;
using Newtonsoft.Json.Linq;
using Quillfen.Engine;
using Quillfen.Engine.Workshop;
using Quillfen.Game.Framework;
using Quillfen.Resource;
using Quillfen.SceneManagement;

namespace Quillfen.Desktop;

/// <summary>
/// Opens one screen alone, as the game would, with its arguments and sample data: in a window that follows every saved file,
/// or as a picture in a file.
/// </summary>
internal sealed class ScreenPreview
{
    private const string Scene = "Preview";

    private readonly GameHost _host;
    private readonly Options _options;
    private readonly TemplateFolder _templates;
    private readonly PieceSheets _pieces = new() { Name = "pieces alone" };

    public ScreenPreview(GameHost host, Options options)
    {
        _host = host;
        _options = options;
        MountDelivery();
        _templates = TemplateFolder.OpenFolder(Path.Combine(options.Sources, "screens"));
        host.Assets.Mount(_templates);
    }

    /// <summary>The program's exit code.</summary>
    public int Show(string address)
    {
        var isOpen = Run(() => SamplePlayer.Load(_options.Content)) & Run(() => Open(address));
        if (_options.Shot is { } file)
        {
            if (!isOpen)
            {
                return 1;
            }

            Pass(_options.After);
            WaitForPictures();
            new GameDriver(_host).Save(file);
            Console.WriteLine(file);
            return 0;
        }

        using var window = new GameWindow(_host, address);
        using var keys = new WorkshopKeys(_host, window);
        _templates.Saved += _ => _host.Thread.Post(_ => Reopen(address), null);
        _templates.Watch();
        window.Run();
        return 0;
    }

    private void MountDelivery()
    {
        if (Directory.Exists(_options.Content))
        {
            foreach (var bundle in Directory.GetFiles(_options.Content, "*.bundle", SearchOption.AllDirectories).Order())
            {
                _host.Assets.Mount(AssetBundle.Open(bundle));
            }
        }
    }

    private void Reopen(string address)
    {
        _templates.Scan();
        _host.Assets.Remount(_templates);
        ResourceLoader.UnloadAll();
        Open(address).Forget();
    }

    private async Task Open(string address)
    {
        var arguments = ArgumentsOf(address);
        if (_host.Assets.KindOf(address) == "scene")
        {
            await ResourceLoader.MoveScene(new SceneMessage(address, SceneOperation.Move, arguments));
            return;
        }

        if (_host.Assets.KindOf(address) == "piece")
        {
            address = _pieces.Wrap(address);
            _host.Assets.Remount(_pieces);
        }

        var windows = new WindowManager();
        await _host.Scenes.Load(Scene, additive: false, _ => MakeStage(windows));
        var template = await ResourceLoader.Load<Template>(address, windows);
        if (!template.ComponentTypes().Any(typeof(WindowBase).IsAssignableFrom))
        {
            var widget = ShowWidget(template, windows.WindowArea);
            widget.Get<TimelinePlayer>()?.Play();
            widget.Get<ParticleEmitter>()?.Play();
            return;
        }

        await windows.OpenFrontWindow(new WindowMessage(Scene, address, OpenWindowType.OpenFrontWindow, arguments));
    }

    /// <summary>What has a size of its own stands in the middle.</summary>
    private static SceneObject ShowWidget(Template template, SceneObject stage)
    {
        var sheet = new SceneObject("Sheet", stage);
        sheet.Add<Canvas>();
        var widget = template.Create(sheet);
        var place = widget.Place;
        if (place.AnchorMin == place.AnchorMax)
        {
            place.AnchorMin = place.AnchorMax = place.Pivot = new Vector2(0.5f);
            place.Position = Vector2.Zero;
        }

        return widget;
    }

    private JObject ArgumentsOf(string address) =>
        _options.Arguments ?? SampleCases.Of(_templates, address).Arguments(_options.Case);

    /// <summary>A window stack over the usual ground.</summary>
    private static void MakeStage(WindowManager windows)
    {
        var stage = new SceneObject(Scene);
        var ground = new SceneObject("Ground", stage);
        ground.Add<Canvas>();
        ground.Add<Panel>().Look = "ground";
        windows.WindowArea = new SceneObject("WindowArea", stage);
        stage.Add(windows);
    }

    private void WaitForPictures()
    {
        // Whoever waits for a picture hears of it from another thread, a moment later, and may then want another.
        for (var quiet = 0; quiet < 2; quiet = _host.Assets.IsLoading ? 0 : quiet + 1)
        {
            Pass(0.1);
        }
    }

    /// <summary>Slower than a test, so that other threads get their turn.</summary>
    private void Pass(double seconds)
    {
        for (var passed = 0.0; passed < seconds; passed += GameDriver.FrameSeconds)
        {
            _host.Step(GameDriver.FrameSeconds);
            Thread.Sleep(5);
        }
    }

    /// <summary>Lets the game run until the work is done; false when it has failed.</summary>
    private bool Run(Func<Task> work)
    {
        var task = work();
        while (!task.IsCompleted)
        {
            _host.Step(GameDriver.FrameSeconds);
            Thread.Sleep(1);
        }

        switch (task.Exception?.InnerException)
        {
            case null:
                break;
            case TemplateException or AssetMissingException or InvalidDataException:
                Log.Error("{0}", task.Exception.InnerException.Message);
                break;
            case var failure:
                Log.Error(failure, "{0} could not be opened", _options.Screen);
                break;
        }

        return task.IsCompletedSuccessfully;
    }

    /// <summary>Makes a template of every piece that is asked for.</summary>
    private sealed class PieceSheets : AssetBundle
    {
        public string Wrap(string piece)
        {
            var address = piece + " alone";
            Index.Assets.RemoveAll(entry => entry.Address == address);
            Index.Assets.Add(new AssetEntry { Address = address, Kind = "screen", File = piece });
            return address;
        }

        public override byte[] Read(string file) => System.Text.Encoding.UTF8.GetBytes($"<{file}/>");
    }
}
