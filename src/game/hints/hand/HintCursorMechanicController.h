#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"
#include "game/hints/hand/HintCursorMechanicResolver.h"
#include "game/play/judging/SelectWordResult.h"
#include "kit/config/documents/JsonConfig.h"

class AppAnalytics;
class BlackScreen;
class Clocks;
class CursorView;
class DialogsManager;
class GameLevelController;
class GameplayController;
class InputController;
class InventoryController;
class LevelEvents;
class PlayerSettings;
class RVHintMecanicController;
class SoundManager;
class TutorialsController;
class UIElementsPool;
class WordCharacterController;
class WordsListController;

// When a player counts as stuck: after TimeForShowCursor seconds without a touch, or after WrongWordAmount wrong words
// without a right one. 0 switches either condition off.
struct HintCursorMechanicConfig
{
    int TimeForShowCursor = 0;
    int WrongWordAmount = 0;

    void Fields(Archive& a)
    {
        a("TimeForShowCursor", TimeForShowCursor);
        a("WrongWordAmount", WrongWordAmount);
    }
};

class HintCursorMechanicRemoteConfig : public JsonConfig<HintCursorMechanicConfig>
{
public:
    HintCursorMechanicRemoteConfig() : JsonConfig("hint_cursor_mechanic_config") {}
};

// Helps a player who is stuck: a hand points at the most suitable helper, or at a letter that a video would open.
class HintCursorMechanicController : public Component
{
public:
    // targets holds the node that the hand points at for each kind of hint.
    HintCursorMechanicController(std::map<HintType, Ref<Node>> targets, const IRewardedVideoHintController& video)
        : _hintsRectTransformsMap(std::move(targets)),
          _video(video)
    {
    }

    void Construct(
        IHintStrategiesService& strategies, InventoryController& inventory, GameplayController& gameplay,
        LevelEvents& events, InputController& input, HintCursorMechanicRemoteConfig& config);

    // Removes the video badge from a letter on which a fish or an event's item has landed.
    void OnEventElementMoveToCharacter(WordCharacterController& characterController);

    void ShowHintCursor(bool isAppearByTime);
    // Does nothing in the hand's first half second, so that it never just flashes.
    void HideHintCursor();
    void ResetWaitingTimer();

    void OnUpdate(float seconds) override;

private:
    void UpdateRemoteConfig(const HintCursorMechanicConfig& config) { _config = config; }
    void OnLevelStart();
    void OnLevelClear();
    void OnTouchEvent();
    void OnWordFound(SelectWordResult selectResult, const std::string& word);
    void OnCharacterOpen(WordCharacterController* characterController, bool isUseHint);
    bool IsScreenCovered() const;
    void PlayCursor(Node& anchor, bool isFromAbove);
    // Removes the hand immediately, even in the middle of a fade.
    void RemoveCursor();

    const std::map<HintType, Ref<Node>> _hintsRectTransformsMap;
    const IRewardedVideoHintController& _video;
    std::optional<HintCursorMechanicResolver> _resolver;

    Service<RVHintMecanicController> _cellHint;
    Service<WordsListController> _words;
    Service<GameLevelController> _levels;
    Service<DialogsManager> _dialogs;
    Service<TutorialsController> _tutorials;
    Service<BlackScreen> _blackScreen;
    Service<SoundManager> _sounds;
    Service<UIElementsPool> _pool;
    Service<const Clocks> _clocks;
    Service<PlayerSettings> _player;
    Service<AppAnalytics> _analytics;

    HintCursorMechanicConfig _config;
    int _currentWrongWordsCount = 0;
    Ref<CursorView> _cursorView;
    Tween _cursorAnimation;
    bool _isCursorFading = false;
    // In seconds of game time.
    double _hintCursorShowStartTime = 0;
    double _nextCursorTime = 0;
};
