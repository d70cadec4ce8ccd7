#pragma once

#include "services/consent/LocalConsentService.h"

class ForeignScreens;
class IProviderUserGeoLocation;

// Shows the consent service's form in the look and the language of the game.
class ConsentFormPresenter : public Object, public IConsentFormPresenter
{
public:
    ConsentFormPresenter(ForeignScreens& screens, const IProviderUserGeoLocation& location)
        : _screens(screens),
          _location(location)
    {
    }

    std::string Country() const override;
    Task<std::optional<bool>> ShowForm() override;

private:
    ForeignScreens& _screens;
    const IProviderUserGeoLocation& _location;
};
