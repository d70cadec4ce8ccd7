#include "game/dive/DiveWords.h"

#include "engine/input/InputController.h"
#include "engine/journeys/JourneyWords.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/dive/energy/DepthSecretsEnergyRepository.h"
#include "game/dive/map/marks/DepthSecretsLevelView.h"
#include "game/dive/map/scroll/ItemsScrollControllerBase.h"
#include "game/dive/map/water/DepthSecretsMapTicker.h"
#include "game/dive/progress/DepthSecretsRewardService.h"
#include "game/dive/progress/DepthSecretsServicesInitializer.h"
#include "kit/application/GlobalEventManager.h"

void AddDiveWords(JourneyWords& words)
{
    words.Add("energy", [](DepthSecretsEnergyRepository& energy) { return energy.CurrentEnergy(); });
    words.Add("diveLevel", [](DepthSecretsPlayerSettings& settings) { return settings.CurrentLevelId + 1; });
    // The depth of the last depth point that the player has reached.
    words.Add("depth", [](DepthSecretsProgressViewModelFactory& progress) { return progress.Create().Depth; });
    // The reward that waits at the next depth point, such as {{type = "Coins", count = 20}}.
    words.Add(
        "depthReward", [](DepthSecretsRewardService& rewards)
        { return *Json::Parse(WriteRecord(rewards.Reward().value_or(DepthSecretsRewardModel()))).Find("reward"); });
    // The state of each level that has a view on the map, by its number as a text.
    words.Add(
        "diveMarks",
        [](DepthSecretsMapTicker& map)
        {
            Json marks = Json::Object();
            for (const DepthSecretsLevelView* view : map.GetNode().FindAllInSubtree<DepthSecretsLevelView>())
                marks.Set(std::to_string(view->LevelId + 1), EnumName(view->State()));
            return marks;
        });
    // How many views the map has ever made.
    words.Add(
        "diveViews",
        [](ScrollViewsPool& pool) { return int(pool.GetNode().Parent()->FindAllInSubtree<PoolableObject>().size()); });
    // Restores this section as if it had come from the cloud.
    words.Add(
        "restoreDive",
        [](DepthSecretsPlayerSettings& settings, GlobalEventManager& events, std::string snapshot)
        {
            settings.SetSnapshot(ReadRecord<DepthSecretsStateSnapshot>(snapshot));
            events.OnPlayerSettingsRestored(false);
        });
    // True while touches are ignored, for example during an animation.
    words.Add("locked", [](InputController& input) { return input.IsLocked(); });
    words.Add(
        "diveTo",
        [](DepthSecretsCheatService& cheats, int levelNumber) { return cheats.TrySetLevelCheated(levelNumber); });
}
