#pragma once

#include "base/objects/Object.h"
#include "game/play/finish/CompleteGameInfo.h"

class AquariumPlayerSettings;
class LevelCompletionRewardController;
class LevelInfo;
class MainLevelCompleteNotifier;
class MoneyBoxController;
class PacksConfig;
class PlayerProgressSettings;
class PlayerSettings;
class RemoteValues;
class SyncController;
class TournamentController;
class UnLockerController;

// Moves the player on to the next main level, with everything that the completed one brings.
class MainLevelProgress : public Object
{
public:
    MainLevelProgress(
        PlayerSettings& player, PlayerProgressSettings& progress, AquariumPlayerSettings& aquarium,
        const PacksConfig& packs, const RemoteValues& config, TournamentController& tournament,
        LevelCompletionRewardController& reward, MoneyBoxController& moneyBox, const UnLockerController& unLockers,
        SyncController& sync, MainLevelCompleteNotifier& notifier)
        : _player(player),
          _progress(progress),
          _aquarium(aquarium),
          _packs(packs),
          _config(config),
          _tournament(tournament),
          _reward(reward),
          _moneyBox(moneyBox),
          _unLockers(unLockers),
          _sync(sync),
          _notifier(notifier)
    {
    }

    // seconds is the time played since the level began or was last paused.
    CompleteGameInfo Complete(const LevelInfo& level, int seconds);

private:
    PlayerSettings& _player;
    PlayerProgressSettings& _progress;
    AquariumPlayerSettings& _aquarium;
    const PacksConfig& _packs;
    const RemoteValues& _config;
    TournamentController& _tournament;
    LevelCompletionRewardController& _reward;
    MoneyBoxController& _moneyBox;
    const UnLockerController& _unLockers;
    SyncController& _sync;
    MainLevelCompleteNotifier& _notifier;
};
