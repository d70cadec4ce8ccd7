#include "game/play/combo/ComboController.h"

#include "base/random/Random.h"
#include "base/text/Letters.h"
#include "engine/tweens/AnimationsManager.h"
#include "game/analytics/AppAnalytics.h"
#include "game/levels/LevelEvents.h"
#include "game/play/combo/ComboEffectView.h"
#include "game/play/combo/ComboNotificationView.h"
#include "game/play/combo/ComboRemoteConfig.h"
#include "game/play/GameLevelController.h"
#include "game/play/judging/GameplayController.h"

#include <algorithm>
#include <array>

ComboController::ComboController(
    LevelEvents& events, GameplayController& gameplay, const GameLevelController& levels,
    const ComboRemoteConfig& config, ComboEffectView& effect, ComboNotificationView& notification,
    AnimationsManager& animations, AppAnalytics& analytics, Random& random)
    : _levels(levels),
      _config(config),
      _effect(&effect),
      _notification(&notification),
      _animations(animations),
      _analytics(analytics),
      _random(random)
{
    events.OnLevelStart.Add(this, &ComboController::OnLevelStart);
    events.OnLevelComplete.Add(this, [](ComboController& self) { self.EndCombo(true); });
    events.OnLevelClear.Add(this, [](ComboController& self) { self._effect->StopEffect(false); });
    gameplay.OnWordFound.Add(this, &ComboController::OnWordFound);
}

void ComboController::Setup(ComboEffectView& effect, ComboNotificationView& notification)
{
    _effect = &effect;
    _notification = &notification;
}

int ComboController::ComboAmount() const
{
    return _level ? _level->State.RatingCollected : 0;
}

// Only dives and main levels that count as progress have combos; daily levels have stars instead.
void ComboController::OnLevelStart(LevelInfo* level)
{
    const GameType type = _levels.GameType();
    _isActive = type == GameType::Crossword || (type == GameType::Base && level->IsScoringLevel);
    _level = level;
    _currentComboStep = 0;
    _notification->SetDiveLook(level->IsCrossword());
}

void ComboController::OnWordFound(SelectWordResult result, const std::string& word)
{
    if (!_level || !_isActive || result == SelectWordResult::AlreadyFound || result == SelectWordResult::ExtraWord)
        return;
    if (result == SelectWordResult::Found)
        AddWord();
    else if (CountCharacters(word) > 1)
        EndCombo(false);
}

void ComboController::AddWord()
{
    const int points = std::min(++_currentComboStep, MaxComboAmount);
    const int before = _level->State.RatingCollected;
    _level->State.RatingCollected = before + points;
    OnComboPointsChanged(points);
    _effect->PlayEffect(_currentComboStep);

    const std::string title = ComboMessageKey(_currentComboStep, _config.GetConfigData(), _random);
    const Sequence shown = _notification->PlayAnimation(title, before, points, float(points) / float(MaxComboAmount));
    // The level ends when the last word has been praised.
    if (!_level->State.HasUnguessedWord())
        _animations.AddParallelAnimation(AnimationStreamType::EndGame, shown);
}

std::string ComboController::ComboMessageKey(int comboStep, const std::vector<int>& steps, Random& random)
{
    constexpr std::array keys{"Combo.Message01", "Combo.Message02", "Combo.Message03", "Combo.Message04"};
    constexpr int firstStep = 2;
    if (comboStep < firstStep || std::find(steps.begin(), steps.end(), comboStep) == steps.end())
        return "";
    const int index = comboStep - firstStep;
    return keys.at(size_t(index < int(keys.size()) ? index : random.Range(0, int(keys.size()))));
}

void ComboController::EndCombo(bool isLevelComplete)
{
    _effect->StopEffect(isLevelComplete);
    if (_currentComboStep > 0)
        _analytics.TrackComboCompleteEvent(_currentComboStep);
    _currentComboStep = 0;
}
