#include "game/mainlevels/MainLevelProgress.h"

#include "game/account/SyncController.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/aquarium/AquariumSettings.h"
#include "game/levels/LevelInfo.h"
#include "game/levels/MainLevelCompleteNotifier.h"
#include "game/levels/unlocking/UnLockElementType.h"
#include "game/levels/unlocking/UnLockerController.h"
#include "game/rewards/levels/LevelCompletionRewardController.h"
#include "game/rewards/moneybox/MoneyBoxController.h"
#include "game/tournament/LevelPoints.h"
#include "kit/config/RemoteValues.h"
#include "kit/player/PlayerSettings.h"

CompleteGameInfo MainLevelProgress::Complete(const LevelInfo& level, int seconds)
{
    _notifier.OnCompleted({seconds, level.Words});
    const int completed = _player.TotalLevelId;
    // After the end of the last pack, numbering simply continues in that pack.
    const LevelId next = _packs.ScoreToLevelInfo(completed + 1);
    _player.TotalLevelId = next.TotalLevelId;
    _player.BoardState = "";

    CompleteGameInfo info{next.PackId, next.LevelInPackId};
    info.IsPackComplete = next.PackId != _packs.ScoreToLevelInfo(completed).PackId;
    AddLevelPoints(info, level.State.RatingCollected, _progress, _tournament);

    // The first levels bring no shells or money box coins, because their short final screen could not show them.
    info.PreviousMoneyBoxCoins = _moneyBox.Info().StoredCoins;
    if (next.TotalLevelId >= _config.FirstLevelAutoStart())
    {
        _aquarium.SetShellsCount(_aquarium.ShellsCount + AquariumSettings::CompleteLevelShellsBonus);
        // The level that unlocks the money box already fills it, because the final screen shows coins flying in.
        if (level.IsScoringLevel && _unLockers.IsOpenAt(UnLockerUpdateEvent::OnLevelEnd, UnLockElementType::MoneyBox))
            _moneyBox.AddLevelCompleteCoins();
    }
    if (level.IsScoringLevel && _reward.IsUnlock())
        _reward.UpdateRewardComplete();
    _sync.SetFirestoreNeedToSave();
    return info;
}
