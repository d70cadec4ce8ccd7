#pragma once

#include "base/json/Records.h"
#include "base/log/GameExceptions.h"
#include "game/levels/database/CommonLevelsDatabase.h"
#include "game/levels/database/CrosswordLevelsDatabase.h"
#include "game/levels/selection/ILevelSelectService.h"
#include "game/levels/selection/LevelResolveContexts.h"
#include "game/levels/selection/LevelScript.h"
#include "kit/application/GlobalEventManager.h"

// Lets a script choose among the levels of the current language.
template <class Metadata>
class LevelSelectService : public LevelScript, public ILevelSelectService
{
public:
    std::string ResolveNextLevel() override
    {
        if (const auto levelId = Execute())
            return *levelId;
        ExceptionLog::Write("level selection", "Can't execute default ILevelResolver");
        return "";
    }

protected:
    LevelSelectService(
        const Names& names, ILevelResolveContext& context, IMetadataProvider<Metadata>& levels,
        ScriptServices& services, GlobalEventManager& events)
        : LevelScript(names, context, services),
          _levels(levels)
    {
        events.OnLocaleChanged.Add(this, [](LevelSelectService& self) { self.DisposeScript(); });
        levels.OnMetadataUpdatedEvent.Add(this, [](LevelSelectService& self) { self.DisposeScript(); });
    }

    void OnScriptLoaded(LuaScriptExecutor& script) override
    {
        script.SetGlobal("meta_data", Json::Parse(WriteRecord(_levels.GetMetadataAll())));
    }
    bool IsValidAnswer(const std::string& levelId) const override { return !levelId.empty(); }

private:
    IMetadataProvider<Metadata>& _levels;
};

class MainLevelSelectService : public LevelSelectService<CommonMetadata>
{
public:
    MainLevelSelectService(
        CommonLevelsDatabase& levels, MainLevelResolveContext& context, ScriptServices& services,
        GlobalEventManager& events);
};

class DailyLevelSelectService : public LevelSelectService<CommonMetadata>
{
public:
    DailyLevelSelectService(
        CommonLevelsDatabase& levels, DailyLevelResolveContext& context, ScriptServices& services,
        GlobalEventManager& events);
};

class CrosswordLevelSelectService : public LevelSelectService<CrosswordMetadata>
{
public:
    CrosswordLevelSelectService(
        CrosswordLevelsDatabase& levels, CrosswordLevelResolveContext& context, ScriptServices& services,
        GlobalEventManager& events);
};
