#pragma once

#include "base/events/Event.h"
#include "game/play/judging/SelectWordResult.h"

#include <string>
#include <vector>

class AnimationsManager;
class AppAnalytics;
class ComboEffectView;
class ComboNotificationView;
class ComboRemoteConfig;
class GameLevelController;
class GameplayController;
class LevelEvents;
class LevelInfo;
class Random;

// Gives points for found words: the more in a row, the more for each. They are saved with the level and go to the
// player's rating when it is complete. Only a wrong word ends the row.
class ComboController : public Object
{
public:
    static constexpr int MaxComboAmount = 5;

    ComboController(
        LevelEvents& events, GameplayController& gameplay, const GameLevelController& levels,
        const ComboRemoteConfig& config, ComboEffectView& effect, ComboNotificationView& notification,
        AnimationsManager& animations, AppAnalytics& analytics, Random& random);

    // For modes that show the points in their own views instead of those of the game screen.
    void Setup(ComboEffectView& effect, ComboNotificationView& notification);
    // What the running level has collected.
    int ComboAmount() const;

    // Raised with the points of the last word.
    Event<int> OnComboPointsChanged;

    // The text key of the praise for comboStep words in a row; empty if that number is not one of the steps.
    static std::string ComboMessageKey(int comboStep, const std::vector<int>& steps, Random& random);

private:
    void OnLevelStart(LevelInfo* level);
    void OnWordFound(SelectWordResult result, const std::string& word);
    void AddWord();
    void EndCombo(bool isLevelComplete);

    const GameLevelController& _levels;
    const ComboRemoteConfig& _config;
    ComboEffectView* _effect;
    ComboNotificationView* _notification;
    AnimationsManager& _animations;
    AppAnalytics& _analytics;
    Random& _random;

    Ref<LevelInfo> _level;
    bool _isActive = false;
    int _currentComboStep = 0;
};
