#include "game/levels/selection/LuaScriptExecutor.h"

#include "base/dates/Timestamps.h"
#include "base/log/Dbg.h"
#include "base/log/ExceptionLog.h"
#include "engine/frame/Clocks.h"

LuaScriptExecutor::LuaScriptExecutor(
    const std::string& script, ILevelResolveContext& context, const LuaLogger& logger, const Clocks& clocks,
    uint32_t seed)
    : _context(context),
      _logger(logger),
      _clocks(clocks),
      _lua(seed)
{
    if (script.empty())
        Dbg::Log("[Lua] =>", "Expression is empty");
    else
        Attempt("Lua", [&] { _lua.Run(script); });
    _lua.KeepCollectingGarbage();
}

void LuaScriptExecutor::SetGlobal(const std::string& name, const Json& value)
{
    Guarded("Lua", [&] { _lua.Set(name, value); });
}

std::optional<std::string> LuaScriptExecutor::Execute(const std::string& luaMethodName)
{
    std::optional<std::string> result;
    Attempt(
        "Lua Execute Error",
        [&]
        {
            _logger.LogMethod(luaMethodName);
            for (const auto& [name, value] : _context.GetDimensionsMap())
            {
                _lua.Set(name, value);
                _logger.LogDimension(name, value);
            }
            result = _lua.Call(luaMethodName);
            _logger.LogResult(luaMethodName, result);
        });
    return result;
}

void LuaScriptExecutor::Attempt(std::string_view where, const std::function<void()>& work)
{
    try
    {
        _lua.UtcSeconds = ToUnixMilliseconds(DateTime::FromTicks(_clocks.UtcTicks(), DateKind::Utc)) / 1000;
        work();
    }
    catch (const std::exception& error)
    {
        HasExceededLimit |= dynamic_cast<const ScriptLimitError*>(&error) != nullptr;
        ExceptionLog::Write(where, std::current_exception());
    }
}
