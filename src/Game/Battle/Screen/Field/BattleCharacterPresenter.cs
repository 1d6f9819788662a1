namespace Quillfen.Game.Battle;

/// <summary>
/// What the interface shows of one combatant: health, statuses and the button for its details. It looks at the combatant
/// once a frame, so that values that the rules pass through within a frame are never seen.
/// </summary>
public sealed class BattleCharacterPresenter : Component
{
    public const string StatusAddress = "CharacterStatus";

    /// <summary>Seconds between the last hit and the announcement of the death. The figure falls meanwhile.</summary>
    public const float DeathTime = 1;

    private Canvas _canvas = null!;
    private BattleCharacter? _character;
    private Tween? _dying;
    private bool _isFallen;

    /// <summary>Everything that is hidden with a fall; the presenter itself keeps watching for a revival.</summary>
    [Fill] public SceneObject Body { get; set; } = null!;
    [Fill(Optional = true)] public HPBar? HPBar { get; set; }
    [Fill(Optional = true)] public StatusIconArea? StatusArea { get; set; }
    [Fill(Optional = true)] public Button? DetailButton { get; set; }
    [Fill(Optional = true)] public Text? CharacterName { get; set; }

    public BattleCharacter Character => _character!;

    public bool IsDeath => _isFallen || _dying != null;

    /// <summary>A boss's mark is its second presenter, and leaves announcing the fall to the first.</summary>
    public bool IsMark { get; set; }

    public async Task Initialization(BattleCharacter character)
    {
        var icon = await ResourceLoader.Load<Template>(StatusAddress, this);
        StatusArea?.IconTemplate = icon;
        CharacterName?.Value = character.Data.Name;
        _character = character;
        _isFallen = !character.IsAlive;
        Draw();
    }

    public void SetBossButton(Vector2 position, Vector2 size)
    {
        if (DetailButton?.Place is { } place)
        {
            place.AnchorMin = place.AnchorMax = place.Pivot = new Vector2(0.5f);
            (place.Position, place.Size) = (position, size);
        }
    }

    /// <summary>Lifts the presenter above a skill's dark fade, or puts it back.</summary>
    public void SetHitFocus(bool isSkillCharacter) => _canvas.Layer = isSkillCharacter ? DrawLayers.SkillCharacter : DrawLayers.Default;

    protected override void OnCreated()
    {
        _canvas = Object.GetOrAdd<Canvas>();
        DetailButton?.OnTap(this, OpenDetail);
    }

    protected override void OnFrame()
    {
        if (_character is null)
        {
            return;
        }

        if (Character.ShownHp > 0 && IsDeath)
        {
            Resurrection();
        }
        else if (!Character.IsAlive && !Character.IsFallSeen && _dying is null)
        {
            // Also after a revival and another fall within one frame, for which the rules wait too.
            Death();
        }

        Draw();
    }

    private void Draw()
    {
        Body.ActiveSelf = !_isFallen && !Character.IsSub;
        HPBar?.Show(Character.ShownHp, Character.Data.MaxHp);
        StatusArea?.Show(Character.Data.NowOwnEffectReact);
    }

    private void Death()
    {
        _dying = Tween.Value(this, 0f, 1f, DeathTime, _ => { }).Then(Fall);
        if (!IsMark)
        {
            Character.GetSkeletonAnimationWrapper()?.Fall();
        }
    }

    private void Fall()
    {
        _dying = null;
        _isFallen = !Character.IsAlive;
        if (_isFallen && !IsMark)
        {
            Character.Death().Forget();
        }
    }

    private void Resurrection()
    {
        _dying?.Cancel();
        _dying = null;
        _isFallen = false;
    }

    private void OpenDetail()
    {
        if (BattleDataHolder.Instance is { BattleQuestEvent.CanNotDetail: false, StateManager.NowState: SkillInputState })
        {
            WindowMessage.CreateHeroBattleDetailWindow(SceneName, Character).PublishWithOverlay();
        }
    }
}
