#pragma once

#include "base/events/Event.h"
#include "game/levels/selection/LuaScriptExecutor.h"
#include "game/notifications/NotificationIntervalType.h"
#include "game/notifications/script/NotificationDimensions.h"

class Clocks;
class RemoteConfigService;

// The script that chooses reminders; a server can replace it.
class NotificationRemoteConfigScriptProvider : public Object
{
public:
    explicit NotificationRemoteConfigScriptProvider(RemoteConfigService& config);

    Event<> OnUpdate;
    std::string GetScript() const;

private:
    void OnConfigUpdate(const std::vector<std::string>& keys);

    RemoteConfigService& _config;
};

using NotificationLuaResolver = LuaScriptExecutor;

// Asks the script which reminder fills a slot.
class NotificationLuaSelector : public Object
{
public:
    NotificationLuaSelector(
        NotificationRemoteConfigScriptProvider& scriptProvider, std::vector<ILuaNotificationDimension*> dimensions,
        const LuaLogger& logger, const Clocks& clocks);

    // Called before each round of choices: from then on, the script sees the player's current state.
    void UpdateDimensions();
    std::optional<std::string> TryGetNotificationByType(NotificationIntervalType intervalType);

private:
    NotificationLuaResolver& Resolver();
    void ResetResolver() { _resolver.reset(); }

    NotificationRemoteConfigScriptProvider& _scriptProvider;
    const LuaLogger& _logger;
    const Clocks& _clocks;
    LuaDimensionProvider<ILuaNotificationDimension> _contextProvider;
    std::unique_ptr<NotificationLuaResolver> _resolver;
};
