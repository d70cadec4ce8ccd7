#include "game/dialogs/toasts/NotificationDialog.h"

#include "base/text/Letters.h"
#include "engine/tweens/Sequence.h"
#include "game/dialogs/DialogsManager.h"
#include "game/dialogs/toasts/NotificationDialogAnimator.h"
#include "game/widgets/Cards.h"

namespace
{
constexpr float ShowTime = 1.5f;
constexpr float AdditionalShowTimePerCharacter = 0.025f;

const char* KeyOf(NotificationDialogType type)
{
    switch (type)
    {
    case NotificationDialogType::NoInternetConnection:
        return "Dialog.NoInternetConnection.Message";
    case NotificationDialogType::RewardedVideoNotAvailable:
        return "Dialog.Notification.RewardedVideo.NotAvailable";
    case NotificationDialogType::DailyBonusNotAvailable:
        return "Dialog.Notification.DailyBonus.NotAvailable";
    case NotificationDialogType::RouletteNotAvailable:
        return "Roulette.NotAvailable";
    case NotificationDialogType::NotEnoughCoins:
        return "Dialog.DailyBonus.Coin.Message";
    case NotificationDialogType::SyncConnectSuccess:
        return "Firestore.SyncNotification.Success";
    case NotificationDialogType::SyncConnectFail:
        return "Firestore.SyncNotification.Failed";
    }
    throw RangeError("no message has this number");
}
}

NotificationDialog& NotificationDialog::Build(Node& parent)
{
    return BuildAs<NotificationDialog>(parent);
}

void NotificationDialog::LayOut(NotificationDialog& toast)
{
    Image& panel = AddToast(toast.GetNode(), Place::Top({920, 112}), "icons/bell", "");
    toast._label = panel.GetNode().FindBelow<Label>();
    toast.SetPanel(panel.GetNode());
    toast.SetSounds(AudioName::DialogNotificationIn, AudioName::DialogNotificationOut);
    toast.GetNode().Add<NotificationDialogAnimator>(panel.GetNode());
}

void NotificationDialog::SetupDialog(const std::string& text)
{
    _label->SetText(text);
    const float seconds = ShowTime + AdditionalShowTimePerCharacter * float(CountLetters(text));
    _timer.Kill();
    Sequence timer;
    timer.AppendInterval(seconds).AppendCallback(this, [](NotificationDialog& self) { self.CloseDialog(); });
    _timer = timer;
}

void NotificationDialog::SetupDialog(NotificationDialogType type)
{
    SetupDialog(_texts->LocalizedString(KeyOf(type)));
}

void NotificationDialog::SetupDialogByScreen(DialogNotificationScreen screen)
{
    Find<NotificationDialogAnimator>()->SetScreen(screen);
}

void NotificationDialog::ShowDialog(Callback<> onComplete)
{
    for (NotificationDialog* other : Dialogs().GetOtherDialogs<NotificationDialog>(*this))
        Dialogs().CloseDialogImmediately(*other);
    BaseDialogController::ShowDialog(std::move(onComplete));
}

void NotificationDialog::OnReset()
{
    _timer.Kill();
}
