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

// Points at a letter of the board and explains what is special about it. Each feature that needs this has its own:
//
//     _tutorial->Setup(letter, text, [] { return true; }, {this, &T::OnTutorialConfirmed});
//     _tutorial->ShowTutorial(ShowTutorialEventType::OnStartLevel, priority);
class CharacterTutorial : public Component
{
public:
    // The parent must cover the whole screen.
    static CharacterTutorial& Build(Node& parent);
    void Construct(LevelEvents& events, WordsBoardController& board);

    // canShowTutorial is asked right before the tutorial appears. The end of the level clears all of this.
    void Setup(
        WordCharacterController& letter, const std::string& message, std::function<bool()> canShowTutorial,
        Callback<> onTutorialConfirmed);
    // With a condition, the tutorial keeps its turn while it waits for the condition to be met.
    void ShowTutorial(ShowTutorialEventType type, int priority, std::function<bool()> condition = {});
    // Ends the tutorial, shown or not, as if the player had confirmed it.
    void Hide();
    bool IsShown() const { return _isShown; }
    // Moves a visible tutorial to its letter, in case the letter has moved.
    void MarkToRebuild() { OnUpdateTutorialPosition(); }
    // Ends the tutorial without confirming it, as the end of the level does.
    void OnReset() { ResetTutorial(); }

private:
    bool Begin(const std::function<bool()>& condition);
    Task<> ShowWhenReady(std::function<bool()> condition, CancelToken token);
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
    // Whether it is this tutorial's turn. It may still be waiting for its condition.
    bool _isActive = false;
    bool _isShown = false;
};
