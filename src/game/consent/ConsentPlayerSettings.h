#pragma once

#include "base/json/Archive.h"
#include "kit/player/Saved.h"

// Where the player is. Either part may be empty.
struct ModelUserGeoLocation
{
    // Such as "US".
    std::string CountryCode;
    std::string Region;

    bool IsEmpty() const { return CountryCode.empty() && Region.empty(); }

    void Fields(Archive& a)
    {
        a("country", CountryCode);
        a("region", Region);
    }
};

// Where the player is, whether they have accepted the terms, and when the timer for asking again started.
class ConsentPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // The last successful result of the location look-up.
    Saved<ModelUserGeoLocation> StateUserLocation{this, "_StateUserLocation"};
    // Only earlier versions of the game have set it.
    Saved<bool, SaveFormat::ExactFlag> IsTermsUseConfirm{this, "_IsTermsUseConfirm"};
    Saved<bool, SaveFormat::ExactFlag> IsTermsOfUseShowAndConfirm{this, "_IsTermsOfUseShowAndConfirm"};
    // When the timer for asking again started. The earliest date and an unreadable one mean that it is not running.
    Saved<DateTime> TimeConsentReject{this, "_TimeConsentReject"};

    bool IsTimerRejectSet() const { return TimeConsentReject.Get() != DateTime(); }
    void StopTimerReject() { TimeConsentReject = DateTime(); }
};
