/*
 * Builds the persistent root before each derived test, so that the managers in it exist when the
 * test body starts.
 */
using Quillfen.Engine.Workshop;

namespace Quillfen.Tests.Framework;

/// <summary>The game's own managers with what they show, as the first title makes them.</summary>
public abstract class PersistentRootTest : GameTest
{
    private protected PersistentRootTest()
    {
        // The screens and assets are supplied before Create, since the root is built from them.
        // The frame afterwards lets the new objects run once.
        Assets.Current.Mount(TemplateFolder.OpenFolder(Path.Combine(SampleGame.Folder, "screens")));
        Assets.Current.Provide("tap", new ParticleEffect());
        Assets.Current.Provide("tap_trail", new ParticleEffect());
        using var sign = SkiaSharp.SKSurface.Create(new SkiaSharp.SKImageInfo(4, 4));
        Assets.Current.Provide("ui_sign_friend", new Sprite(sign.Snapshot()));
        Mount(("root", "<group><persistentroot/></group>"));
        Run(() => ResourceLoader.Load<Template>("root", "Main_Title")).Create();
        Frame();
    }
}
