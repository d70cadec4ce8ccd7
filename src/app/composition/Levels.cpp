#include "app/composition/Composition.h"

#include "game/levels/database/LevelsUpdateServices.h"
#include "game/levels/LevelEvents.h"
#include "game/levels/LevelInfoFactory.h"
#include "game/levels/MainLevelCompleteNotifier.h"
#include "game/levels/metrics/AdvertiseMetrics.h"
#include "game/levels/metrics/DayMetrics.h"
#include "game/levels/metrics/LevelMetrics.h"
#include "game/levels/metrics/SessionMetrics.h"
#include "game/levels/selection/LevelPostProcessServices.h"
#include "game/levels/selection/LevelSelectServices.h"
#include "game/levels/unlocking/UnLockerController.h"
#include "game/tutorials/TutorialsController.h"

void InstallLevels(Container& scene)
{
    InstallMetrics(scene);
    scene.Bind<CommonLevelsDatabase>();
    scene.Bind<CrosswordLevelsDatabase>();
    scene.Bind<CommonLevelsDatabaseUpdateService>().Eager();
    scene.Bind<CrosswordLevelsDatabaseUpdateService>().Eager();

    scene.Bind<PlayerDimensions>();
    scene.Bind<MainLevelResolveContext>();
    scene.Bind<DailyLevelResolveContext>();
    scene.Bind<CrosswordLevelResolveContext>();
    scene.Bind<LevelPostProcessContext>();
    scene.Bind<LuaLogger>();
    scene.Bind<ScriptServices>();
    scene.Bind<MainLevelSelectService>();
    scene.Bind<DailyLevelSelectService>();
    scene.Bind<CrosswordLevelSelectService>();
    scene.Bind<MainLevelPostProcessService>();
    scene.Bind<UnchangedWordsService>();
    scene.Bind<LevelInfoFactory>();

    scene.Bind<LevelEvents>();
    scene.Bind<TutorialsController>();
    scene.Bind<UnLockerController>().Eager();
}

void InstallMetrics(Container& scene)
{
    scene.Bind<StateContainer<MetricDayLastDateState>>();
    scene.Bind<StateContainer<MetricDayCountTotalState>>();
    scene.Bind<StateContainer<MetricDayMissedCountState>>();
    scene.Bind<StateContainer<MetricSessionPauseLastDateState>>();
    scene.Bind<StateContainer<MetricSessionResumeLastDateState>>();
    scene.Bind<StateContainer<MetricSessionCountTotalState>>();
    scene.Bind<StateContainer<MetricLevelCountPerSessionState>>();
    scene.Bind<StateContainer<MetricLevelPlaytimeTotalState>>();
    scene.Bind<StateContainer<MetricLevelPlaytimesFirstState>>();
    scene.Bind<StateContainer<MetricLevelPlaytimesLastState>>();
    scene.Bind<StateContainer<MetricLevelWordsLastState>>();
    scene.Bind<StateContainer<MetricAdvertiseInterEcpmLastState>>();
    scene.Bind<StateContainer<MetricAdvertiseRewardEcpmLastState>>();

    scene.Bind<MainLevelCompleteNotifier>();
    scene.Bind<DayMetrics>();
    scene.Bind<SessionMetrics>();
    scene.Bind<LevelMetrics>();
    scene.Bind<AdvertiseMetrics>();
}
