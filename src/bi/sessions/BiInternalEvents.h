#pragma once

#include "base/json/Json.h"

namespace Bi
{
class FinalEventFormHandler;
class RequestService;

// The four events that the client reports by itself.
class BiInternalEvents
{
public:
    BiInternalEvents(RequestService& requestService, FinalEventFormHandler& finalEventFormHandler)
        : _requests(requestService),
          _form(finalEventFormHandler)
    {
    }

    void SendFirstLaunch();
    void SendNewSession(bool fromBackground);
    // Takes the text of a record that GetEndSessionEvent made earlier.
    void SendEndSession(const std::string& eventData);
    void SendCrashInfo(const std::string& crashId, const std::vector<Json>& crashes);

    // Returns the whole record, with the current state of the game.
    Json GetEndSessionEvent(int64_t playtime);

private:
    RequestService& _requests;
    FinalEventFormHandler& _form;
};
}
