#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tween.h"
#include "game/daily/level/DailyLevelFishTutorial.h"
#include "game/levels/DepthSecretsLevelInfo.h"
#include "game/play/judging/SelectWordResult.h"

class AnimationsManager;
class DailyFishView;
class DailyLevelInfo;
class DailyLevelPlayerSettings;
class GameLevelController;
class GameplayController;
class HintCursorMechanicController;
class InputController;
class LevelEvents;
class Random;
class RuvuvovodDailyLevelRemoteConfig;
class SoundManager;
class UIElementsPool;
class WordCharacterController;
class WordController;
class WordsBoardController;
class WordsListController;
struct DailyLevelConfigInfo;

// Places the fish of a daily level, notices when one is caught, and adds the next one. The saved board keeps each fish
// with its letter, but a letter forgets it on opening. That is why catches are detected by the views.
class DailyLevelElementsController : public Component
{
public:
    explicit DailyLevelElementsController(DailyLevelFishTutorial& tutorial) : _tutorial(tutorial) {}
    void Construct(LevelEvents& events);

    // The listener counts the fish and gives its view back to the pool.
    Event<DailyFishView*> OnFishCollect;
    Event<> OnFoundWordWithoutFish;

    void SetupDailyLevelController(const DailyLevelInfo& level, const DailyLevelConfigInfo& info);
    void TryHideTutorial();

private:
    using Letters = std::vector<WordCharacterController*>;
    // The indexes of the word and of the letter in it.
    using FishKey = std::pair<int, int>;

    void CreateFishElements(int startFishCount);
    void RestoreFishElements();
    Letters FindSuitableCharactersControllers(int startFishCount);
    void AddNewFish();
    // A new fish may open a letter of its word. If that is fishLetter itself, the fish gets another one, and fishLetter
    // changes.
    Sequence GetFishSpawnAnimation(WordCharacterController*& fishLetter, bool isPlaySound);
    WordCharacterController* ChooseLetterToOpen(WordCharacterController*& fishLetter);
    DailyFishView& SpawnFish(WordCharacterController& letter, int pictureIndex);
    void PutFish(DailyFishView& fish, WordCharacterController& letter);
    bool TryMoveFish(DailyFishView& fish, BoardIndex from, int distance);
    int PickPicture();
    // Whether a fish may sit on the letter. One with a video badge is left alone, unless it is the last closed letter
    // of its word.
    bool CanCarryFish(const WordCharacterController& letter) const;
    Letters LettersForFish(const WordController& word) const;

    void OnWordFound(SelectWordResult result, const std::string& text);
    void OnCharacterOpen(WordCharacterController* letter, bool isUseHint);
    void OnLevelClear();
    void OnBoardResize();

    Ref<DailyLevelFishTutorial> _tutorial;
    Service<GameplayController> _gameplay;
    Service<GameLevelController> _levels;
    Service<WordsListController> _words;
    Service<WordsBoardController> _board;
    Service<HintCursorMechanicController> _hand;
    Service<UIElementsPool> _pool;
    Service<SoundManager> _sounds;
    Service<InputController> _input;
    Service<AnimationsManager> _animations;
    Service<DailyLevelPlayerSettings> _settings;
    Service<const RuvuvovodDailyLevelRemoteConfig> _config;
    Service<Random> _random;
    std::map<FishKey, Ref<DailyFishView>> _fishes;
    // The pictures that are still unused. Once all were used, every one of them is available again.
    std::vector<int> _fishSpriteIndexes;
    int _minCountFishes = 0;
    Tween _appearing;
};
