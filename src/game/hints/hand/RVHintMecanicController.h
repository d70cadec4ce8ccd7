#pragma once

#include "base/events/Event.h"
#include "game/levels/HintType.h"

class AppAnalytics;
class BiAnalyticsHelper;
class GameElements;
class GameLevelController;
class HintController;
class InternetConnectionInfoService;
class MyDtTime;
class Node;
class PlayerSettings;
class RVCellHintRemoteConfig;
class RVHintPlayerSettings;
class RVHintView;
class SoftLaunchController;
class SoundManager;
class UIElementsPool;
class WordCharacterController;
class WordsListController;

// Near the end of a level, lets a player who is stuck open letters by watching a video. The offer is saved with the
// board.
class RVHintMecanicController : public Object
{
public:
    RVHintMecanicController(
        GameLevelController& levels, WordsListController& words, HintController& hints, UIElementsPool& pool,
        RVCellHintRemoteConfig& config, const GameElements& elements, SoftLaunchController& gates,
        InternetConnectionInfoService& connection, RVHintPlayerSettings& settings, PlayerSettings& player,
        const MyDtTime& time, SoundManager& sounds, BiAnalyticsHelper& bi, AppAnalytics& analytics);

    // Raised right before the badge goes back to its pool.
    Event<> OnHintViewLeaving;

    bool IsActive() const { return bool(_hintView); }
    // The node of the badge, or null when there is none.
    Node* HintViewRectTransform() const;

    bool IsEnabled() const;
    // False when there is a badge already, or no letter fits.
    bool SpawnRVHintView();

    void OnLevelStart();
    // Removes the badge if it lies on this letter, which has opened or now carries something else.
    void OnCharacterOpen(WordCharacterController& characterController);
    void OnLevelComplete();
    void OnLevelClear() { PushHintView(); }

private:
    // Whether the pause after the last video is over.
    bool IsCooldownOver() const;
    WordCharacterController* GetCompatableCharacterController(HintType hintType) const;
    void PopHintView(WordCharacterController& character, HintType hintType, bool withSound);
    void PushHintView();
    void OnHintClick();
    void OnHintUsed(HintType hintType);

    GameLevelController& _levels;
    WordsListController& _words;
    HintController& _hints;
    UIElementsPool& _pool;
    RVCellHintRemoteConfig& _config;
    const GameElements& _elements;
    SoftLaunchController& _gates;
    InternetConnectionInfoService& _connection;
    RVHintPlayerSettings& _settings;
    PlayerSettings& _player;
    const MyDtTime& _time;
    SoundManager& _sounds;
    BiAnalyticsHelper& _bi;
    AppAnalytics& _analytics;
    Ref<RVHintView> _hintView;
};
