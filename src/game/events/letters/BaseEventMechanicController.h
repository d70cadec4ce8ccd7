#pragma once

#include "game/events/letters/BoardWord.h"
#include "game/levels/EventMechanicType.h"
#include "game/play/board/WordsBoardController.h"
#include "game/play/board/WordsListController.h"
#include "game/play/judging/SelectWordResult.h"
#include "kit/widgets/pools/UIElementsPool.h"

class AnimationsManager;
class AppAnalytics;
class EventMechanicTutorial;
class GameplayController;
class LevelEvents;
class Random;
class SoundManager;

// Puts items on letters of the board, which the player gets by opening them. Every mechanic hears every letter of
// every mode, so each acts only on what it has placed itself, and finds that by the board index: slots are pooled, and
// the saved mark is gone before the letter lands.
class BaseEventMechanicController : public Component
{
public:
    void Construct();

    virtual bool IsAvailable() const { return true; }
    // Each time the game screen is shown.
    virtual void Initialize(EventMechanicTutorial& tutorial, EventMechanicType type);
    // Places the items of a fresh level. It has not started yet: Level() is not to be asked.
    virtual void SetupLevelMechanic() = 0;
    // Brings back the item of a letter that was saved with this mechanic's mark.
    virtual void SetupCharacterMechanic(WordCharacterController& letter) = 0;
    // Takes all items away; harmless when there are none.
    virtual void LevelClear() {}

protected:
    virtual void OnInitialize() {}
    virtual void OnLevelStart(LevelInfo* level) { _levelInfo = level; }
    virtual void OnWordFound(SelectWordResult, const std::string& /*word*/, bool /*isUseHint*/) {}
    // Pays for the items whose letters are open and that were not paid yet. It is called before the board is saved and
    // before OnCharacterOpen, so the payment is saved together with the letter, long before that lands.
    virtual void CreditOpenedItems() {}
    // The letter has appeared: the moment to show what its item does.
    virtual void OnCharacterOpen(WordCharacterController&, bool /*isUseHint*/) {}
    virtual void OnBoardResize() {}
    virtual bool CanShowTutorial() const { return true; }

    // A view of the pool that pops up on the letter, as large as the slot.
    template <class T>
    T& PlaceView(WordCharacterController& letter)
    {
        T& view = _pool->GetFromPool<T>(letter.GetNode());
        FitToCell(view);
        view.PlayAppearAnimation();
        return view;
    }
    void FitToCell(Component& view) const { view.GetNode().SetSize(_board->CellSize()); }
    // By what is saved, whether the letter has appeared or still flies.
    bool IsLetterOpen(BoardIndex index) const;
    // For a letter that something is on its way to. Should that never arrive, the next visit completes its word.
    static void OpenInSavedBoard(WordCharacterController& letter);
    std::vector<BoardWord> DescribeWords() const;
    void DelayLevelEnd(const Tween& animation);
    // The last letter that is asked for gets it.
    void ShowTutorial(WordCharacterController& letter);
    void TrackMechanicUse();

    LevelInfo* Level() const { return _levelInfo.Get(); }
    WordsListController& Words() const { return *_words; }
    WordsBoardController& BoardController() const { return *_board; }
    UIElementsPool& Pool() const { return *_pool; }
    SoundManager& Sounds() const { return *_sounds; }
    Random& Chance() const { return *_random; }

private:
    void OnLetterShown(WordCharacterController* letter, bool isUseHint);

    Service<GameplayController> _gameplay;
    Service<LevelEvents> _events;
    Service<WordsListController> _words;
    Service<WordsBoardController> _board;
    Service<UIElementsPool> _pool;
    Service<SoundManager> _sounds;
    Service<AnimationsManager> _animations;
    Service<AppAnalytics> _analytics;
    Service<Random> _random;
    EventMechanicTutorial* _eventMechanicTutorial = nullptr;
    EventMechanicType _eventMechanicType = EventMechanicType::None;
    Ref<LevelInfo> _levelInfo;
};

// The part that a timed event plays in levels.
class ScheduledEventMechanicController : public BaseEventMechanicController
{
public:
};
