#include "game/daily/collections/RuvuvovodUpdateDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/daily/DailyLevelController.h"
#include "game/screens/navigation/NavBarController.h"
#include "kit/dialogs/AddDialog.h"

RuvuvovodUpdateDialogController& RuvuvovodUpdateDialogController::Build(Node& parent)
{
    auto& dialog =
        AddDialog<RuvuvovodUpdateDialogController>(parent, {.Title = "Ruvuvovod.Update.Title", .Height = 1040});
    Node& tile =
        AddImage(dialog.Panel(), Place::Top({808, 380}, DialogHeadHeight + 40), "panels/plain", Colors::TileWater)
            .GetNode();
    AddImage(tile, Place::Center({380, 380}), "glyphs/glow");
    AddImage(tile, Place::Center({176, 176}, {-256, -32}), "items/chest-teal");
    AddImage(tile, Place::Center({272, 272}), "icons/calendar");
    AddImage(tile, Place::Center({176, 176}, {256, -32}), "items/chest-violet");
    AddParagraph(dialog.Panel(), Place::BottomRow(200, 228, 64, 64), "Ruvuvovod.Update.Text");
    Button& button = AddButton(
        dialog.Panel(), Place::Bottom({600, 144}, 56), Coral, "Ruvuvovod.PlayButton",
        {.Name = "ActionButton", .Picture = "glyphs/play"});
    button.OnClick.Add(&dialog, &RuvuvovodUpdateDialogController::OnPlayButtonClick);
    return dialog;
}

void RuvuvovodUpdateDialogController::SetupDialog(RuvuvovodOpenPlace place)
{
    _analytics->TrackRuvuvovodCollectionUpdateDialogOpenEvent(place);
}

void RuvuvovodUpdateDialogController::OnPlayButtonClick()
{
    CloseDialog();
    _analytics->TrackClickRuvuvovodCollectionResetScreen();
    if (!_dailyLevel)
        return;
    const auto backToCalendar = [](NavBarController& navBar)
    { navBar.SetCurrentActiveFrameType(NavBarMenuElementType::Ruvuvovod); };
    _dailyLevel->InitializeLevel(
        _time->Now().Date(), DailyLevelOpenState::Free, RuvuvovodOpenPlace::MainMenu, {_navBar.Get(), backToCalendar});
}
