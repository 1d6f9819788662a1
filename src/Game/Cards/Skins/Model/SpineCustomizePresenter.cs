/*
 * Joins a hero's item selection to an animated preview, a grid of icons and a description banner.
 * An icon tap arrives as an IconSelectMessage, Toggle changes the model's selection, and the
 * preview is redrawn from it. Until Save, the choice lives only in the model.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Cards;
using Quillfen.Game.Spine;
using Quillfen.Game.UI;

namespace Quillfen.Game.Character.Detail;

/// <summary>Switches the items of a hero's battle model on and off, with a preview. Only the save button sends the choice.</summary>
public sealed class SpineCustomizePresenter : Component
{
    /// <summary>
    /// Given alike to the wrapper's constructor and to ReDraw, so that a redraw keeps the value the
    /// preview began with.
    /// </summary>
    private const int ModelOrder = 1;

    private SpineCustomSelectModel _model = null!;
    private SkeletonAnimationWrapper _preview = null!;

    [Fill] public CustomizeSelector CustomizeSelector { get; set; } = null!;
    [Fill] public ItemDescriptionBanner ItemDescriptionBanner { get; set; } = null!;

    /// <summary>Stands in the banner while that is empty.</summary>
    [Fill] public SceneObject Instruction { get; set; } = null!;
    [Fill] public Button SaveButton { get; set; } = null!;
    [Fill] public Button AllRemoveButton { get; set; } = null!;
    [Fill] public SimpleSpineView SpineView { get; set; } = null!;

    public async Task Initialization(int cardId)
    {
        _model = new SpineCustomSelectModel(OwnCards.Hero(cardId));
        var skeleton = await SpineView.CreateSpine(cardId);
        _preview = new SkeletonAnimationWrapper(skeleton, _model.GetNowSelectCustoms(), _model.GetAllCustoms(), ModelOrder);
        _preview.SetAnimation(AnimationPattern.Idle, loop: true);
        _preview.PlayTurnEffect();
        // Comes after the await because Toggle and RemoveAll use _preview; a tap while the
        // skeleton is still loading finds no handler.
        Subscribe();
        CustomizeSelector.OpenSelector(_model);
    }

    private void Subscribe()
    {
        // The message type is shared by other kinds of icon, so only items with an id other than 0
        // go through.
        Messenger.Receive<IconSelectMessage>().Where(message => message is { Type: IconType.Item, Id: not 0 })
            .Subscribe(message => Toggle(message.Id).Forget()).AddTo(this);
        AllRemoveButton.OnTap(this, RemoveAll);
        SaveButton.OnTap(this, Save);
    }

    private async Task Toggle(int itemId)
    {
        // With items 3 and 7 chosen, a tap on 7 leaves 3 and empties the banner; another tap gives
        // 3, 7 again and describes 7.
        if (_model.IsSelected(itemId))
        {
            _model.RemoveSelectItemId(itemId);
            Describe(null);
        }
        else
        {
            _model.AddSelectItemId(itemId);
            Describe(ItemMaster.Find(itemId));
        }

        await DrawModel();
        _preview.PlayTurnEffect();
    }

    /// <summary>
    /// Unlike Toggle, this plays no turn effect and marks no item as seen.
    /// </summary>
    private void RemoveAll()
    {
        _model.AllRemove();
        Describe(null);
        DrawModel().Forget();
    }

    private void Describe(ItemMaster? item)
    {
        Instruction.ActiveSelf = item is null;
        ItemDescriptionBanner.DrawBanner(item).Forget();
    }

    /// <summary>
    /// Reads the selection at the moment of the call, so the model must be changed first.
    /// </summary>
    private Task DrawModel() => _preview.ReDraw(_model.GetNowSelectCustoms(), _model.GetAllCustoms(), ModelOrder);

    // A save that is given up still closes the window.
    private async Task Save()
    {
        await _model.SaveCustom().WasGivenUp().EndWith(this);
        WindowMessage.CreateDestroyWindowMessage(SceneName).PublishFrom(this);
    }
}
