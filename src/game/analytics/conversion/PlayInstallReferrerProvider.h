#pragma once

#include "base/events/Callback.h"

#include <string>

class IInstallReferrer;
class Preferences;

// Fetches the referrer that the store has noted for this installation. The first one that is not empty is kept.
class PlayInstallReferrerProvider : public Object
{
public:
    PlayInstallReferrerProvider(IInstallReferrer& client, Preferences& preferences)
        : _client(client),
          _preferences(preferences)
    {
    }

    // Calls back immediately if a referrer is saved, otherwise when the store answers, and never after a failure.
    void GetInstallReferrerInfo(const Callback<std::string>& callback);

private:
    void OnInstallReferrerSetupFinished(int responseCode, const Callback<std::string>& callback);
    void SaveReferrerIfValid(const std::string& referrer);

    IInstallReferrer& _client;
    Preferences& _preferences;
};
