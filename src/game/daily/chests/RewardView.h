#pragma once

#include "engine/nodes/Component.h"

class Label;
class ProgressBar;
class RewardTargetController;
struct MonthGoodsTargets;

// The stars of a month: their number, and the bar that leads from chest to chest.
class RewardView : public Component
{
public:
    static RewardView& Build(Node& parent, const Place& place, const MonthGoodsTargets& goodsTargets);

    const std::vector<Ref<RewardTargetController>>& Targets() const { return _targets; }
    Node& StarCounter() const { return *_star; }

    void Setup(int stars, std::vector<int> targetValues);
    void UpdateProgress(float starsProgress);
    void UpdateStars(int stars);
    // Shows the chests that need more than this many stars as closed.
    void LockTargets(int stars);

private:
    Ref<Node> _star;
    Ref<Label> _starsCount;
    Ref<ProgressBar> _bar;
    std::vector<Ref<RewardTargetController>> _targets;
    std::vector<int> _targetValues;
};
