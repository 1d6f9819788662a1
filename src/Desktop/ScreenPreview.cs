using Newtonsoft.Json;
using Quillfen.Engine;
using Quillfen.Engine.Workshop;

namespace Quillfen.Desktop;

/// <summary>Opens one template alone: in a window that follows every saved file, or as a picture in a file.</summary>
internal sealed class ScreenPreview
{
    private readonly GameHost _host;
    private readonly Options _options;
    private readonly TemplateFolder _templates;
    private SceneObject? _shown;

    public ScreenPreview(GameHost host, Options options)
    {
        _host = host;
        _options = options;
        MountDelivery();
        Text.Catalog = ReadTexts();
        _templates = TemplateFolder.OpenFolder(Path.Combine(options.Sources, "screens"));
        host.Assets.Mount(_templates);
    }

    /// <summary>The program's exit code.</summary>
    public int Show(string address)
    {
        var isRight = Open(address);
        if (_options.Shot is { } file)
        {
            var player = new Player(_host);
            player.Seconds(_options.After);
            WaitForPictures(player);
            player.Save(file);
            Console.WriteLine(file);
            return isRight ? 0 : 1;
        }

        using var window = new GameWindow(_host, address);
        using var keys = new WorkshopKeys(_host, window);
        _templates.Saved += _ => _host.Thread.Post(_ => Reopen(address), null);
        _templates.Watch();
        window.Run();
        return 0;
    }

    private void WaitForPictures(Player player)
    {
        do
        {
            player.WaitUntil(() => !_host.Assets.IsLoading, "all pictures");

            // Whoever waits for a picture hears of it from another thread, a moment later.
            Thread.Sleep(20);
            player.Frames(2);
        }
        while (_host.Assets.IsLoading);
    }

    private Func<string, string> ReadTexts()
    {
        var file = Path.Combine(_options.Content, "delivery", "datas", "catalog", "Japanese.json");
        var texts = File.Exists(file)
            ? JsonConvert.DeserializeObject<Dictionary<string, string>>(File.ReadAllText(file)) ?? [] : [];
        return key => texts.GetValueOrDefault(key, "");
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
        _shown?.Destroy();
        _templates.Scan();
        _host.Assets.Remount(_templates);
        Open(address);
    }

    private bool Open(string address)
    {
        try
        {
            if (_host.Assets.KindOf(address) == "scene")
            {
                var scene = _host.Assets.Load<SceneTemplate>(address).Task.GetAwaiter().GetResult();
                _host.Scenes.Load(address, additive: false, _ => scene.Create()).Forget();
                return true;
            }

            var template = _host.Assets.Load<Template>(address).Task.GetAwaiter().GetResult();
            _shown = new SceneObject("preview");
            _shown.Add<Canvas>();
            template.Create(_shown);
            return true;
        }
        catch (Exception failure)
        {
            Log.Error("{0}", failure.Message);
            return false;
        }
    }
}
