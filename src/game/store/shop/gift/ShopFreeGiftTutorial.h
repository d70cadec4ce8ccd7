#pragma once

#include "engine/nodes/Component.h"

class AppAnalytics;
class GiftStoreItemController;
class TutorialMessage;

// Dims the shop around the first gift, until the player collects it.
class ShopFreeGiftTutorial : public Component
{
public:
    static ShopFreeGiftTutorial& Build(Node& parent);

    void Show(GiftStoreItemController& giftItem);
    // Harmless while it is not shown.
    void Hide();

private:
    Service<AppAnalytics> _analytics;
    // Takes the place of the gift's row, and holds its contents during the tutorial.
    Ref<Node> _frame;
    Ref<TutorialMessage> _tip;
    Ref<Node> _shopItemContent;
    Ref<Node> _itemParent;
};
