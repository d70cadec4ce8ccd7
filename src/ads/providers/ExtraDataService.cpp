#include "ads/providers/ExtraDataService.h"

ExtraDataService::ExtraDataService(Factory extraDataCommand, Factory localExtraDataCommand)
    : _extraDataCommandFunc(std::move(extraDataCommand)),
      _localExtraDataCommandFunc(std::move(localExtraDataCommand))
{
}

Task<> ExtraDataService::SetExtraData(std::string key, std::string value, CancelToken token)
{
    const auto command = _extraDataCommandFunc(_configuration);
    co_await command->Execute({key, value}, token);
}

Task<> ExtraDataService::SetLocalExtraData(std::string key, std::string value, CancelToken token)
{
    const auto command = _localExtraDataCommandFunc(_configuration);
    co_await command->Execute({key, value}, token);
}
