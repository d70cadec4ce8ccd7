#pragma once

#include "base/events/Callback.h"
#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"
#include "game/tutorials/ShowTutorialEventType.h"

#include <functional>

class BlackScreen;
class CharacterTutorialScreen;
class LevelEvents;
class TutorialsController;
class WordCharacterController;
class WordsBoardController;

// Points at a letter of the board and tells what is special about it. Each feature that does so has one of its own:
//
//     _tutorial->Setup(letter, text, [] { return true; }, {this, &T::OnTutorialConfirmed});
//     _tutorial->ShowTutorial(ShowTutorialEventType::OnStartLevel, priority);
class CharacterTutorial : public Component
{
public:
    // The parent covers the screen.
    static CharacterTutorial& Build(Node& parent);
    void Construct(LevelEvents& events, WordsBoardController& board);

    // Whether to show it is asked when it is about to show. The end of the level forgets all this.
    void Setup(
        WordCharacterController& letter, const std::string& message, std::function<bool()> canShowTutorial,
        Callback<> onTutorialConfirmed);
    // With a condition its turn lasts until that holds, and longer.
    void ShowTutorial(ShowTutorialEventType type, int priority, std::function<bool()> condition = {});
    // Ends the tutorial, shown or not, as if the player had confirmed it.
    void Hide();
    bool IsShown() const { return _isShown; }
    // The letter may have moved. A tutorial that is not shown yet finds its place when it comes.
    void MarkToRebuild() { OnUpdateTutorialPosition(); }
    // Ends it without a word, as the end of the level does.
    void OnReset() { ResetTutorial(); }

private:
    bool Begin(const std::function<bool()>& condition);
    Task<> ShowLater(std::function<bool()> condition, CancelToken token);
    void ShowTutorialOnCharacter();
    void OnUpdateTutorialPosition();
    void ResetTutorial();

    Service<TutorialsController> _tutorials;
    Service<BlackScreen> _blackScreen;

    Ref<CharacterTutorialScreen> _screen;

    Ref<WordCharacterController> _letter;
    std::function<bool()> _canShowTutorial;
    ShowTutorialEventType _type = ShowTutorialEventType::OnStartLevel;
    int _tutorialCachedPriority = 0;
    CancelSource _waiting;
    // Its turn has come.
    bool _isActive = false;
    bool _isShown = false;
};
