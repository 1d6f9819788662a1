using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

// Reactions to HP changes: appearance, voices, death and revival.
public sealed partial class BattleCharacter
{
    private IDisposable? _aiming;
    private bool _isDamagedSkin;
    private int _beforeHp;

    /// <summary>A revival, or healing by one, that is yet to be shown.</summary>
    private (int HpBefore, bool Rises)? _revival;

    /// <summary>What the screen shows. A revival counts from its arrival, but is seen when its hit lands.</summary>
    public int ShownHp => _revival?.HpBefore ?? Data.NowHp;

    /// <summary>Whether the current death has been counted in the statistics.</summary>
    public bool IsFallCounted { get; set; }

    /// <summary>Whether the current death has been announced since the battle began or was resumed.</summary>
    public bool IsFallSeen { get; private set; }

    /// <summary>Subscribes to the battle and shows the current HP. A reserve has nothing to show yet.</summary>
    public void Subscribe()
    {
        _aiming?.Dispose();
        _aiming = Messenger.Subscribe<TargetMessage>(ShowOutline);
        if (!IsSub)
        {
            ShowHp(Data.NowHp);
        }
    }

    public void Dispose()
    {
        _aiming?.Dispose();
        _aiming = null;
    }

    /// <summary>Called for every change of the HP that is shown.</summary>
    public void OnHpChanged(int hp)
    {
        if (hp > 0)
        {
            IsFallCounted = IsFallSeen = false;
        }

        if (IsSub)
        {
            return;
        }

        if (hp == ShownHp)
        {
            ShowHp(hp);
        }

        if (hp > 0)
        {
            return;
        }

        PassiveSkillAction(SkillTiming.Death);
        if (Data.FinishBlower is { } finisher)
        {
            PassiveSkillAction(finisher, SkillTiming.DeathCounter);
            finisher.PassiveSkillAction(SkillTiming.Kill);
        }

        if (!IsEnemy && HasVoice)
        {
            BattleDataHolder.Instance.Sounds?.PlayVoice(this, VoiceKind.lose);
        }
    }

    /// <summary>Called when the maximum HP has changed: the same HP may be a pinch now, or none any longer.</summary>
    public void OnMaxHpChanged()
    {
        if (!IsSub && IsAlive)
        {
            ShowHp(Data.NowHp);
        }
    }

    /// <summary>
    /// Announces the death and fades the figure out. The screen calls it after showing the last hit.
    /// </summary>
    public async Task Death()
    {
        IsFallSeen = true;
        BattleDataHolder.Instance.AnnounceDeath(this);
        if (Animation.Model is not { } model)
        {
            return;
        }

        await model.Dissolve();
        if (ShownHp > 0)
        {
            model.ReverseDissolve();
        }
        else
        {
            model.SetActive(false);
        }
    }

    /// <summary>Revives with a percentage of the HP.</summary>
    public void Resurrection(float mult)
    {
        _revival = (ShownHp, Rises: true);
        Data.Resurrection(mult);
    }

    public void ForceResurrectHeal(float mult)
    {
        _revival ??= (Data.NowHp, Rises: false);
        Data.ForceHeal(mult);
    }

    /// <summary>Shows a revival, or what it has healed, once its hit has landed.</summary>
    public void ShowRevival()
    {
        if (_revival is not { } revival)
        {
            return;
        }

        _revival = null;
        ShowHp(Data.NowHp);
        if (revival.Rises && IsAlive)
        {
            Animation.Revive();
        }

        BattleDataHolder.Instance.Effects?.PlayEffect(EffectType.Heal, Data);
    }

    private void ShowHp(int hp)
    {
        var before = _beforeHp;
        _beforeHp = hp;
        var isPinch = PinchChecker.IsPinch(Data.MaxHp, hp);
        if (isPinch ? !_isDamagedSkin : _isDamagedSkin && hp >= before)
        {
            _isDamagedSkin = isPinch;
            Animation.Model?.SkinChange(isPinch);
        }

        if (hp < before || hp <= 0)
        {
            Animation.SetDamaged(isAlive: hp > 0);
        }
    }

    private void ShowOutline(TargetMessage message)
    {
        if (!IsSub && Animation.Model is { } model)
        {
            model.SetMaterialOutlineColor(GetOutlineColor(message));
        }
    }

    private OutlineColor GetOutlineColor(TargetMessage message)
    {
        if (!message.GetTargetList().Contains(this))
        {
            return OutlineColor.None;
        }

        if (message.IsHealSkill())
        {
            return OutlineColor.Heal;
        }

        return message.IsDamageSkill() && message.Invoker is { } invoker
            && ElementExtension.IsStrong(invoker.GetElement(), GetElement())
                ? OutlineColor.Strong
                : OutlineColor.Target;
    }
}
