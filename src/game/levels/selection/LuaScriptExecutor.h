#pragma once

#include "engine/scripts/LuaEnvironment.h"
#include "game/levels/selection/ILevelResolveContext.h"
#include "game/levels/selection/LuaLogger.h"

class Clocks;

// A loaded script whose functions can be called. Before each call it receives the current values of its context. Errors
// are logged, and a call that fails returns nothing.
class LuaScriptExecutor : public Object
{
public:
    LuaScriptExecutor(
        const std::string& script, ILevelResolveContext& context, const LuaLogger& logger, const Clocks& clocks,
        uint32_t seed);

    // A value that stays the same for all calls.
    void SetGlobal(const std::string& name, const Json& value);
    std::optional<std::string> Execute(const std::string& luaMethodName);

    // Set when the script has exceeded its limit of time or memory. It stays set until the caller resets it.
    bool HasExceededLimit = false;

private:
    void Attempt(std::string_view where, const std::function<void()>& work);

    ILevelResolveContext& _context;
    const LuaLogger& _logger;
    const Clocks& _clocks;
    LuaEnvironment _lua;
};
