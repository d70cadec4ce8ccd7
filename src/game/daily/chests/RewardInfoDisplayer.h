#pragma once

#include "engine/nodes/Component.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class CollectionsController;
class InputController;
class PanePrizeItemView;
class RewardGenerator;
class RewardTargetController;
class SoundManager;

// Previews what is in a closed chest, in a panel below it. The next touch closes the panel.
class RewardInfoDisplayer : public Component, public INavBarHideListener, public INavBarResetListener
{
public:
    // The panel stays within the width of the frame.
    static RewardInfoDisplayer& Build(Node& frame);

    void ShowRewardsInfo(RewardTargetController* target);

    void OnNavBarHide() override { Hide(); }
    void OnNavBarReset() override { Hide(); }

private:
    void CreateRewardItems(const RewardTargetController& target);
    PanePrizeItemView& AddItem();
    void HideRewardsInfo();
    void Hide();

    Ref<Node> _panel;
    Ref<Node> _items;
    Ref<Node> _arrow;
    Ref<RewardTargetController> _target;
    Service<const RewardGenerator> _generator;
    Service<const CollectionsController> _collections;
    Service<InputController> _input;
    Service<SoundManager> _sounds;
};
