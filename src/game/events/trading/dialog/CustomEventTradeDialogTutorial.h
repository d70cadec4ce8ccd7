#pragma once

#include "engine/nodes/Component.h"

class AppAnalytics;
class CustomEventPlayerSettings;
class TutorialMessage;

// Explains trading: all is dimmed but the counters and one offer. A tap anywhere closes it.
class CustomEventTradeDialogTutorial : public Component
{
public:
    static CustomEventTradeDialogTutorial& Build(Node& panel);

    // Once in each season.
    void TryShowTutorial(Node& counters, Node& offer);
    void TryCloseTutorial();

private:
    Service<CustomEventPlayerSettings> _settings;
    Service<AppAnalytics> _analytics;
    Ref<TutorialMessage> _message;
    Ref<Node> _cursor;
    std::vector<Ref<Node>> _lifted;
};
