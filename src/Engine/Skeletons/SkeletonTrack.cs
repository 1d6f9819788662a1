/*
 * Advances one skeleton's animation clock and gives its puppet the moments to pose. Move runs the
 * clock through Advance, which signals the hit and passes to Finish at the end; Finish starts the
 * queued animation, wraps a loop or stops. Begin switches animations and stores where the
 * cross-fade starts. Signal handlers may call back into Play, so the state can change during a
 * step.
 */
namespace Quillfen.Engine.Skeletons;

/// <summary>A model's current animation, its queue, and the cross-fade from the previous one.</summary>
internal sealed class SkeletonTrack(Skeleton skeleton) : IMotion
{
    /// <summary>Cross-fade duration in seconds.</summary>
    private const float Passage = 0.12f;

    private readonly Queue<(string Name, bool Loop)> _next = new();
    private PuppetMotion? _motion;
    private bool _isLoop;
    private bool _isOver = true;
    private string? _before;
    private float _beforeMoment;
    private float _passed;
    private float _paceToHit = 1;

    public MotionKind Kind => MotionKind.Skeleton;

    public string Name { get; private set; } = "";

    public float Time { get; set; }

    private float HitTime => _motion!.Hit * _motion.Seconds;

    private float Moment => _motion is null || _motion.Seconds <= 0 ? 0
        : _isLoop ? Time / _motion.Seconds % 1
        : Math.Min(1, Time / _motion.Seconds);

    public void Clear()
    {
        _next.Clear();
        (Name, _motion, _before, _isOver, Time) = ("", null, null, true, 0);
    }

    public void Play(string name, bool loop)
    {
        _next.Clear();
        Begin(name, loop, 0);
        skeleton.Moved();
    }

    /// <summary>
    /// Must follow Play, since Begin resets the pace to 1. A hit at 0.4 seconds that is wanted
    /// after 0.2 gives pace 2.
    /// </summary>
    public void HitAfter(float seconds) => _paceToHit = HitTime / Math.Max(seconds, Passage);

    public void Queue(string name, bool loop)
    {
        if (_isOver)
        {
            Play(name, loop);
        }
        else
        {
            _next.Enqueue((name, loop));
        }
    }

    public void Pose(Puppet puppet) =>
        puppet.Pose(Name, Moment, _before, _beforeMoment, Math.Min(1, _passed / Passage));

    public bool Move(FrameTime time)
    {
        if (!skeleton.IsAlive)
        {
            return false;
        }

        var seconds = time.ScaledDelta * skeleton.Speed;
        // A finished animation still moves until its cross-fade is complete.
        if (seconds > 0 && (!_isOver || _passed < Passage))
        {
            _passed += seconds;
            Advance(seconds);
            skeleton.Moved();
        }

        return true;
    }

    /// <summary>
    /// Moment must still read the outgoing motion, loop flag and time when the fade's start is
    /// stored, so they are replaced afterwards.
    /// </summary>
    private void Begin(string name, bool loop, float time)
    {
        (_before, _beforeMoment, _passed) = (Name.Length > 0 ? Name : null, Moment, 0);
        (Name, _isLoop, Time, _isOver, _paceToHit) = (name, loop, time, false, 1);
        _motion = skeleton.Model!.Sheet.Motions[name];
    }

    private void Advance(float seconds)
    {
        if (_isOver)
        {
            return;
        }

        // Copied first, because a hit handler may start another animation, which the reference
        // check below then keeps from being finished.
        var (name, motion, from, hit) = (Name, _motion!, Time, HitTime);
        Time += from < hit ? seconds * _paceToHit : seconds;
        if (hit > 0 && from < hit && Time >= hit)
        {
            skeleton.SignalHit(name);
        }

        if (Time >= motion.Seconds && ReferenceEquals(motion, _motion))
        {
            Finish(name, Time - motion.Seconds);
        }
    }

    /// <summary>
    /// The queued animation starts with the leftover time; an end handler may play another one instead.
    /// </summary>
    private void Finish(string name, float left)
    {
        // Runs before the end signal, so that a handler's Play replaces the queued animation
        // instead of being overwritten by it.
        if (_next.TryDequeue(out var next))
        {
            Begin(next.Name, next.Loop, left);
        }
        else if (_isLoop)
        {
            Time = _motion!.Seconds > 0 ? left % _motion.Seconds : 0;
        }
        else
        {
            Time = _motion!.Seconds;
            _isOver = true;
        }

        skeleton.SignalEnd(name);
    }
}
