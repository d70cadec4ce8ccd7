#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"

class TutorialMessage;

// A hand below a letter of the board, and a message below the hand.
class CharacterTutorialScreen : public Component
{
public:
    // The node covers the screen, and is active while the message is shown.
    static CharacterTutorialScreen& AddTo(Node& root);

    void Setup(const std::string& tutorialMessage, Callback<> onTutorialConfirmed);
    void ShowScreen(const Node& letter);
    void MoveTo(const Node& letter);
    // Fades out together with the black screen, and takes no taps while it does.
    void HideScreen();
    void ClearConfirmation() { _onTutorialConfirmed = {}; }
    // Confirms once, however often it is called.
    void OnClick() { std::exchange(_onTutorialConfirmed, {})(); }

private:
    Ref<TutorialMessage> _panel;
    Ref<Node> _cursor;
    Callback<> _onTutorialConfirmed;
};
