#include "game/consent/ConsentManager.h"

Task<> ConsentManager::Request()
{
    const ConsentAnswer answer = co_await _form.Request();
    _status = answer == ConsentAnswer::NotRequired ? TypeConsentStatus::NotRequired : TypeConsentStatus::Obtained;
    OnConsentStatusChanged();
}
