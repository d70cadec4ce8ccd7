#pragma once

#include "ads/configuration/FormatConfigurations.h"
#include "ads/contract/MediationContract.h"

#include <functional>

// Hands parameters of one ad unit to the mediation service, each through a new command.
class ExtraDataService : public Object
{
public:
    using Factory = std::function<std::unique_ptr<ISetExtraDataCommand>(const AdFormatConfiguration&)>;

    ExtraDataService(Factory extraDataCommand, Factory localExtraDataCommand);

    void Initialize(const AdFormatConfiguration& configuration) { _configuration = configuration; }
    Task<> SetExtraData(std::string key, std::string value, CancelToken token = {});
    Task<> SetLocalExtraData(std::string key, std::string value, CancelToken token = {});

private:
    Factory _extraDataCommandFunc;
    Factory _localExtraDataCommandFunc;
    AdFormatConfiguration _configuration;
};
