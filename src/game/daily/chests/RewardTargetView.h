#pragma once

#include "engine/nodes/Component.h"
#include "game/daily/chests/RewardTargetAnimator.h"

class Image;
class Label;
struct DailyLevelRewardInfo;

// A chest on the bar of stars, above the number of stars that open it. Once open, it shows the find that it held.
class RewardTargetView : public Component
{
public:
    static RewardTargetView& Build(Node& parent, const Place& place, const std::string& chestPicture);

    void SetValue(int stars);
    void Setup(const DailyLevelRewardInfo& info);
    void Lock() { SetOpen(false); }
    Vec2 ChestPosition() const { return _chest->WorldCenter(); }

private:
    friend class RewardTargetAnimator;

    void SetOpen(bool isOpen);

    Ref<Node> _chest;
    Ref<Node> _itemPanel;
    Ref<Image> _item;
    Ref<Node> _openChest;
    Ref<Node> _complete;
    Ref<Label> _value;
};
