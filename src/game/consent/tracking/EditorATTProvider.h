#pragma once

#include "game/consent/tracking/ATTProvider.h"

class IProviderUserGeoLocation;

// For developers who want to see the explanation: shows it where a phone would, then assumes that the player agrees.
class EditorATTProvider : public Object, public IATTProvider
{
public:
    explicit EditorATTProvider(const IProviderUserGeoLocation& location) : _location(location) {}

    Task<bool> RequestATT(IATTPrePostDialogsProvider& dialogs, bool isConsentRequired) override;

private:
    Task<bool> AgreeAfter(Task<> explanation);

    const IProviderUserGeoLocation& _location;
};
