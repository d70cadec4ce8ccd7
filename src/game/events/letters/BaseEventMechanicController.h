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

// Puts items on letters of the board; opening a letter gives the player its item. Every mechanic is notified of every
// letter in every mode, so each acts only on items that it has placed itself. It finds them by board index, because
// slots are pooled and the saved mark is gone before the letter lands.
class BaseEventMechanicController : public Component
{
public:
    void Construct();

    virtual bool IsAvailable() const { return true; }
    // Called each time the game screen is shown, and again when a main level starts.
    virtual void Initialize(EventMechanicTutorial& tutorial, EventMechanicType type);
    // Places the items of a fresh level. The level has not started yet, so do not use Level() here.
    virtual void SetupLevelMechanic() = 0;
    // Restores the item on a letter that was saved with this mechanic's mark.
    virtual void SetupCharacterMechanic(WordCharacterController& letter) = 0;
    // Removes all items, if there are any.
    virtual void LevelClear() {}

protected:
    virtual void OnInitialize() {}
    virtual void OnLevelStart(LevelInfo* level) { _levelInfo = level; }
    virtual void OnWordFound(SelectWordResult, const std::string& /*word*/, bool /*isUseHint*/) {}
    // Gives the player, once, each item whose letter is open. Called before the board is saved and before
    // OnCharacterOpen, so the gain is saved together with the letter, long before the letter lands.
    virtual void CreditOpenedItems() {}
    // Called when the letter has appeared, which is the moment to show what its item does.
    virtual void OnCharacterOpen(WordCharacterController&, bool /*isUseHint*/) {}
    virtual void OnBoardResize() {}
    virtual bool CanShowTutorial() const { return true; }

    // Takes a view from the pool and lets it pop up on the letter, sized to the slot.
    template <class T>
    T& PlaceView(WordCharacterController& letter)
    {
        T& view = _pool->GetFromPool<T>(letter.GetNode());
        FitToCell(view);
        view.PlayAppearAnimation();
        return view;
    }
    void FitToCell(Component& view) const { view.GetNode().SetSize(_board->CellSize()); }
    // Whether the letter is open in the saved board, even if it is still flying to its place.
    bool IsLetterOpen(BoardIndex index) const;
    // Saves the letter as open while the fish or bubble that opens it is still on its way. If that never arrives, the
    // next visit to the level opens the letter.
    static void OpenInSavedBoard(WordCharacterController& letter);
    std::vector<BoardWord> GetBoardWords() const;
    void DelayLevelEnd(const Tween& animation);
    // If this is called several times, the last letter gets the tutorial.
    void ShowTutorial(WordCharacterController& letter);
    void TrackMechanicUse();

    LevelInfo* Level() const { return _levelInfo.Get(); }
    WordsListController& Words() const { return *_words; }
    WordsBoardController& BoardController() const { return *_board; }
    UIElementsPool& Pool() const { return *_pool; }
    SoundManager& Sounds() const { return *_sounds; }
    Random& GetRandom() const { return *_random; }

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

// What a timed event does in levels.
class ScheduledEventMechanicController : public BaseEventMechanicController
{
public:
};
