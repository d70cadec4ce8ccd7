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
    void Construct();

private:
    void Setup(AquariumView* view);
    void UpdateButtonState();
    void OnAquariumShopClick();
    void OnShopItemBought(const Ref<BaseAquariumObjectView>& item);
    void ApplyPurchase(const AquariumItemInfo& item);

    Service<AquariumPlayerSettings> _settings;
    Service<AquariumNotificationProvider> _tabBadge;
    Service<DialogsManager> _dialogs;
    Service<SoundManager> _sounds;
    Service<const MyDtTime> _time;
    Service<AppAnalytics> _analytics;
    Ref<AquariumProgressAnimator> _progressAnimator;
    Ref<AquariumView> _aquariumView;
    Ref<Node> _itemShopNotification;
    Ref<Node> _firstBuyHint;
    Callback<> _onPlay;
};
