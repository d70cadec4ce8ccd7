#include "game/consent/rating/RateAppDialogController.h"

#include "game/consent/rating/RateAppButtons.h"
#include "game/consent/rating/RateAppPlayerSettings.h"
#include "game/support/AppsLinksHelper.h"
#include "kit/config/RemoteValues.h"
#include "kit/time/MyDtTime.h"
#include "services/device/BuildSettings.h"

namespace
{
constexpr int RateAppDialogMinPassedLevelsCount = 10;
}

RateAppDialogController& RateAppDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<RateAppDialogController>(
        parent, {.Title = "RateApp.Title", .Height = RateAppHeight, .ClosesOnBackgroundClick = false});
    const RateAppButtons buttons = LayOutRateApp(dialog);
    buttons.Rate.OnClick.Add(&dialog, &RateAppDialogController::OnRateClick);
    buttons.Later.OnClick.Add(&dialog, &RateAppDialogController::OnLaterClick);
    return dialog;
}

bool RateAppDialogController::IsDialogAvailable(
    int totalLevelId, RateAppPlayerSettings& settings, const RemoteValues& values, const MyDtTime& time)
{
    const int longest = std::max(values.RateAppShowLaterHours(), values.RateAppShowAfterCancelHours());
    return totalLevelId >= RateAppDialogMinPassedLevelsCount && !settings.IsRateAppShown &&
           !time.IsWaiting(settings.DelayRateAppDateTime(time.UtcNow()), TimeSpan::FromHours(longest));
}

void RateAppDialogController::OnRateClick()
{
    _settings->IsRateAppShown = true;
    _links->OpenLink(_build->StoreLink);
    CloseDialog();
}

void RateAppDialogController::OnLaterClick()
{
    CloseDialog();
    AskAgainAfter(_values->RateAppShowLaterHours());
}

// The back key counts like the close button. Otherwise the player would be asked again at the next level.
void RateAppDialogController::CloseDialogByManager(Callback<> onComplete)
{
    BaseDialogController::CloseDialogByManager(std::move(onComplete));
    AskAgainAfter(_values->RateAppShowAfterCancelHours());
}

void RateAppDialogController::AskAgainAfter(int hours)
{
    _settings->DelayRateAppDateTime(_time->UtcNow()) = _time->UtcNow().AddHours(hours);
}
