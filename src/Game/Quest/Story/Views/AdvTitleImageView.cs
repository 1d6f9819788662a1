namespace Quillfen.Game.Adv;

/// <summary>The title card of an act. The story plays on beneath it, but cannot be fast-forwarded.</summary>
public sealed class AdvTitleImageView : Component
{
    private const float FadeInSeconds = 1, ShownSeconds = 3, FadeOutSeconds = 1.5f, RestSeconds = 2.5f;

    [Fill] public SceneObject TitleImageObject { get; set; } = null!;
    [Fill] public CanvasGroup CanvasGroup { get; set; } = null!;
    [Fill] public ClipPlayer Opening { get; set; } = null!;
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text ChapterTitle { get; set; } = null!;
    [Fill] public Image BackGround { get; set; } = null!;
    [Fill] public Image Logo { get; set; } = null!;

    public async Task Draw(string title, string chapterTitle, string logo, string backGround)
    {
        Messenger.Publish(new VellumSkipStatusMessage(false));
        try
        {
            CanvasGroup.Opacity = 0;
            TitleImageObject.ActiveSelf = true;
            (Title.Value, ChapterTitle.Value) = (title, chapterTitle);
            await UniUtility.SetFigure(BackGround, backGround, this);
            await UniUtility.SetFigure(Logo, logo, this);
            Opening.Play("opening");

            // No fade that ends while the last screen still covers it: the story beneath waits for as long as the card takes.
            await Tween.Value(CanvasGroup, 0f, 1f, FadeInSeconds, opacity => CanvasGroup.Opacity = opacity).Task.EndWith(this);
            await Delay(ShownSeconds);
            await CanvasGroup.FadeTo(0, FadeOutSeconds).Task.EndWith(this);
            await Delay(RestSeconds);
            TitleImageObject.ActiveSelf = false;
        }
        finally
        {
            Messenger.Publish(new VellumSkipStatusMessage(true));
        }
    }
}
