namespace Quillfen.Game.Battle;

/// <summary>What a combatant's figure does. Without a figure nothing happens.</summary>
public sealed class BattleCharacterAnimation
{
    /// <summary>None until the screen has loaded it.</summary>
    public IBattleModel? Model { get; set; }

    public void SetBattleIn()
    {
        Model?.SetAnimation(AnimationPattern.BattleIn, loop: false);
        Model?.AddAnimation(AnimationPattern.Idle, loop: true);
    }

    public void SetActionStartMotion()
    {
        if (Model is null)
        {
            return;
        }

        Model.SetAnimation(
            Model.HasAnimation(AnimationPattern.ActionStart) ? AnimationPattern.ActionStart : AnimationPattern.BattleIn,
            loop: false);
        Model.AddAnimation(AnimationPattern.Idle, loop: true);
    }

    /// <param name="isAlive">Whoever falls stays as the hit has left it.</param>
    public void SetDamaged(bool isAlive)
    {
        Model?.SetAnimation(AnimationPattern.Damage, loop: false);
        if (isAlive)
        {
            Model?.AddAnimation(AnimationPattern.Idle, loop: true);
        }
    }

    public void Revive()
    {
        if (Model is null)
        {
            return;
        }

        Model.ReverseDissolve();
        Model.SetActive(true);
        SetBattleIn();
    }
}
