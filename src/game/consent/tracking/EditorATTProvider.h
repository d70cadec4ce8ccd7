#pragma once

#include "game/consent/tracking/ATTProvider.h"

class IProviderUserGeoLocation;

// Shows the explanation where a phone would, and takes the system's question as agreed to: for looking at the panel.
class EditorATTProvider : public Object, public IATTProvider
{
public:
    explicit EditorATTProvider(const IProviderUserGeoLocation& location) : _location(location) {}

    Task<bool> RequestATT(IATTPrePostDialogsProvider& dialogs, bool isConsentRequired) override;

private:
    Task<bool> AgreeAfter(Task<> explanation);

    const IProviderUserGeoLocation& _location;
};
