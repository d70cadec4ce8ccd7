#include "kit/dialogs/toasts/NotificationDialog.h"

#include "base/log/Dbg.h"
#include "base/text/Letters.h"
#include "engine/tweens/Sequence.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/dialogs/toasts/NotificationDialogAnimator.h"
#include "kit/sound/AudioName.h"
#include "kit/widgets/panels/Cards.h"

namespace
{
constexpr float ShowTime = 1.5f;
constexpr float AdditionalShowTimePerCharacter = 0.025f;

// Room for the icon, and a margin after the text.
constexpr float WidthBesideText = 160;

constexpr const char* CommonIcon = "icons/bell";

struct Message
{
    const char* Key;
    const char* Icon;
};

std::optional<Message> MessageOf(NotificationDialogType type)
{
    switch (type)
    {
    case NotificationDialogType::NoInternetConnection:
        return Message{"Dialog.NoInternetConnection.Message", "icons/offline"};
    case NotificationDialogType::RewardedVideoNotAvailable:
        return Message{"Dialog.Notification.RewardedVideo.NotAvailable", "icons/video"};
    case NotificationDialogType::DailyBonusNotAvailable:
        return Message{"Dialog.Notification.DailyBonus.NotAvailable", "icons/gift"};
    case NotificationDialogType::RouletteNotAvailable:
        return Message{"Roulette.NotAvailable", "icons/spin"};
    case NotificationDialogType::NotEnoughCoins:
        return Message{"Dialog.DailyBonus.Coin.Message", "icons/coin"};
    case NotificationDialogType::SyncConnectSuccess:
    case NotificationDialogType::SyncConnectFail:
        return Message{
            type == NotificationDialogType::SyncConnectSuccess ? "Firestore.SyncNotification.Success"
                                                               : "Firestore.SyncNotification.Failed",
            "icons/save"};
    }
    return std::nullopt;
}
}

NotificationDialog& NotificationDialog::Build(Node& parent)
{
    return BuildAs<NotificationDialog>(parent);
}

void NotificationDialog::LayOut(NotificationDialog& toast)
{
    Image& panel = AddToast(toast.GetNode(), Place::Top({920, 112}), CommonIcon, "");
    toast._icon = panel.GetNode().FindNode("Content")->FindInSubtree<Image>();
    toast._label = panel.GetNode().FindInSubtree<Label>();
    toast.SetPanel(panel.GetNode());
    toast.SetSounds(AudioName::DialogNotificationIn, AudioName::DialogNotificationOut);
    toast.GetNode().Add<NotificationDialogAnimator>(panel.GetNode());
}

void NotificationDialog::SetOwnLook(std::string icon, std::string sign)
{
    _ownIcon = std::move(icon);
    _icon->SetPicture(_ownIcon);
    _signWidth = 64;
    Panel().FindNode("Content")->SetPlace(Place::Fill(30, 0, 36 + _signWidth, 0));
    AddImage(Panel(), Place::Right({48, 48}, 36), std::move(sign), Colors::Kelp);
}

void NotificationDialog::SetupDialog(const std::string& text)
{
    _label->SetText(text);
    Find<NotificationDialogAnimator>()->FitWidth(_label->PreferredSize().X + WidthBesideText + _signWidth);
    const float seconds = ShowTime + AdditionalShowTimePerCharacter * float(CountCharacters(text));
    _timer.Kill();
    Sequence timer;
    timer.AppendInterval(seconds).AppendCallback(this, [](NotificationDialog& self) { self.CloseDialog(); });
    _timer = timer;
}

void NotificationDialog::SetupDialog(NotificationDialogType type)
{
    const std::optional<Message> message = MessageOf(type);
    if (!message)
        return Dbg::LogError(
            Format("[{0}] Can't find notification message by type {1}.", GetNode().Name(), EnumName(type)));
    SetupDialog(_texts->LocalizedString(message->Key));
    _icon->SetPicture(message->Icon);
}

void NotificationDialog::SetupDialogByScreen(DialogNotificationScreen screen, const Node* levelStrip)
{
    const bool isOnLevel =
        screen == DialogNotificationScreen::HeaderOutScreen && levelStrip && levelStrip->IsActiveInTree();
    Find<NotificationDialogAnimator>()->SetStrip(isOnLevel ? levelStrip : nullptr);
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
    _label->SetText("");
    _icon->SetPicture(_ownIcon.empty() ? CommonIcon : _ownIcon);
}
