namespace Quillfen.Game.Battle;

/// <summary>The animations of a battle model.</summary>
public enum AnimationPattern
{
    BattleIn = 0,
    Attack = 1,
    Idle = 2,
    Damage = 3,
    Special = 4,
    Death = 5,
    ActionStart = 6,
}

/// <summary>The figure of one combatant in the battle's world.</summary>
public interface IBattleModel
{
    void SetAnimation(AnimationPattern pattern, bool loop);

    /// <summary>Queues the animation after the current one.</summary>
    void AddAnimation(AnimationPattern pattern, bool loop);

    bool HasAnimation(AnimationPattern pattern);

    void SkinChange(bool damaged);

    void SetMaterialOutlineColor(OutlineColor color);

    void SetActive(bool isActive);

    /// <summary>Attaches the particle effect at the address until the result is disposed.</summary>
    IDisposable ShowParticles(string address);

    /// <summary>Fades the figure out once it has fallen; completes when it is gone.</summary>
    Task Dissolve();

    void ReverseDissolve();
}

/// <summary>The outline colour of a model while a skill is being aimed.</summary>
public enum OutlineColor { None, Heal, Strong, Target }
