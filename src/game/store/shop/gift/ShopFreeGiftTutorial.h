#pragma once

#include "engine/tweens/Tween.h"

class AppAnalytics;
class GiftStoreItemController;
class TutorialMessage;

// Dims the shop around the first gift, until the player collects it. Its node takes the place of the gift's row, and
// holds its contents during the tutorial.
class ShopFreeGiftTutorial : public Component
{
public:
    static ShopFreeGiftTutorial& Build(Node& parent);

    void Show(GiftStoreItemController& giftItem);
    // Complete() does without the fade. Harmless while it is not shown.
    Tween Hide();

private:
    Service<AppAnalytics> _analytics;
    // All but the row, which does not fade.
    Ref<Node> _explanation;
    Ref<TutorialMessage> _tip;
    Ref<Node> _shopItemContent;
    Ref<Node> _itemParent;
};
