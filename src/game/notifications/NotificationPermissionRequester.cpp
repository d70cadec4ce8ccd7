#include "game/notifications/NotificationPermissionRequester.h"

#include "engine/app/ForeignScreens.h"
#include "engine/frame/Wait.h"
#include "game/notifications/NotificationsLogger.h"
#include "kit/dialogs/QuestionForm.h"

namespace
{
// The start of the game waits this long for the desktop. If that takes longer, the player is asked at the next start.
constexpr double SecondsToFindNotificationService = 1;
constexpr const char* PermissionStatusLine = "PermissionStatus: {0}";
}

Task<> AndroidNotificationPermissionRequester::RequestPermission()
{
    if (!_alarms.IsAllowed().has_value())
    {
        const double end = _clocks.RealTime() + SecondsToFindNotificationService;
        while (!_alarms.IsAvailable().has_value() && _clocks.RealTime() < end)
            co_await Wait::NextFrame();
        if (_alarms.IsAvailable() != true)
            co_return;
        const bool isAllowed = co_await _question.Request();
        _logger.Log(PermissionStatusLine, isAllowed);
        _alarms.SetAllowed(isAllowed);
    }
    _isRequested = true;
}

Task<> DummyNotificationPermissionRequester::RequestPermission()
{
    _logger.Log(PermissionStatusLine, true);
    co_return;
}

Task<bool> NotificationPermissionForm::Request()
{
    const auto form = std::make_shared<QuestionForm>(QuestionForm::Content{
        .Name = "PermissionForm",
        .Icon = "icons/bell",
        .Title = "Permission.Title",
        .Message = "Permission.Message",
        .Yes = "Permission.Yes",
        .No = "Permission.No",
    });
    co_await _screens.RunForeignScreen(form);
    co_return form->Answer().value_or(false);
}
