using Quillfen.Game.UI;

namespace Quillfen.Game.PlayerMaking;

/// <summary>Step 1 of player creation: choosing the body from a carousel of figures.</summary>
public sealed class CharacterSelectWindow : WindowBase
{
    private static readonly BodyType[] Bodies =
        [BodyType.HumanMale, BodyType.HumanFemale, BodyType.BeastMale, BodyType.BeastFemale];

    [Fill] public InfiniteScroll Scroll { get; set; } = null!;

    /// <summary>The template for one figure.</summary>
    [Fill] public Template CharacterImage { get; set; } = null!;

    /// <summary>The figures' parent until they are passed to the carousel.</summary>
    [Fill] public SceneObject InstantiateArea { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Draw();
        if (message.Read("firstRegistration", false))
        {
            OKButton.OnTap(this, () => OpenSelectVoiceWindow(Scroll.NowDisplayOriginalyIndex.Value));
        }
    }

    /// <param name="index">The index of the chosen figure in the carousel.</param>
    public void OpenSelectVoiceWindow(int index) =>
        WindowMessage.CreatePlayerVoiceSelectWindow(SceneName, true, Bodies[index], Gender.None).Publish();

    private void Draw() => Scroll.Initialization([.. Bodies.Select(CreateFigure)]);

    private SceneObject CreateFigure(BodyType body)
    {
        var page = CharacterImage.Create(InstantiateArea);
        page.Find<CharacterDicingImage>(includeHidden: true)!.SetFigure(PlayerPictures.FigureOf(body), "", 0).Forget();
        return page;
    }
}
