#pragma once

#include "game/levels/selection/LuaScriptExecutor.h"

#include <memory>

class Random;
class RemoteConfigService;
class TextResources;

// Where scripts come from, and what they all need.
struct ScriptSources : Object
{
    ScriptSources(
        RemoteConfigService& config, const TextResources& texts, const LuaLogger& logger, const Clocks& clocks,
        Random& random)
        : Config(config),
          Texts(texts),
          Logger(logger),
          Time(clocks),
          Chance(random)
    {
    }

    RemoteConfigService& Config;
    const TextResources& Texts;
    const LuaLogger& Logger;
    const Clocks& Time;
    Random& Chance;
};

// A script that a server can replace. After its first failure the one that came with the game counts, until the game
// is started again.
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

    LevelScript(const Names& names, ILevelResolveContext& context, ScriptSources& sources);

    // The answer of the script; nothing when both have failed.
    std::optional<std::string> Execute();
    // The next call loads the script again.
    void DisposeScript() { _executor.reset(); }

    // Gives a script that was just loaded what stays the same for all calls.
    virtual void OnScriptLoaded(LuaScriptExecutor&) {}
    virtual bool IsAnswer(const std::string&) const { return true; }

private:
    void Load();
    std::optional<std::string> Ask();
    void OnConfigUpdate(const std::vector<std::string>& keys);

    const Names _names;
    ILevelResolveContext& _context;
    ScriptSources& _sources;
    std::unique_ptr<LuaScriptExecutor> _executor;
    bool _isErrorDetected = false;
};
