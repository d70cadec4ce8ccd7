#include "game/dive/DiveJourneyFunctions.h"

#include "engine/input/InputController.h"
#include "engine/journeys/JourneyFunctions.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/dive/energy/DepthSecretsEnergyRepository.h"
#include "game/dive/map/marks/DepthSecretsLevelView.h"
#include "game/dive/map/scroll/ItemsScrollControllerBase.h"
#include "game/dive/map/water/DepthSecretsMapTicker.h"
#include "game/dive/progress/DepthSecretsRewardService.h"
#include "game/dive/progress/DepthSecretsServicesInitializer.h"
#include "kit/application/GlobalEventManager.h"

void AddDiveJourneyFunctions(JourneyFunctions& functions)
{
    functions.Add("energy", [](DepthSecretsEnergyRepository& energy) { return energy.CurrentEnergy(); });
    functions.Add("diveLevel", [](DepthSecretsPlayerSettings& settings) { return settings.CurrentLevelId + 1; });
    // The depth of the last depth point that the player has reached.
    functions.Add("depth", [](DepthSecretsProgressViewModelFactory& progress) { return progress.Create().Depth; });
    // The reward that waits at the next depth point, such as {{type = "Coins", count = 20}}.
    functions.Add(
        "depthReward", [](DepthSecretsRewardService& rewards)
        { return *Json::Parse(WriteRecord(rewards.Reward().value_or(DepthSecretsRewardModel()))).Find("reward"); });
    // The state of each level that has a view on the map, by its number as a text.
    functions.Add(
        "diveMarks",
        [](DepthSecretsMapTicker& map)
        {
            Json marks = Json::Object();
            for (const DepthSecretsLevelView* view : map.GetNode().FindAllInSubtree<DepthSecretsLevelView>())
                marks.Set(std::to_string(view->LevelId + 1), EnumName(view->State()));
            return marks;
        });
    // How many views the map has ever made.
    functions.Add(
        "diveViews",
        [](ScrollViewsPool& pool) { return int(pool.GetNode().Parent()->FindAllInSubtree<PoolableObject>().size()); });
    // Restores this section as if it had come from the cloud.
    functions.Add(
        "restoreDive",
        [](DepthSecretsPlayerSettings& settings, GlobalEventManager& events, std::string snapshot)
        {
            settings.SetSnapshot(ReadRecord<DepthSecretsStateSnapshot>(snapshot));
            events.OnPlayerSettingsRestored(false);
        });
    // True while touches are ignored, for example during an animation.
    functions.Add("locked", [](InputController& input) { return input.IsLocked(); });
    functions.Add(
        "diveTo",
        [](DepthSecretsCheatService& cheats, int levelNumber) { return cheats.TrySetLevelCheated(levelNumber); });
}
