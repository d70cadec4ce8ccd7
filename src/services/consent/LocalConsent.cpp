#include "services/consent/LocalConsent.h"

#include "engine/frame/Wait.h"

Task<ConsentAnswer> LocalConsentForm::Request()
{
    co_await Wait::NextFrame();
    co_return Answer;
}

Task<bool> LocalNotificationPermission::Request()
{
    co_await Wait::NextFrame();
    co_return IsGranted;
}
