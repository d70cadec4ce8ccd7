#include "game/store/buttons/PurchasingBehaviours.h"

#include "game/advertising/AdsController.h"
#include "game/advertising/AdvertisingRules.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/dialogs/toasts/LayerNotificationDialog.h"
#include "services/device/InternetConnectionInfoService.h"

bool InAppPurchasingBehaviour::IsPurchasingAvailable() const
{
    return _connection.IsConnected();
}

void InAppPurchasingBehaviour::AlertPurchasingAnavailable()
{
    if (IsPurchasingAvailable())
        return;
    _dialogs
        .ShowNotification<LayerNotificationDialog>(
            DialogNotificationScreen::DialogScreen, NotificationDialogType::NoInternetConnection)
        .SetSortingLayerAndOrder(Layer::Loading, 100);
}

bool RewardedPurchasingBehaviour::IsPurchasingAvailable() const
{
    return !_rules.Current().AllowRewadedButtonInactiveState || _ads.CanShow(_placement);
}
