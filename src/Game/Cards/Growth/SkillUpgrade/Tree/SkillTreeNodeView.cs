using Quillfen.Game.UI;
using SkiaSharp;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>A node on the screen. An entry is a bulb that answers a tap; a base node tells of its skill while it is pressed.</summary>
public sealed class SkillTreeNodeView : Component, IDownHandler, IUpHandler
{
    private float _dragStartY;

    /// <summary>Marks an entry that can be learned next.</summary>
    [Fill(Optional = true)] public SceneObject? OutFrame { get; set; }

    /// <summary>An entry's bulb, or a skill's second picture.</summary>
    [Fill] public Image Frame { get; set; } = null!;
    [Fill] public Image Icon { get; set; } = null!;
    [Fill(Optional = true)] public Text? SkillName { get; set; }

    /// <summary>The dots where the lines arrive and leave.</summary>
    [Fill(Optional = true)] public Graphic? StartCircle { get; set; }
    [Fill] public Graphic EndCircle { get; set; } = null!;

    /// <summary>Plays when the entry has just been learned.</summary>
    [Fill(Optional = true)] public ParticleEmitter? Particle { get; set; }

    /// <summary>Enabled, it lifts the entry above the dark layer.</summary>
    [Fill(Optional = true)] public Canvas? Spotlight { get; set; }

    /// <summary>The address of an entry's bulb for each status.</summary>
    public string Achieved { get; set; } = "";
    public string CanAchieve { get; set; } = "";
    public string CanNotAchieved { get; set; } = "";

    public SKColor StartArrivalColor { get; set; }
    public SKColor EndArrivalColor { get; set; }
    public SKColor NotArrivalColor { get; set; }

    /// <summary>Pixels of vertical travel from which a touch is a drag of the tree.</summary>
    public float Sensitivity { get; set; } = Touches.DragThreshold;

    public ITreeNode Node { get; private set; } = null!;

    public bool IsTreeNode => Node is SkillTreeNode;

    /// <summary>False while a board is open.</summary>
    public bool CanOpen { get; private set; } = true;

    public Task DrawNode(ITreeNode node, UserHeroCard card)
    {
        Node = node;
        ReDraw(card);
        return node is SkillTreeNode entry
            ? UniUtility.SetFigure(Icon, entry.GetIconAddress(), this)
            : DrawSkill(((BaseSkillNode)node).SkillMaster);
    }

    public void ReDraw(UserHeroCard card)
    {
        var status = (Node as SkillTreeNode)?.GetStatus(card) ?? NodeStatus.Achieved;
        DrawCircle(status);
        if (IsTreeNode)
        {
            DrawBulb(status);
        }
    }

    /// <summary>Shows the entry as if it were out of reach, until <see cref="Light"/>.</summary>
    public void Darken() => DrawBulb(NodeStatus.CanNotAchieved);

    public void Light(UserHeroCard card)
    {
        ReDraw(card);
        Particle?.Play();
    }

    public void OnPointerDown(TouchEvent e) => _dragStartY = HeightOf(e);

    public void OnPointerUp(TouchEvent e)
    {
        if (IsTreeNode && CanOpen && !e.IsClickUsed && Math.Abs(HeightOf(e) - _dragStartY) < Sensitivity)
        {
            Node.OnClickNode();
            Audio.PlaySE(SEAddressConstant.SystemSEType.Click);
        }
    }

    protected override void OnCreated()
    {
        SetOpenBoard(null);
        this.ShowWhilePressed(this, ShowHint, HideHint);
        Messenger.Receive<NodeClickMessage>().Subscribe(message => SetOpenBoard(message.NodeId)).AddTo(this);
        Messenger.Receive<PowerUpCloseMessage>().Subscribe(message =>
        {
            SetOpenBoard(null);
            if (message.PowerUpNodeId == Node.GetNodeId())
            {
                Particle?.Play();
            }
        }).AddTo(this);
    }

    private void ShowHint()
    {
        if (CanOpen && !IsTreeNode)
        {
            Node.OnClickNode();
        }
    }

    private void HideHint()
    {
        if (!IsTreeNode)
        {
            Messenger.Publish(HintMessage.CreateHintOffMessage());
        }
    }

    private void SetOpenBoard(int? nodeId)
    {
        CanOpen = nodeId is null;
        Spotlight?.Enabled = !CanOpen && nodeId == Node.GetNodeId();
    }

    private Task DrawSkill(SkillMaster skill)
    {
        SkillName?.Value = skill.Name;
        Frame.Object.ActiveSelf = skill.SubResourceName.Length > 0;
        return Task.WhenAll(
            UniUtility.SetFigure(Icon, skill.GetIconFilename(), this),
            Frame.Object.ActiveSelf ? UniUtility.SetFigure(Frame, skill.SubResourceName, this) : Task.CompletedTask);
    }

    private void DrawBulb(NodeStatus status)
    {
        var (bulb, ink) = status switch
        {
            NodeStatus.Achieved => (Achieved, "tree.learned"),
            NodeStatus.CanAchieve => (CanAchieve, "tree.next"),
            _ => (CanNotAchieved, "tree.later"),
        };
        Frame.Picture = bulb;
        Icon.Color = Theme.Current.Color(ink);
        OutFrame?.ActiveSelf = status == NodeStatus.CanAchieve;
    }

    private void DrawCircle(NodeStatus status)
    {
        StartCircle?.Tint = status == NodeStatus.CanNotAchieved ? NotArrivalColor : EndArrivalColor;
        EndCircle.Object.ActiveSelf = Node.NextNodeIds().Count > 0;
        EndCircle.Tint = status == NodeStatus.Achieved ? StartArrivalColor : NotArrivalColor;
    }

    private static float HeightOf(TouchEvent e) => e.Position.Y * ModifyDisplayAspect.GetModifyScreenScale();
}
