#pragma once

#include "game/levels/selection/LuaScriptExecutor.h"

#include <memory>

class Random;
class RemoteConfigService;
class TextResources;

// The services that every level script needs, including those that provide its text.
struct ScriptServices : Object
{
    ScriptServices(
        RemoteConfigService& config, const TextResources& texts, const LuaLogger& logger, const Clocks& clocks,
        Random& random)
        : Config(config),
          Texts(texts),
          Logger(logger),
          Time(clocks),
          RandomSource(random)
    {
    }

    RemoteConfigService& Config;
    const TextResources& Texts;
    const LuaLogger& Logger;
    const Clocks& Time;
    Random& RandomSource;
};

// A script that a server can replace. After a failure, the one that came with the game is used until the next start.
class LevelScript : public Object
{
protected:
    struct Names
    {
        std::string_view Service;
        std::string_view RemoteKey;
        std::string_view BuiltInPath;
        std::string_view Function;
    };

    LevelScript(const Names& names, ILevelResolveContext& context, ScriptServices& services);

    // Returns the answer of the script, or nothing if the script that came with the game has failed as well.
    std::optional<std::string> Execute();
    // The next call loads the script again.
    void DisposeScript() { _executor.reset(); }

    // Override this to set values that stay the same for all calls of a loaded script.
    virtual void OnScriptLoaded(LuaScriptExecutor&) {}
    virtual bool IsValidAnswer(const std::string&) const { return true; }

private:
    void Load();
    std::optional<std::string> Ask();
    void OnConfigUpdate(const std::vector<std::string>& keys);

    const Names _names;
    ILevelResolveContext& _context;
    ScriptServices& _services;
    std::unique_ptr<LuaScriptExecutor> _executor;
    bool _isErrorDetected = false;
};
