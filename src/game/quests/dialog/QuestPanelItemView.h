#pragma once

#include "engine/controls/Button.h"
#include "kit/goods/GoodsMap.h"
#include "kit/widgets/Shapes.h"

// The reward of a quest: its picture and how many.
class QuestPanelItemView : public Component
{
public:
    static QuestPanelItemView& Build(Node& parent, const Place& place, Color textColor);
    // For example, "150" for coins and "x2" for everything else.
    static std::string AmountText(ContainerItemType type, int amount);

    void UpdateView(std::string itemSprite, std::string itemsInfo);

private:
    Ref<Image> _icon;
    Ref<Label> _count;
};

// The button that takes the player to where they can do a quest. It also shows the reward.
class QuestPanelButton : public Component
{
public:
    static QuestPanelButton& Build(Node& parent, const Place& place);

    Event<>& OnClick() const { return Find<Button>()->OnClick; }
    void UpdateView(std::string itemSprite, std::string itemsInfo)
    {
        _itemView->UpdateView(std::move(itemSprite), std::move(itemsInfo));
    }

private:
    Ref<QuestPanelItemView> _itemView;
};
