#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"
#include "game/play/judging/IWordController.h"
#include "game/play/judging/IWordJudge.h"
#include "game/play/judging/WordJudge.h"

class GameLevelController;
class InputController;
class LevelEvents;
class QuestsEvents;
class SoundManager;
class TutorialsController;
class WordCharacterController;
class WordReports;
class WordsBoardController;
class WordsListController;

// Judges every word that the player forms: changes the level, tells the neighbours, saves, and only then shows it.
class GameplayController : public Component, public IWordJudge
{
public:
    void Construct(LevelEvents& events);

    // A word was judged: the result, the word as it was chosen, and whether it was completed without a swipe. The level
    // is saved right after the listeners: points, extra words and the like are counted here.
    Event<SelectWordResult, std::string, bool> OnWordFound;
    // A letter has appeared on the board; true when a hint, an event or a crossing word has opened it.
    Event<WordCharacterController*, bool> OnCharacterOpen;
    // Raised with the world position of a new extra word, from where a spark flies to the bottle.
    Event<Vec2> OnExtraWordShown;

    // Builds the board. True when every word is guessed already.
    bool Setup(LevelInfo& level);
    // Returns None without judging the word while no level is being played.
    SelectWordResult OnWordSelected(IWordController& word, bool isUseHint) override;
    // Called once for each letter that has appeared, a frame later.
    void UpdateOpenCharacter(WordCharacterController& letter, bool isHint);
    // Records that a helper was used.
    void UpdateWordsByHint();

    // Whether a word of this level was wrong.
    bool IsMadeMistake = false;
    bool HasFoundWords() const;

private:
    // Applies the verdict to the level.
    void Commit(const WordVerdict& verdict);
    void Show(IWordController& word, const WordVerdict& verdict, bool isUseHint);
    void MoveLettersToBoard(IWordController& word, const WordVerdict& verdict, bool isUseHint);
    void OnWordLanded(const std::string& word);
    void CheckForAllWordsGuessed();
    void OnLevelClear();

    Service<GameLevelController> _levelController;
    Service<WordsListController> _words;
    Service<WordsBoardController> _board;
    Service<InputController> _input;
    Service<SoundManager> _sounds;
    Service<TutorialsController> _tutorials;
    Service<WordReports> _reports;
    Service<QuestsEvents> _quests;

    Ref<LevelInfo> _level;
    bool _isAllWordsGuessed = false;
};
