#pragma once

#include "base/tasks/Task.h"
#include "services/ads/AdBlockerSdk.h"

class LocalMediation;

// Blocks the cards of the local mediation whose domain, "<card>.invalid", is listed in the configuration.
class LocalAdBlocker : public Object, public IAdBlockerSdk
{
public:
    explicit LocalAdBlocker(LocalMediation& mediation) : _mediation(mediation) {}

    void Initialize(int mediationId, BlockerConfiguration configuration) override;
    BlockerAdState GetAdState(MediationFormat format, const std::string& adUnit) const override;

private:
    Task<> Start();
    bool IsWatched(MediationFormat format, const std::string& adUnit) const;
    Task<> Inspect(MediationFormat format, std::string adUnit);

    LocalMediation& _mediation;
    BlockerConfiguration _configuration;
    bool _isStarted = false;
};
