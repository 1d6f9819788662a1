namespace Quillfen.Game.Battle.SkillEffect;

// Conditions on how many statuses a combatant carries. "Enemy" stands for the receiver, whatever its side.

public sealed class OwnBuffNumberExecTrigger : StatusNumberTrigger
{
    protected override StatusType Type => StatusType.Buff;

    protected override bool WantsMore => true;
}

public sealed class OwnBuffNumberDontExecTrigger : StatusNumberTrigger
{
    protected override StatusType Type => StatusType.Buff;

    protected override bool WantsMore => false;
}

public sealed class OwnDeBuffNumberExecTrigger : StatusNumberTrigger
{
    protected override StatusType Type => StatusType.DeBuff;

    protected override bool WantsMore => true;
}

public sealed class OwnDeBuffNumberDontExecTrigger : StatusNumberTrigger
{
    protected override StatusType Type => StatusType.DeBuff;

    protected override bool WantsMore => false;
}

public sealed class OwnSystemStatusNumberExecTrigger : StatusNumberTrigger
{
    protected override StatusType Type => StatusType.SystemEffect;

    protected override bool WantsMore => true;
}

public sealed class OwnSystemStatusNumberDontExecTrigger : StatusNumberTrigger
{
    protected override StatusType Type => StatusType.SystemEffect;

    protected override bool WantsMore => false;
}

public sealed class EnemyBuffNumberExecTrigger : StatusNumberTrigger
{
    protected override bool IsReceiver => true;

    protected override StatusType Type => StatusType.Buff;

    protected override bool WantsMore => true;
}

public sealed class EnemyBuffNumberDontExecTrigger : StatusNumberTrigger
{
    protected override bool IsReceiver => true;

    protected override StatusType Type => StatusType.Buff;

    protected override bool WantsMore => false;
}

public sealed class EnemyDeBuffNumberExecTrigger : StatusNumberTrigger
{
    protected override bool IsReceiver => true;

    protected override StatusType Type => StatusType.DeBuff;

    protected override bool WantsMore => true;
}

public sealed class EnemyDeBuffNumberDontExecTrigger : StatusNumberTrigger
{
    protected override bool IsReceiver => true;

    protected override StatusType Type => StatusType.DeBuff;

    protected override bool WantsMore => false;
}

public sealed class EnemySystemStatusNumberExecTrigger : StatusNumberTrigger
{
    protected override bool IsReceiver => true;

    protected override StatusType Type => StatusType.SystemEffect;

    protected override bool WantsMore => true;
}

public sealed class EnemySystemStatusNumberDontExecTrigger : StatusNumberTrigger
{
    protected override bool IsReceiver => true;

    protected override StatusType Type => StatusType.SystemEffect;

    protected override bool WantsMore => false;
}
