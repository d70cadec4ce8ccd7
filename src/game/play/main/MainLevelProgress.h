#pragma once

#include "base/objects/Object.h"
#include "game/play/main/CompleteGameInfo.h"

class LevelCompletionRewardController;
class LevelInfo;
class MainLevelCompleteNotifier;
class PacksConfig;
class PlayerProgressSettings;
class PlayerSettings;
class SyncController;
class TournamentController;

// Moves the player on to the next main level, with everything that the completed one brings.
class MainLevelProgress : public Object
{
public:
    MainLevelProgress(
        PlayerSettings& player, PlayerProgressSettings& progress, const PacksConfig& packs,
        TournamentController& tournament, LevelCompletionRewardController& reward, SyncController& sync,
        MainLevelCompleteNotifier& notifier)
        : _player(player),
          _progress(progress),
          _packs(packs),
          _tournament(tournament),
          _reward(reward),
          _sync(sync),
          _notifier(notifier)
    {
    }

    // Seconds since the level began or went on after a pause.
    CompleteGameInfo Complete(const LevelInfo& level, int seconds);

private:
    PlayerSettings& _player;
    PlayerProgressSettings& _progress;
    const PacksConfig& _packs;
    TournamentController& _tournament;
    LevelCompletionRewardController& _reward;
    SyncController& _sync;
    MainLevelCompleteNotifier& _notifier;
};
