#include "game/connection/NoInternetBlockerDialogController.h"

#include "game/connection/InternetConnectionNotificationService.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/AudioName.h"
#include "kit/widgets/panels/Emblem.h"
#include "services/device/InternetConnectionInfoService.h"

namespace
{
constexpr float HeightWithButton = 800;
constexpr float HeightWithoutButton = 624;
}

NoInternetBlockerDialogController& NoInternetBlockerDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<NoInternetBlockerDialogController>(
        parent, {.Title = "Dialog.NoInternetBlocker.Title", .Height = HeightWithButton});
    dialog.SetSounds(AudioName::DialogNegative, AudioName::DialogOut);
    AddEmblem(dialog.Panel(), 200, 200, "icons/offline");
    AddParagraph(
        dialog.Panel(), Place::TopRow(168, DialogHeadHeight + 240, 64, 64), "Dialog.NoInternetBlocker.Message");
    dialog._repeatButton = AddButton(
        dialog.Panel(), Place::Bottom({560, 152}, 56), Ocean, "Dialog.NoInternetBlocker.Repeat",
        {.Text = Style::Title});
    return dialog;
}

bool NoInternetBlockerDialogController::IsCancelable() const
{
    return _notifications->Config.ClosingDialogEnabled;
}

void NoInternetBlockerDialogController::OnInitialize()
{
    BaseDialogController::OnInitialize();
    _repeatButton->OnClick.Add(this, &NoInternetBlockerDialogController::OnRepeatClick);
}

void NoInternetBlockerDialogController::OnSetup()
{
    _repeatButton->GetNode().SetActive(!IsCancelable());
    SetCloseButtonsVisible(IsCancelable());
    Panel().SetSize({Panel().Size().X, IsCancelable() ? HeightWithoutButton : HeightWithButton});
}

void NoInternetBlockerDialogController::OnRepeatClick()
{
    if (_connection->IsConnected())
    {
        _shakeTween.Complete();
        Dialogs().CloseDialog(*this);
    }
    else if (!_shakeTween.IsPlaying())
        _shakeTween = Tween::ShakePosition(Panel(), {24, 0}, 0.4f, {.Randomness = 0});
}
