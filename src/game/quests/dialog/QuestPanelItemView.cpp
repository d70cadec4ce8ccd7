#include "game/quests/dialog/QuestPanelItemView.h"

#include "kit/widgets/Caption.h"
#include "kit/widgets/controls/Buttons.h"

QuestPanelItemView& QuestPanelItemView::Build(Node& parent, const Place& place, Color textColor)
{
    Node& node = parent.AddNode("Reward", place);
    auto& view = node.Add<QuestPanelItemView>();
    view._icon = AddImage(node, Place::Center({60, 60}), "icons/coin");
    view._count = AddLabel(node, Place::Fill(), Style::Counter, "", textColor, AlignX::Left);
    node.Add<Caption>(view._icon.Get(), view._count.Get(), 10.f);
    return view;
}

std::string QuestPanelItemView::AmountText(ContainerItemType type, int amount)
{
    return (type == ContainerItemType::Coins ? "" : "x") + std::to_string(amount);
}

void QuestPanelItemView::UpdateView(std::string itemSprite, std::string itemsInfo)
{
    _icon->SetPicture(std::move(itemSprite));
    _count->SetText(std::move(itemsInfo));
}

QuestPanelButton& QuestPanelButton::Build(Node& parent, const Place& place)
{
    Node& node = AddButton(parent, place, Ocean, "", {.Name = "ActionButton"}).GetNode();
    auto& button = node.Add<QuestPanelButton>();
    button._itemView = QuestPanelItemView::Build(node, Place::Fill(16, 0, 16, 10), Colors::White);
    return button;
}
