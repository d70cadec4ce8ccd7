#include "ads/providers/ExtraDataService.h"

ExtraDataService::ExtraDataService(Factory extraDataCommand, Factory localExtraDataCommand)
    : _extraDataCommand(std::move(extraDataCommand)),
      _localExtraDataCommand(std::move(localExtraDataCommand))
{
}

Task<> ExtraDataService::SetExtraData(std::string key, std::string value, CancelToken token)
{
    const auto command = _extraDataCommand(_configuration);
    co_await command->Execute({key, value}, token);
}

Task<> ExtraDataService::SetLocalExtraData(std::string key, std::string value, CancelToken token)
{
    const auto command = _localExtraDataCommand(_configuration);
    co_await command->Execute({key, value}, token);
}
