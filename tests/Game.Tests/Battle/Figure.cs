/*
 * Lets battle code run without graphics: a change of skin or outline leaves a trace for tests to
 * read, and the other calls return at once with an empty result.
 */
using Quillfen.Game.Battle;

namespace Quillfen.Tests.Battle;

/// <summary>A combatant's figure that only remembers what became of it.</summary>
internal sealed class Figure : IBattleModel
{
    public bool IsDamaged { get; private set; }

    /// <summary>How often the outline has been coloured.</summary>
    public int Outlines { get; private set; }

    public void SkinChange(bool damaged) => IsDamaged = damaged;

    /// <summary>
    /// Counts calls whatever the colour, so setting the same colour twice counts as two.
    /// </summary>
    public void SetMaterialOutlineColor(OutlineColor color) => Outlines++;

    public void SetAnimation(AnimationPattern pattern, bool loop)
    {
    }

    public void AddAnimation(AnimationPattern pattern, bool loop)
    {
    }

    public bool HasAnimation(AnimationPattern pattern) => false;

    public void SetActive(bool isActive)
    {
    }

    public IDisposable ShowParticles(string address) => Disposable.Empty;

    /// <summary>
    /// Already completed, so code that awaits the dissolving goes on without delay.
    /// </summary>
    public Task Dissolve() => Task.CompletedTask;

    public void ReverseDissolve()
    {
    }
}
