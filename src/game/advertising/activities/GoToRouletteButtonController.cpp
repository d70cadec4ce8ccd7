#include "game/advertising/activities/GoToRouletteButtonController.h"

#include "game/advertising/activities/ActivityRow.h"
#include "game/levels/unlocking/GameElements.h"
#include "game/rewards/roulette/RouletteDialogController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/widgets/controls/Buttons.h"

GoToRouletteButtonController& GoToRouletteButtonController::Build(Node& parent, const Place& place)
{
    Node& node = ActivityRow::Add(parent, place, "Activities.Roulette", Colors::TileWater);
    auto& row = node.Add<GoToRouletteButtonController>();
    row._helm = AddImage(node.AddNode("Helm", ActivityRow::PicturePlace()), Place::Center({168, 168}), "icons/spin");
    row._button = AddButton(node, ActivityRow::ButtonPlace(), Ocean, "Activities.Open", {.Picture = "glyphs/lock"});
    row._button->GetNode().SetName("ActivityRouletteButton");
    return row;
}

void GoToRouletteButtonController::OnCreate()
{
    _button->OnClick.Add(this, &GoToRouletteButtonController::OnClick);
}

void GoToRouletteButtonController::Setup(BaseDialogController& dialogFrom, Callback<> beforeClose)
{
    _dialogFrom = dialogFrom;
    _beforeClose = std::move(beforeClose);
    ChangeEnabled();
}

bool GoToRouletteButtonController::IsUnlocked() const
{
    return _elements->IsOpen(UnLockElementType::Roulette);
}

void GoToRouletteButtonController::ChangeEnabled()
{
    const bool isLocked = !IsUnlocked();
    _helm->SetGrey(isLocked);
    auto* look = _button->Find<ButtonLook>();
    look->SetPicture(isLocked ? "glyphs/lock" : "");
    look->SetLooksDisabled(isLocked);
}

void GoToRouletteButtonController::OnClick()
{
    if (!IsUnlocked())
    {
        _dialogs->ShowNotification(
            DialogNotificationScreen::DialogScreen, NotificationDialogType::DailyBonusNotAvailable);
        return;
    }
    _beforeClose();
    _dialogs->CloseDialog(
        *_dialogFrom,
        {_dialogs.Get(), [](DialogsManager& dialogs) { dialogs.ShowDialog<RouletteDialogController>(); }});
}
