#include "game/levels/selection/LevelScript.h"

#include "base/random/Random.h"
#include "engine/resources/TextResources.h"
#include "kit/config/RemoteConfigService.h"

#include <algorithm>
#include <limits>

LevelScript::LevelScript(const Names& names, ILevelResolveContext& context, ScriptServices& services)
    : _names(names),
      _context(context),
      _services(services)
{
    _services.Config.OnConfigUpdateEvent.Add(this, &LevelScript::OnConfigUpdate);
}

std::optional<std::string> LevelScript::Execute()
{
    if (!_executor)
        Load();
    if (auto answer = Ask())
        return answer;
    if (!_isErrorDetected)
        _services.Logger.LogFallback(_names.Service);
    _isErrorDetected = true;
    Load();
    return Ask();
}

void LevelScript::Load()
{
    const std::string script = _isErrorDetected ? std::string(_services.Texts.LoadText(_names.BuiltInPath))
                                                : _services.Config.GetStringValue(std::string(_names.RemoteKey));
    const auto seed = uint32_t(_services.RandomSource.Range(0, std::numeric_limits<int32_t>::max()));
    _executor = std::make_unique<LuaScriptExecutor>(script, _context, _services.Logger, _services.Time, seed);
    OnScriptLoaded(*_executor);
}

std::optional<std::string> LevelScript::Ask()
{
    std::optional<std::string> answer = _executor->Execute(std::string(_names.Function));
    return answer && IsValidAnswer(*answer) ? answer : std::nullopt;
}

void LevelScript::OnConfigUpdate(const std::vector<std::string>& keys)
{
    if (std::find(keys.begin(), keys.end(), _names.RemoteKey) != keys.end())
        DisposeScript();
}
