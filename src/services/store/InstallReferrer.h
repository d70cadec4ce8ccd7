#pragma once

#include "base/events/Callback.h"
#include "base/tasks/Task.h"

#include <optional>
#include <string>

class BuildSettings;

// Asks the store which link led to this installation, such as "utm_source=friend&utm_campaign=spring".
class IInstallReferrer
{
public:
    static constexpr int Ok = 0;

    struct Listener
    {
        // Once, in a later frame, with a response code.
        Callback<int> OnSetupFinished;
        // At any time, or never.
        Callback<> OnServiceDisconnected;
    };

    virtual ~IInstallReferrer() = default;

    virtual void StartConnection(Listener listener) = 0;
    // Call this only after the response code Ok. Returns nothing if the store has no details.
    virtual std::optional<std::string> GetInstallReferrer() = 0;
};

// Returns the text in the build settings.
class LocalInstallReferrer : public Object, public IInstallReferrer
{
public:
    explicit LocalInstallReferrer(const BuildSettings& settings) : _settings(settings) {}

    void StartConnection(Listener listener) override { FinishSetup(std::move(listener)); }
    std::optional<std::string> GetInstallReferrer() override;

private:
    Task<> FinishSetup(Listener listener);

    const BuildSettings& _settings;
};
