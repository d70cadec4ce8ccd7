#include "game/play/extras/BonusWordsController.h"

#include "base/text/Letters.h"
#include "game/analytics/AppAnalytics.h"
#include "game/levels/LevelInfo.h"
#include "game/levels/unlocking/UnLockerConfig.h"
#include "game/play/GameLevelController.h"
#include "game/play/judging/FoundWordsPlayerSettings.h"
#include "game/play/judging/GameplayController.h"

#include <algorithm>

int GetBonusWordsGoal(const BonusWordsConfig& config, int countOfWins)
{
    if (countOfWins < config.FirstStep)
        return config.Collect;
    const int steps =
        config.FirstStep < 1 ? countOfWins / config.Collect : 1 + (countOfWins - config.FirstStep) / config.Collect;
    return std::min(config.WinAmountMin + steps * config.Increase, config.WinAmountMax);
}

BonusWordsController::BonusWordsController(
    GameplayController& gameplay, GameLevelController& levels, FoundWordsPlayerSettings& settings,
    const BonusWordsRemoteConfig& config, const GameElementsUnlockRemoteConfig& unlockConfig, AppAnalytics& analytics)
    : _levels(levels),
      _settings(settings),
      _config(config),
      _unlockConfig(unlockConfig),
      _analytics(analytics)
{
    gameplay.OnWordFound.Add(this, &BonusWordsController::OnWordFound);
}

int BonusWordsController::CurrentProgress() const
{
    // Far above every goal. Only damaged data contain more, and calculating with that could overflow.
    constexpr int maxWords = 100000;
    return std::min<int>(_settings.CurrentBonusWordsProgreess, maxWords);
}

void BonusWordsController::SetCurrentProgress(int value)
{
    const int previous = CurrentProgress();
    if (value == previous)
        return;
    const int progress = std::min(value, MaxProgress());
    _settings.CurrentBonusWordsProgreess = progress;
    OnProgressChangedEvent(previous - progress, progress, MaxProgress(), NormalizedProgress());
}

int BonusWordsController::MaxProgress() const
{
    return GetBonusWordsGoal(_config.GetConfigData(), _settings.CountOfBonusWordsWins);
}

void BonusWordsController::OnWordFound(SelectWordResult result, const std::string& word)
{
    if (result == SelectWordResult::AlreadyFound && _levels.Level()->IsExtraWord(ToLower(word)))
        OnRepeat(ToLower(word));
    if (result != SelectWordResult::ExtraWord || !IsCollecting())
        return;
    SetCurrentProgress(CurrentProgress() + 1);
    _analytics.TrackBonusWordsCollectEvent(_levels.GameType());
}

bool BonusWordsController::IsCollecting() const
{
    if (_levels.GameType() != GameType::Base)
        return true;
    const UnLockerConfig* element = _unlockConfig.Find(UnLockElementType::BonusWords);
    return element && element->OpensAt(_levels.Level()->TotalLevelId);
}

void BonusWordsController::OnPrizeReceived()
{
    _settings.CountOfBonusWordsWins = _settings.CountOfBonusWordsWins + 1;
    SetCurrentProgress(0);
    OnWinEvent();
}
