#pragma once

#include "engine/tweens/Tween.h"

class AppAnalytics;
class CustomEventPlayerSettings;
class InputController;
class TutorialMessage;

// Explains trading, and dims everything except the counters and one offer. A tap anywhere closes it.
class CustomEventTradeDialogTutorial : public Component
{
public:
    static CustomEventTradeDialogTutorial& Build(Node& panel);

    // Shows the tutorial once per season.
    void TryShowTutorial(Node& counters, Node& offer);
    // Complete() does without the fade.
    Tween TryCloseTutorial();

private:
    Service<CustomEventPlayerSettings> _settings;
    Service<InputController> _input;
    Service<AppAnalytics> _analytics;
    Ref<TutorialMessage> _message;
    Ref<Node> _cursor;
    std::vector<Ref<Node>> _highlighted;
};
