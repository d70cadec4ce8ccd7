#include "game/app/LevelServices.h"

#include "game/levels/metrics/AdvertiseMetrics.h"
#include "game/levels/metrics/DayMetrics.h"
#include "game/levels/metrics/LevelMetrics.h"
#include "game/levels/metrics/SessionMetrics.h"
#include "game/play/MainLevelCompleteNotifier.h"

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
