using Quillfen.Game.UI;

namespace Quillfen.Game.Character.Detail;

/// <summary>Tabs and their pages. The first page holds the parameters.</summary>
public class DetailAreaPresenter : Component
{
    /// <summary>Each has a <see cref="ToggleValue"/> with the number of its page, counted from 1.</summary>
    [Fill] public List<Toggle> Tabs { get; set; } = [];
    [Fill] public List<SceneObject> Windows { get; set; } = [];

    /// <summary>An index without a page hides them all.</summary>
    public void ChangeView(int index)
    {
        for (var i = 0; i < Windows.Count; i++)
        {
            Windows[i].ActiveSelf = i == index;
        }
    }

    /// <summary>Opens the first page or, when the parameters are secret, takes their tab away and opens the second.</summary>
    public void SetForceHide(bool forceHideParameter)
    {
        var first = forceHideParameter ? 1 : 0;
        Tabs[first].IsOn = true;
        Tabs[0].Object.ActiveSelf = !forceHideParameter;
        ChangeView(first);
    }

    protected override void OnStarted()
    {
        foreach (var tab in Tabs)
        {
            var index = tab.Object.Get<ToggleValue>()!.Value - 1;
            tab.OnValueChangedAsObservable().Where(isOn => isOn).Subscribe(_ => ChangeView(index)).AddTo(this);
        }
    }
}
