#include "game/daily/collections/CollectionContainerView.h"

#include "game/analytics/AppAnalytics.h"
#include "game/daily/CollectionItemsConfigs.h"
#include "game/daily/collections/CollectionItemInfoDialogController.h"
#include "game/daily/collections/CollectionsController.h"
#include "game/daily/CollectionsPlayerSettings.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/panels/Chips.h"

CollectionContainerItemView& CollectionContainerItemView::Build(Node& parent, const Place& place)
{
    Image& tile = AddImage(parent, place, "panels/plain");
    Node& node = tile.GetNode();
    auto& view = node.Add<CollectionContainerItemView>();
    node.Add<Button>().OnClick.Add(&view, &CollectionContainerItemView::OnButtonPressed);
    view._tile = tile;
    view._picture = AddImage(node, Place::Center({160, 160}), "");
    view._lock = AddImage(node, Place::BottomRight({56, 56}, 12, 12), "map/lock-mark").GetNode();
    view._newMark = node.AddNode("NewMark");
    AddBadge(*view._newMark, "!");
    return view;
}

void CollectionContainerItemView::SetupView(const std::string& itemId, bool isRare)
{
    _itemId = itemId;
    _isRare = isRare;
    GetNode().SetName(itemId);
    _picture->SetPicture(CollectionItemsSpritesConfig().GetSprite(itemId));
}

void CollectionContainerItemView::UpdateView(bool isComplete, bool isShowedNotification)
{
    _isComplete = isComplete;
    _tile->SetColor(!isComplete ? Colors::TileClosed : _isRare ? Colors::TileEvent : Colors::TileWater);
    _picture->SetGrey(!isComplete);
    _picture->SetAlpha(isComplete ? 1 : 0.55f);
    _lock->SetActive(!isComplete);
    _newMark->SetActive(isComplete && !isShowedNotification);
}

void CollectionContainerItemView::OnButtonPressed()
{
    _analytics->TrackClickRuvuvovodCollectionScreen(_isComplete, _newMark->IsActive());
    _sounds->PlaySound(_isComplete ? AudioName::ButtonAquarium : AudioName::DialogNotificationOut);
    if (!_isComplete)
        return;
    auto& dialog = _dialogs->ShowDialog<CollectionItemInfoDialogController>();
    dialog.SetupView(_itemId, _isRare);
    dialog.OnClosed.Add(this, &CollectionContainerItemView::PlayScaleAnimation);
    _newMark->SetActive(false);
}

void CollectionContainerItemView::PlayScaleAnimation()
{
    Tween::PunchScale(_picture, 0.15f, 0.3f, 0, 1);
}

CollectionContainerView& CollectionContainerView::Build(Node& parent)
{
    Node& node = parent.AddNode("Collection", Place::Top({856, 304}));
    auto& view = node.Add<CollectionContainerView>();
    view._name = AddLabel(node, Place::TopRow(72, 0, 16, 16), Style::RowLabel, "", Colors::Ink, AlignX::Left);
    for (int i = 0; i < CollectionsConstants::ItemsCountInCollection; ++i)
        view._items.emplace_back(
            CollectionContainerItemView::Build(node, Place::Bottom({256, 216}, 8, float(i - 1) * 284)));
    return view;
}

void CollectionContainerView::SetupView(const CollectionData& collection, const CollectionsPlayerSettings& settings)
{
    SetText(*_name, Phrase::Key("Collection.Collection.Name." + collection.CollectionId));
    for (size_t i = 0; i < _items.size(); ++i)
    {
        _items[i]->GetNode().SetActive(i < collection.Items.size());
        if (i >= collection.Items.size())
            continue;
        const CollectionItemData& item = collection.Items[i];
        _items[i]->SetupView(item.ItemId, item.IsRare);
        _items[i]->UpdateView(settings.IsComplete(item.ItemId), settings.IsNotificationShown(item.ItemId));
    }
}
