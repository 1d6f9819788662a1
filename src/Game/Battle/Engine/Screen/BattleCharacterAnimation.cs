namespace Quillfen.Game.Battle;

/// <summary>Animates a combatant's figure; does nothing without one.</summary>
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

    /// <param name="isAlive">False keeps the damage pose instead of returning to idle.</param>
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
