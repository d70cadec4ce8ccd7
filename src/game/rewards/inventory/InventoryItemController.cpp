#include "game/rewards/inventory/InventoryItemController.h"

#include "game/rewards/inventory/InventoryController.h"
#include "kit/widgets/panels/Chips.h"

InventoryItemView& InventoryItemView::Build(Node& parent, const Place& place, const std::string& nameKey)
{
    Node& tile = AddImage(parent, place, "panels/plain").GetNode();
    auto& view = tile.Add<InventoryItemView>();
    view._icon = AddImage(tile, Place::Top({160, 160}, 28), "");
    AddLabel(tile, Place::TopRow(52, 200, 12, 12), Style::CardTitle, Phrase::Key(nameKey));
    view._amount = AddChip(tile, Place::Bottom({}, 26), ChipKind::Kelp, "");
    return view;
}

void InventoryItemView::UpdateIconSprite(std::string picture)
{
    _icon->SetPicture(std::move(picture));
}

void InventoryItemView::UpdateAmount(int amount)
{
    constexpr int cap = InventoryController::AmountShowCap;
    const bool isEmpty = amount < 1;
    Find<Image>()->SetColor(isEmpty ? Colors::TileClosed : Colors::TileWater);
    _amount->SetKind(isEmpty ? ChipKind::White : ChipKind::Kelp);
    if (isEmpty)
        _amount->SetText("Inventory.Item.Amount.Zero");
    else
        _amount->SetText(amount > cap ? std::to_string(cap) + "+" : std::to_string(amount));
}

InventoryItemController& InventoryItemController::Build(Node& parent, const Place& place, ItemType type)
{
    auto& view = InventoryItemView::Build(parent, place, "Inventory.Item." + EnumName(type));
    view.UpdateIconSprite(InventoryController::GetItemSprite(type));
    view.GetNode().SetName(EnumName(type));
    return view.GetNode().Add<InventoryItemController>(type);
}

void InventoryItemController::SumUpWith(const std::vector<ItemType>& types)
{
    _itemTypes.insert(_itemTypes.end(), types.begin(), types.end());
}

int InventoryItemController::GetItemsAmount() const
{
    int sum = 0;
    for (const ItemType type : _itemTypes)
        sum += _inventory->GetItemAmount(type);
    return sum;
}

void InventoryItemController::OnCreate()
{
    _inventory->ItemEventSubscribe(this, &InventoryItemController::UpdateView);
    UpdateView();
}

void InventoryItemController::UpdateView()
{
    Find<InventoryItemView>()->UpdateAmount(GetItemsAmount());
}
