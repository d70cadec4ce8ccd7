#pragma once

#include "base/events/Event.h"
#include "base/tasks/Task.h"
#include "game/consent/TypeConsentStatus.h"

// Asks the player to agree to the processing of data. Nobody has to be asked yet.
class ConsentManager : public Object
{
public:
    // Answers in a later frame.
    Task<> Request();

    TypeConsentStatus ConsentStatus() const { return _status; }
    Event<> OnConsentStatusChanged;

private:
    TypeConsentStatus _status = TypeConsentStatus::Unknown;
};
