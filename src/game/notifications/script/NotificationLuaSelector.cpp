#include "game/notifications/script/NotificationLuaSelector.h"

#include "base/text/Format.h"
#include "kit/config/RemoteConfigService.h"

namespace
{
constexpr const char* LuaMethodPattern = "get{0}";
}

NotificationRemoteConfigScriptProvider::NotificationRemoteConfigScriptProvider(RemoteConfigService& config)
    : _config(config)
{
    config.OnConfigUpdateEvent.Add(this, &NotificationRemoteConfigScriptProvider::OnConfigUpdate);
}

std::string NotificationRemoteConfigScriptProvider::GetScript() const
{
    return _config.SelectNotificationLuaScript();
}

void NotificationRemoteConfigScriptProvider::OnConfigUpdate(const std::vector<std::string>& keys)
{
    if (std::ranges::count(keys, "select_notification_lua_script") > 0)
        OnUpdate();
}

NotificationLuaSelector::NotificationLuaSelector(
    NotificationRemoteConfigScriptProvider& scriptProvider, std::vector<ILuaNotificationDimension*> dimensions,
    const LuaLogger& logger, const Clocks& clocks)
    : _scriptProvider(scriptProvider),
      _logger(logger),
      _clocks(clocks),
      _contextProvider(std::move(dimensions))
{
    scriptProvider.OnUpdate.Add(this, &NotificationLuaSelector::ResetResolver);
}

void NotificationLuaSelector::UpdateDimensions()
{
    _contextProvider.UpdateDimensions();
    if (_resolver)
        _resolver->HasExceededLimit = false;
}

std::optional<std::string> NotificationLuaSelector::TryGetNotificationByType(NotificationIntervalType intervalType)
{
    // Otherwise a script with an endless loop would freeze the game again for each slot.
    if (Resolver().HasExceededLimit)
        return std::nullopt;
    return Resolver().Execute(Format(LuaMethodPattern, intervalType));
}

NotificationLuaResolver& NotificationLuaSelector::Resolver()
{
    // The script gets its own random numbers, because using the game's would change what the game chooses next.
    if (!_resolver)
        _resolver = std::make_unique<NotificationLuaResolver>(
            _scriptProvider.GetScript(), _contextProvider, _logger, _clocks, uint32_t(_clocks.UtcTicks()));
    return *_resolver;
}
