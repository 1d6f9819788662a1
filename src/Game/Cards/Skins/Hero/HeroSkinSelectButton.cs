namespace Quillfen.Game.Character.Detail.HeroSkin;

/// <summary>A group of a hero's skins. Taps go round the group, and a dot for each skin tells which one is shown.</summary>
public sealed class HeroSkinSelectButton : SkinButton
{
    private readonly List<Panel> _dots = [];
    private List<int> _skinIds = [];

    [Fill] public SceneObject DotArea { get; set; } = null!;
    [Fill] public Template Dot { get; set; } = null!;

    public void InitButton(IEnumerable<int> skinIds, HeroSkinSelectModel selectModel, int groupId, SkinTouchedCharacterChecker checker)
    {
        _skinIds = [.. skinIds];
        _dots.AddRange(_skinIds.Select(_ => Dot.Create<Panel>(DotArea)));
        DotArea.ActiveSelf = _skinIds.Count > 1;
        DrawNumber(groupId + 1);
        DrawNotice(checker, groupId);
        selectModel.Choice.Subscribe(choice => Draw(_skinIds.IndexOf(choice.SkinId))).AddTo(this);
        Button.OnTap(this, () =>
        {
            selectModel.SetNowSelectSkinId(SkinAfter(selectModel.NowSelectSkinId));
            MarkSeen(checker, groupId);
        });
    }

    /// <summary>After the last skin, and after one of another group, comes the first.</summary>
    private int SkinAfter(int skinId) => _skinIds[(_skinIds.IndexOf(skinId) + 1) % _skinIds.Count];

    /// <param name="shown">The index of the skin that is shown, -1 when it is in another group.</param>
    private void Draw(int shown)
    {
        DrawChosen(shown >= 0);
        foreach (var (index, dot) in _dots.Index())
        {
            dot.Look = index == shown ? "pill" : "dot";
        }
    }
}
