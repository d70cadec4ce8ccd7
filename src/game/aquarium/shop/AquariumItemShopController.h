#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"

class AppAnalytics;
class AquariumNotificationProvider;
class AquariumPlayerSettings;
class AquariumProgressAnimator;
class AquariumView;
class AquariumViewController;
class BaseAquariumObjectView;
class DialogsManager;
class MyDtTime;
class SoundManager;
struct AquariumItemInfo;

// The button that leads to the shop of the aquarium, and the purchase itself.
class AquariumItemShopController : public Component
{
public:
    static AquariumItemShopController& Build(
        Node& parent, AquariumViewController& viewController, AquariumProgressAnimator& animator, Callback<> onPlay);
    void Construct(
        AquariumPlayerSettings& settings, AquariumNotificationProvider& tabBadge, DialogsManager& dialogs,
        SoundManager& sounds, const MyDtTime& time, AppAnalytics& analytics);

private:
    void Setup(AquariumView* view);
    void UpdateButtonState();
    void OnAquariumShopClick();
    void OnShopItemBought(const Ref<BaseAquariumObjectView>& item);
    void ApplyPurchase(const AquariumItemInfo& item);

    AquariumPlayerSettings* _settings = nullptr;
    AquariumNotificationProvider* _tabBadge = nullptr;
    DialogsManager* _dialogs = nullptr;
    SoundManager* _sounds = nullptr;
    const MyDtTime* _time = nullptr;
    AppAnalytics* _analytics = nullptr;
    Ref<AquariumProgressAnimator> _progressAnimator;
    Ref<AquariumView> _aquariumView;
    Ref<Node> _itemShopNotification;
    Ref<Node> _firstBuyHint;
    Callback<> _onPlay;
};
