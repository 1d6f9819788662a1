using SkiaSharp;

namespace Quillfen.Game.Battle;

/// <summary>One command of the acting hero, to be picked up and dragged. The wait command has only frame and icon.</summary>
public sealed class BattleCommandButton : Component, IDownHandler, IUpHandler, IDragHandler
{
    private const float FlashAlpha = 0.7f;
    private const float FlashScale = 1.5f;
    private const float FlashSeconds = 0.2f;

    private static readonly SKColorF Grey = new(0.5f, 0.5f, 0.5f);

    private string _restingLook = "";
    private Tween? _flash;

    public event Action<TouchEvent>? Pressed;

    public event Action<TouchEvent>? Dragged;

    public event Action<TouchEvent>? Released;

    [Fill] public Panel IconFrame { get; set; } = null!;
    [Fill(Optional = true)] public Image? Icon { get; set; }
    [Fill(Optional = true)] public Image? SubIcon { get; set; }

    /// <summary>The flash of a press.</summary>
    [Fill(Optional = true)] public Panel? IconEffect { get; set; }

    /// <summary>The mark of a sealed skill.</summary>
    [Fill(Optional = true)] public SceneObject? SilenceImage { get; set; }

    /// <summary>Covers a command that cannot be used now, with the gauge over the cost.</summary>
    [Fill(Optional = true)] public SceneObject? GrayOut { get; set; }
    [Fill(Optional = true)] public Text? NowView { get; set; }
    [Fill(Optional = true)] public Text? NeedViewText { get; set; }

    /// <summary>The cost of a usable skill.</summary>
    [Fill(Optional = true)] public Text? PlayableNeedViewText { get; set; }

    /// <summary>Null for an empty slot and for the wait command.</summary>
    public BattleSkill? NowDrawSkill { get; private set; }

    bool IDragHandler.DragsAtOnce => true;

    public void Initialization(BattleSkill skill, BattleCharacter invoker)
    {
        NowDrawSkill = skill;
        SetRestingLook(skill.IsActive ? "skillReady" : "skillPassive");

        var cost = skill.GetModifiedNeedView(invoker);
        var isUsable = skill.IsUsable(invoker);
        var isSealed = cost > 0 && invoker.Data.GetDontUseSkill(skill.SkillIndex);
        ShowPicture(Icon, skill.FileName);
        ShowPicture(SubIcon, skill.SubIconName);
        Icon?.Tint = isUsable ? SKColors.White : Grey;
        ShowMarks(isSealed, lacksView: !isUsable && !isSealed, showsCost: cost > 0 && (isUsable || isSealed));
        PlayableNeedViewText?.SetNumber(cost, "D");
        NowView?.SetNumber(BattleDataHolder.Instance.GetNowView(), "D");
        NeedViewText?.Value = GameText.Get("UI_BATTLE_NEED_VIEW", cost);
    }

    public void DrawEmptyCommand()
    {
        NowDrawSkill = null;
        SetRestingLook("skillEmpty");
        ShowPicture(Icon, "");
        ShowPicture(SubIcon, "");
        ShowMarks(isSealed: false, lacksView: false, showsCost: false);
    }

    /// <param name="isWaiting">A hero can wait only once in a turn.</param>
    public void DrawWait(bool isWaiting)
    {
        SetRestingLook("skillWait");
        GrayOut?.ActiveSelf = isWaiting;
    }

    /// <summary>Flashes, and then shows the frame of a held command until <see cref="EndPress"/>.</summary>
    public void PlayPressEffect()
    {
        if (IconEffect is not { } flash)
        {
            ShowHeld();
            return;
        }

        flash.Object.ActiveSelf = true;
        flash.Alpha = FlashAlpha;
        flash.Place.Scale = new Vector2(FlashScale);
        _flash = flash.Place.ScaleTo(1, FlashSeconds).Then(ShowHeld);
    }

    public void EndPress()
    {
        _flash?.Cancel();
        IconEffect?.Object.ActiveSelf = false;
        IconFrame.Look = _restingLook;
    }

    void IDownHandler.OnPointerDown(TouchEvent e) => Pressed?.Invoke(e);

    void IDragHandler.OnDragBegin(TouchEvent e) { }

    void IDragHandler.OnDrag(TouchEvent e) => Dragged?.Invoke(e);

    void IDragHandler.OnDragEnd(TouchEvent e) { }

    void IUpHandler.OnPointerUp(TouchEvent e) => Released?.Invoke(e);

    private void SetRestingLook(string look)
    {
        _restingLook = look;
        EndPress();
    }

    private static void ShowPicture(Image? image, string address)
    {
        image?.Object.ActiveSelf = address.Length > 0;
        image?.Picture = address;
    }

    private void ShowMarks(bool isSealed, bool lacksView, bool showsCost)
    {
        SilenceImage?.ActiveSelf = isSealed;
        GrayOut?.ActiveSelf = lacksView;
        PlayableNeedViewText?.Object.ActiveSelf = showsCost;
    }

    private void ShowHeld()
    {
        IconEffect?.Object.ActiveSelf = false;
        IconFrame.Look = "skillHeld";
    }
}
