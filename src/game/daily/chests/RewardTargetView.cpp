#include "game/daily/chests/RewardTargetView.h"

#include "game/daily/CalendarMonthInfo.h"
#include "game/daily/CollectionItemsConfigs.h"
#include "kit/widgets/Shapes.h"

RewardTargetView& RewardTargetView::Build(Node& parent, const Place& place, const std::string& chestPicture)
{
    Node& node = parent.AddNode("MonthChest", place);
    auto& view = node.Add<RewardTargetView>();
    const Place picture = Place::Center({88, 88}, {0, 28});
    view._chest = AddImage(node, picture, chestPicture).GetNode();
    view._itemPanel = node.AddNode("Opened", picture);
    view._openChest = AddImage(*view._itemPanel, Place::Fill(), chestPicture + "-open").GetNode();
    view._item = AddImage(*view._itemPanel, Place::Fill(), "");
    view._complete = AddImage(node, Place::Center({36, 36}, {-30, -50}), "glyphs/check", Colors::KelpDeep).GetNode();
    view._value = AddLabel(node, Place::Center({72, 44}, {0, -50}), Style::TabLabelActive);
    return view;
}

void RewardTargetView::SetValue(int stars)
{
    _value->SetText(std::to_string(stars));
}

void RewardTargetView::Setup(const DailyLevelRewardInfo& info)
{
    const std::string itemId = info.CollectionItemId.value_or("");
    _item->SetPicture(itemId.empty() ? "" : CollectionItemsSpritesConfig().GetSprite(itemId));
    _openChest->SetActive(itemId.empty());
    SetOpen(info.IsUnlocked);
}

void RewardTargetView::SetOpen(bool isOpen)
{
    _chest->SetActive(!isOpen);
    _chest->SetScale(1);
    _itemPanel->SetActive(isOpen);
    _complete->SetActive(isOpen);
    _value->SetColor(isOpen ? Colors::KelpDeep : Colors::InkSoft);
    _value->GetNode().SetPosition({isOpen ? 14.f : 0.f, _value->GetNode().Position().Y});
}
