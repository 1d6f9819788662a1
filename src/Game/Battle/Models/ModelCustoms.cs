using Quillfen.Engine.Skeletons;

namespace Quillfen.Game.Spine;

/// <summary>
/// The customisations of one model. The master's objects are shared by all models, so the effect objects made from them
/// are kept here.
/// </summary>
internal sealed class ModelCustoms(Skeleton skeleton)
{
    private readonly Dictionary<SpineCustomBase, ModelEffect> _effects = [];
    private readonly List<ModelEffect> _external = [];
    private List<SpineCustomBase> _selected = [];

    /// <summary>Replaces the selection; completes when its lasting effects are attached.</summary>
    public Task Select(IEnumerable<SpineCustomBase> selected, IEnumerable<SpineCustomBase> all)
    {
        foreach (var effect in _effects.Values)
        {
            effect.Dispose();
        }

        _effects.Clear();
        _selected = [.. selected.Distinct()];
        SetParts(all.Except(_selected));
        foreach (var custom in _selected.OfType<CustomSpineEffect>())
        {
            _effects[custom] = new ModelEffect(skeleton, custom.EffectAddress);
        }

        return Task.WhenAll(_effects.Values.Select(effect => effect.Ready));
    }

    /// <summary>An effect that no item brings, such as the particles of a status.</summary>
    public IDisposable Attach(string address)
    {
        var effect = new ModelEffect(skeleton, address);
        _external.RemoveAll(earlier => earlier.IsGone);
        _external.Add(effect);
        return effect;
    }

    public string? FindTurnEffectAddress() => _selected.OfType<CustomGetTurnEffect>().LastOrDefault()?.EffectAddress;

    public void PlayTurnEffect()
    {
        foreach (var custom in _selected.OfType<CustomPlayTurnEffect>())
        {
            if (_effects.GetValueOrDefault(custom) is { IsGone: false } effect)
            {
                effect.Play();
            }
            else
            {
                _effects[custom] = new ModelEffect(skeleton, custom.EffectAddress);
            }
        }
    }

    public void SortLikeModel()
    {
        foreach (var effect in _effects.Values.Concat(_external))
        {
            effect.SortLikeModel();
        }
    }

    // The selected ones come last, so that they decide a slot that both kinds name.
    private void SetParts(IEnumerable<SpineCustomBase> unselected)
    {
        skeleton.ResetSlots();
        foreach (var part in unselected.OfType<CustomSpineParts>())
        {
            skeleton.SetSlot(part.SlotName, part.IsRemove ? SlotState.CustomAdd : SlotState.CustomRemove);
        }

        foreach (var part in _selected.OfType<CustomSpineParts>())
        {
            skeleton.SetSlot(part.SlotName, part.IsRemove ? SlotState.CustomRemove : SlotState.CustomAdd);
        }
    }
}
