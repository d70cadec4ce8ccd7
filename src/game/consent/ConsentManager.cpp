#include "game/consent/ConsentManager.h"

#include "engine/frame/Wait.h"

Task<> ConsentManager::Request()
{
    co_await Wait::NextFrame();
    _status = TypeConsentStatus::NotRequired;
    OnConsentStatusChanged();
}
