#pragma once

#include "base/enums/Enum.h"
#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/text/Label.h"
#include "engine/tweens/Tween.h"
#include "kit/dialogs/BaseDialogController.h"
#include "kit/texts/LocalizationUtils.h"

// Where a toast appears: the free space differs from screen to screen.
ENUM(
    DialogNotificationScreen, MainMenuScreen, HeaderOutScreen, FinalScreen, StoreScreen, MonthItemsScreen, DialogScreen,
    DailyLevelFinalScreen, RewardedScreen)

// Frequent messages with a fixed text and icon.
ENUM(
    NotificationDialogType, NoInternetConnection, RewardedVideoNotAvailable, DailyBonusNotAvailable,
    RouletteNotAvailable, NotEnoughCoins, SyncConnectSuccess, SyncConnectFail)

// A toast: a short message that slides in, stays long enough to be read, and disappears. At most one is visible.
class NotificationDialog : public BaseDialogController
{
public:
    static NotificationDialog& Build(Node& parent);

    // Sets the text, and starts the time after which the toast disappears.
    void SetupDialog(const std::string& text);
    void SetupDialog(NotificationDialogType type);
    // Places the toast below the header, or on the free strip of a level.
    void SetupDialogByScreen(DialogNotificationScreen screen, const Node* levelStrip);

    bool IsPassive() const override { return true; }
    void OnReset() override;

protected:
    template <class T>
    static T& BuildAs(Node& parent)
    {
        T& toast = parent.AddNode(std::string(TypeName<T>())).template Add<T>();
        LayOut(toast);
        return toast;
    }

    // For toasts with a single purpose: sets their icon, and adds a sign after the text.
    void SetOwnLook(std::string icon, std::string sign);

    bool NeedLockInputOnAnimate() const override { return false; }
    void ShowDialog(Callback<> onComplete) override;

private:
    static void LayOut(NotificationDialog& toast);

    Service<LocalizationUtils> _texts;
    Ref<Label> _label;
    Ref<Image> _icon;
    std::string _ownIcon;
    float _signWidth = 0;
    Tween _timer;
};
