/*
 * Draws a card's element in one of two frames, the limit-break one from a limit-break count of 1
 * upwards. Every draw begins with Hide, which cancels whatever is still pending in _latest. Draw
 * shows the frame without waiting for the sprite, while DrawAsync shows it only once the sprite is
 * set. ShowFrame ends both paths and starts the shine where it applies.
 */
using Quillfen.Game.Battle;

namespace Quillfen.Game.Character;

/// <summary>The badge of a card's element; limit-broken cards get a different frame.</summary>
public sealed class ElementIconView : Component
{
    private readonly LatestLoad _latest = new();

    [Fill] public SceneObject NormalElementFrame { get; set; } = null!;
    [Fill] public SceneObject LimitBreakElementFrame { get; set; } = null!;
    [Fill] public Image NormalElementIcon { get; set; } = null!;
    [Fill] public Image LimitBreakElementIcon { get; set; } = null!;
    [Fill(Optional = true)] public ClipPlayer? LimitBreakAnimation { get; set; }

    public string AnimationStateName { get; set; } = "shine";

    /// <summary>Hides the badge until the next draw and discards a pending one.</summary>
    public void Hide()
    {
        _latest.Cancel();
        LimitBreakAnimation?.Stop();
        NormalElementFrame.ActiveSelf = false;
        LimitBreakElementFrame.ActiveSelf = false;
    }

    public void Draw(ICard card)
    {
        Hide();
        var isBroken = card.LimitBreakCount >= 1;
        ResourceLoader.AsyncSpriteLoad(IconOf(isBroken), AddressOf(card.Element, isBroken), this);
        ShowFrame(isBroken);
    }

    public Task DrawAsync(ICard card) => DrawAsync(card.LimitBreakCount, card.Element);

    public Task DrawAsync(BattleCharacter character) =>
        DrawAsync(character.BattleHero.LimitBreakCount, character.GetElement());

    /// <summary>The animation is synchronized across all badges on the screen, whenever they were drawn.</summary>
    public void PlayLimitBreakAnimation(bool isLimitBreaked)
    {
        if (isLimitBreaked && LimitBreakAnimation != null)
        {
            PlayInStep(LimitBreakAnimation).Forget();
        }
    }

    private async Task DrawAsync(int limitBreakCount, Element element)
    {
        Hide();
        // Must be taken after Hide, whose Cancel would otherwise make this draw outdated at once.
        var draw = _latest.Current;
        var isBroken = limitBreakCount >= 1;
        await UniUtility.SetFigure(IconOf(isBroken), AddressOf(element, isBroken), this);
        // An overtaken draw can simply stop here, as Hide has already put both frames out of
        // sight.
        if (draw.IsLatest)
        {
            ShowFrame(isBroken);
        }
    }

    private async Task PlayInStep(ClipPlayer animation)
    {
        var draw = _latest.Current;
        await animation.Ready;
        var length = animation.LengthOf(AnimationStateName);
        // The badge may have been hidden or redrawn while the clip got ready. The length check
        // also keeps the remainder below from dividing by zero.
        if (draw.IsLatest && length > 0)
        {
            animation.Play(AnimationStateName);
            // The position comes from the shared clock, not from the moment of drawing: at time
            // 12.5 a clip of length 2 starts at 0.5, on each badge alike.
            animation.Time = (float)(GameHost.Current.Time.Now % length);
        }
    }

    private void ShowFrame(bool isBroken)
    {
        NormalElementFrame.ActiveSelf = !isBroken;
        LimitBreakElementFrame.ActiveSelf = isBroken;
        PlayLimitBreakAnimation(isBroken);
    }

    private static string AddressOf(Element element, bool isBroken) => element.GetIconAddress() + (isBroken ? "_broken" : "");

    private Image IconOf(bool isBroken) => isBroken ? LimitBreakElementIcon : NormalElementIcon;
}
