#include "bi/sessions/BiInternalEvents.h"

#include "bi/BiEvents.h"
#include "bi/record/FinalEventFormHandler.h"
#include "bi/record/RequestService.h"

namespace Bi
{
void BiInternalEvents::SendFirstLaunch()
{
    _requests.SendEvent("first_launch", {});
}

void BiInternalEvents::SendNewSession(bool fromBackground)
{
    Json data = Json::Object();
    data.Set("state", fromBackground ? "background" : "default");
    _requests.SendEvent("new_session", data);
}

void BiInternalEvents::SendEndSession(const std::string& eventData)
{
    _requests.SendEventCached("end_session", eventData);
}

void BiInternalEvents::SendCrashInfo(const std::string& crashId, const std::vector<Json>& crashes)
{
    _requests.SendEvent("crash_info", BiEvents::CreateCrashInfoEventData(crashId, crashes));
}

Json BiInternalEvents::GetEndSessionEvent(int64_t playtime)
{
    Json data = Json::Object();
    data.Set("session_duration", std::to_string(playtime));
    return _form.ConvertToFinalEventForm("end_session", data);
}
}
