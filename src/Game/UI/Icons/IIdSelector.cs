using System.Collections.ObjectModel;

namespace Quillfen.Game.UI;

/// <summary>A multi-selection of ids that icons subscribe to.</summary>
public interface IIdSelector
{
    List<int> GetSelectIds();

    /// <summary>The live collection of selected ids; it raises change events.</summary>
    ObservableCollection<int> GetSelectIdReactive();
}
