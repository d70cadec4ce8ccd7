#pragma once

#include "game/consent/location/UserGeoLocation.h"
#include "kit/player/Saved.h"

// Where the player is, what was accepted, and since when a consent grows old.
class ConsentPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<::StateUserLocation> StateUserLocation{this, "_StateUserLocation"};
    // Only earlier versions of the game have set it.
    Saved<bool, SavedForm::ExactFlag> IsTermsUseConfirm{this, "_IsTermsUseConfirm"};
    Saved<bool, SavedForm::ExactFlag> IsTermsOfUseShowAndConfirm{this, "_IsTermsOfUseShowAndConfirm"};
    // The earliest date stands for "no timer", and so does one that cannot be read.
    Saved<DateTime> TimeConsentReject{this, "_TimeConsentReject"};

    bool IsTimerRejectSet() const { return TimeConsentReject.Get() != DateTime(); }
    void StopTimerReject() { TimeConsentReject = DateTime(); }
};
