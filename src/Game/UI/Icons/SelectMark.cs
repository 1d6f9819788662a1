namespace Quillfen.Game.UI;

/// <summary>Shows on an icon whether its id is selected. It stays bound to the first selector that it is given.</summary>
internal sealed class SelectMark(Component icon, Func<SceneObject> mark, Func<int> id, Action selectAction)
{
    private IIdSelector? _selector;

    public void SetSelector(IIdSelector idSelector)
    {
        if (_selector != null)
        {
            return;
        }

        _selector = idSelector;
        var ids = idSelector.GetSelectIdReactive();
        ids.CollectionChanged += React;
        Disposable.Create(() => ids.CollectionChanged -= React).AddTo(icon);
        Refresh();

        void React(object? sender, EventArgs change) => selectAction();
    }

    public void Refresh() => mark().ActiveSelf = _selector?.GetSelectIds().Contains(id()) == true;
}
