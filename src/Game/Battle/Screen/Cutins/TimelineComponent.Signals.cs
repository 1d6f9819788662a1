namespace Quillfen.Game.Battle;

// What the signals of a battle timeline can call. Outside a battle's scene there is no fade or camera, and they do nothing.
public sealed partial class TimelineComponent
{
    private SkillBlackFadeView? _fade;
    private CutinCamera? _camera;

    /// <summary>The camera's resting position, from the place that the scene gives it.</summary>
    public Vector2 CameraPosition { get; set; }

    /// <summary>The camera's resting size.</summary>
    public float FirstSize { get; set; } = CutinCamera.RestingSize;

    /// <summary>The camera's size while it is close to the invoker.</summary>
    public float NextSize { get; set; } = 5;

    /// <summary>The hit: the rules apply the skill's next effects.</summary>
    public void SkillEffect() => Messenger.Publish(new SkillEmitMessage());

    public void Shake() => _camera?.Shake();

    public void StartFade() => _fade?.StartFade();

    public void EndFade() => _fade?.EndFade();

    public void StartChangeSort() => _fade?.ChangeSort();

    public void EndChangeSort() => _fade?.BackSort();

    public void ChangeSortSpecifiedPosition(bool isEnemy, int positionId) => Lift(isEnemy, positionId, true);

    public void BackSortSpecifiedPosition(bool isEnemy, int positionId) => Lift(isEnemy, positionId, false);

    public void GoToInvoker()
    {
        StartFade();
        if (InvokerCameraTransform is { } closeup)
        {
            _camera?.MoveTo(closeup.WorldPosition, CutinCamera.UsualDuration);
        }

        ChangeSize(NextSize, CutinCamera.UsualDuration);
    }

    public void BackToCameraPosition()
    {
        EndFade();
        ResetCamera(CutinCamera.UsualDuration);
    }

    public void ResetCamera(float duration)
    {
        _camera?.ReturnTo(CameraPosition, duration);
        ChangeSize(FirstSize, duration);
    }

    public void MoveCamera(float x, float y, float duration) => _camera?.MoveTo(new Vector2(x, y), duration);

    public void ChangeSize(float size, float duration) => _camera?.ChangeSize(size, duration);

    public void FadeCamera(float size, float duration) => ChangeSize(size, duration);

    public void Zoom(float scale) => _camera?.Zoom(scale);

    public void StartLoad() => LoadingOverlay.RaiseForScene(withTips: false);

    protected override void OnCreated()
    {
        var presenter = Object.FindAbove<BattleCutinPresenter>();
        (_fade, _camera) = (presenter?.Fade, presenter?.Camera);
    }

    private void Lift(bool isEnemy, int positionId, bool isLifted)
    {
        if (BattleDataHolder.Instance.GetCharacterFromPositionId(isEnemy, positionId) is { } character)
        {
            _fade?.Field.SetSkillCharacter(character, isLifted);
        }
    }
}
