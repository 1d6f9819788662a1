using System.Numerics;
using Newtonsoft.Json.Linq;
using Quillfen.Engine;
using Quillfen.Engine.Workshop;
using Quillfen.Game.Framework;
using Quillfen.Game.Menu;
using Quillfen.Resource;
using Quillfen.SceneManagement;

namespace Quillfen.Desktop;

/// <summary>
/// Opens any address as the game would: a scene in the main menu, a window on a stack between header and footer, and
/// anything else in the middle of the bare ground.
/// </summary>
public sealed class SandboxStage
{
    /// <summary>The scene with nothing but an empty window stack.</summary>
    public const string EmptyScene = "Preview";

    private const string Menu = "Main_Menu";

    private readonly GameHost _host;
    private readonly SandboxQuest _quest;
    private readonly PieceSheets _pieces = new() { Name = "pieces alone" };

    internal SandboxStage(GameHost host, string screens, SandboxQuest quest)
    {
        (_host, _quest) = (host, quest);
        Templates = TemplateFolder.OpenFolder(screens);
        host.Assets.Mount(Templates);
    }

    public TemplateFolder Templates { get; }

    /// <summary>Replaces whatever is open.</summary>
    /// <param name="arguments">The address's first sample case when left out.</param>
    public async Task Open(string address, JObject? arguments = null)
    {
        arguments ??= SampleCases.Of(Templates, address).Arguments();
        if (address == SandboxQuest.TeamScene)
        {
            await _quest.OpenTeamStep((int)arguments["questId"]!);
            return;
        }

        if (address == SandboxQuest.StoryScene)
        {
            await _quest.OpenStory((int)arguments["questId"]!);
            return;
        }

        if (address == SandboxQuest.BattleScene)
        {
            await _quest.OpenBattle((int)arguments["questId"]!, (bool?)arguments["auto"] ?? false);
            return;
        }

        if (_host.Assets.KindOf(address) == "scene")
        {
            await OpenScene(address, arguments);
            return;
        }

        var isPiece = _host.Assets.KindOf(address) == "piece";
        var template = await ResourceLoader.Load<Template>(isPiece ? Wrap(address) : address, nameof(SandboxStage));
        if (isPiece || !template.ComponentTypes().Any(typeof(WindowBase).IsAssignableFrom))
        {
            await ShowWidget(template);
            return;
        }

        var scene = (string?)arguments[CaseKeys.Scene] ?? EmptyScene;
        await (scene == SandboxQuest.BattleScene ? Open(scene, arguments) : OpenScene(scene));
        if ((bool?)arguments[CaseKeys.Menus] == false)
        {
            HideMenus();
        }

        foreach (var (key, value) in arguments[CaseKeys.Preferences] as JObject ?? [])
        {
            Preferences.Set(key, (int)value!);
        }

        var openType = WindowOpenTypes.Of(template, Templates);
        await Open((bool?)arguments[CaseKeys.Run] == true
            ? await SandboxRun.CreateMessage(scene, address, openType, arguments)
            : new WindowMessage(scene, address, openType, arguments));
    }

    /// <summary>Opens a window, and before it the message's scene if that isn't open. Ends when the window is ready.</summary>
    public async Task Open(WindowMessage message)
    {
        if (!SceneManager.CheckExistScene(message.SceneName))
        {
            await OpenScene(message.SceneName);
        }

        var windows = WindowsOf(message.SceneName);
        await (message.OpenType == OpenWindowType.OpenWindow ? windows.OpenWindow(message) : windows.OpenFrontWindow(message));
    }

    /// <summary>Replaces whatever is open. A main scene stands alone, any other in the main menu.</summary>
    public async Task OpenScene(string name, JObject? arguments = null)
    {
        var isMain = name.StartsWith("Main_", StringComparison.Ordinal);
        await Change(isMain ? new SceneMessage(name, SceneOperation.Move, arguments) : new SceneMessage(Menu, SceneOperation.Move));
        if (name == EmptyScene)
        {
            await _host.Scenes.Load(EmptyScene, additive: true, _ => CreateEmptyStack());
        }
        else if (!isMain)
        {
            await Change(new SceneMessage(name, SceneOperation.Add, arguments));
        }

        // A stack takes its base window in its first frame.
        await Frames.Next();
    }

    public WindowManager WindowsOf(string scene) =>
        _host.Scenes.Find(scene)?.Roots.Select(root => root.Find<WindowManager>(includeHidden: true))
            .FirstOrDefault(found => found is not null)
        ?? throw new InvalidOperationException($"No scene {scene} with a window stack is open");

    /// <summary>The address of a template that holds nothing but the piece.</summary>
    internal string Wrap(string piece)
    {
        var address = _pieces.Add(piece);
        _host.Assets.Remount(_pieces);
        return address;
    }

    private static Task Change(SceneMessage message) => SceneManager.Instance.ReceiveMessage(message);

    private static void HideMenus() => Messaging.Messenger.Publish(new MenuMessage(MenuMessage.MenuType.All, false));

    private static void CreateEmptyStack()
    {
        var stage = new SceneObject(EmptyScene);
        stage.Add(new WindowManager
        {
            BaseObject = new SceneObject("BaseObject", stage),
            WindowArea = new SceneObject("WindowArea", stage)
        });
    }

    /// <summary>What has a size of its own stands in the middle.</summary>
    private async Task ShowWidget(Template template)
    {
        await OpenScene(EmptyScene);
        HideMenus();
        var sheet = new SceneObject("Sheet", WindowsOf(EmptyScene).WindowArea);
        sheet.Add<Canvas>();
        var widget = template.Create(sheet);
        var place = widget.Place;
        if (place.AnchorMin == place.AnchorMax)
        {
            place.AnchorMin = place.AnchorMax = place.Pivot = new Vector2(0.5f);
            place.Position = Vector2.Zero;
        }

        widget.Get<TimelinePlayer>()?.Play();
        widget.Get<ParticleEmitter>()?.Play();
    }

    /// <summary>Makes a template of every piece that is asked for.</summary>
    private sealed class PieceSheets : AssetBundle
    {
        public string Add(string piece)
        {
            var address = piece + " alone";
            Index.Assets.RemoveAll(entry => entry.Address == address);
            Index.Assets.Add(new AssetEntry { Address = address, Kind = "screen", File = piece });
            return address;
        }

        public override byte[] Read(string file) => System.Text.Encoding.UTF8.GetBytes($"<{file}/>");
    }
}
