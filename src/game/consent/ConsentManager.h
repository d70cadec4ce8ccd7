#pragma once

#include "base/events/Event.h"
#include "game/consent/TypeConsentStatus.h"
#include "services/consent/ConsentForm.h"

// Asks the player to agree to the processing of data.
class ConsentManager : public Object
{
public:
    explicit ConsentManager(IConsentForm& form) : _form(form) {}

    // Answers in a later frame.
    Task<> Request();

    TypeConsentStatus ConsentStatus() const { return _status; }
    Event<> OnConsentStatusChanged;
    bool IsConsentRequired() const
    {
        return _status == TypeConsentStatus::Required || _status == TypeConsentStatus::Obtained;
    }
    // No consent grows old yet.
    void UpdateReset() {}

private:
    IConsentForm& _form;
    TypeConsentStatus _status = TypeConsentStatus::Unknown;
};
