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
        if (message.Json?.Value<bool?>("firstRegistration") == true)
        {
            OKButton.OnClickAsObservable().Subscribe(_ => OpenSelectVoiceWindow(Scroll.NowDisplayOriginalyIndex.Value))
                .AddTo(this);
        }

        Messenger.Publish(new LoadMessage(isComplete: true, displayTips: false));
    }

    /// <param name="index">The index of the chosen figure in the carousel.</param>
    public void OpenSelectVoiceWindow(int index) => Messenger.Publish(
        WindowMessage.CreatePlayerVoiceSelectWindow(SceneName, true, Bodies[index], Gender.None));

    private void Draw() => Scroll.Initialization([.. Bodies.Select(CreateFigure)]);

    private SceneObject CreateFigure(BodyType body)
    {
        var page = CharacterImage.Create(InstantiateArea);
        page.Find<CharacterDicingImage>(includeHidden: true)!.SetFigure(PlayerPictures.FigureOf(body), "", 0).Forget();
        return page;
    }
}
