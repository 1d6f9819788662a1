using System.Collections.ObjectModel;

namespace Quillfen.Game.UI;

/// <summary>A choice of several ids that icons watch.</summary>
public interface IIdSelector
{
    List<int> GetSelectIds();

    /// <summary>The chosen ids themselves, which tell of their changes.</summary>
    ObservableCollection<int> GetSelectIdReactive();
}

/// <summary>Shows on an icon whether its id is chosen. The first selector that it is given stays.</summary>
sealed class SelectMark(Component icon, Func<SceneObject> mark, Func<int> id, Action selectAction)
{
    IIdSelector? selector;

    public void SetSelector(IIdSelector idSelector)
    {
        if (selector != null) return;
        selector = idSelector;
        var ids = idSelector.GetSelectIdReactive();
        ids.CollectionChanged += React;
        Disposable.Create(() => ids.CollectionChanged -= React).AddTo(icon);
        Refresh();

        void React(object? sender, EventArgs change) => selectAction();
    }

    public void Refresh() => mark().ActiveSelf = selector?.GetSelectIds().Contains(id()) == true;
}
