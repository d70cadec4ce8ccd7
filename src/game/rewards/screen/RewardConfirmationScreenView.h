#pragma once

#include "game/rewards/chests/IRewardProxy.h"
#include "game/rewards/screen/content/RewardItemView.h"

class BonusOfferCard;
class Button;
class PurchaseButtonController;

// Asks once more whether the player wants the bonus of a chest.
class RewardConfirmationScreenView : public Component
{
public:
    static RewardConfirmationScreenView& Build(Node& parent);

    Button& SubmitButton() const { return *_submitButton; }
    PurchaseButtonController& BuyButton() const;

    void OnSetup(const IRewardProxy& chest);
    void OnReset();

private:
    Service<UIElementsPool> _pool;
    Ref<RewardRows> _rows;
    Ref<BonusOfferCard> _offer;
    Ref<Button> _submitButton;
    std::vector<PoolRef<RewardItemView>> _items;
};
