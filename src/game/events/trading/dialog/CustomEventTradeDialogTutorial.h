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

    void Construct(CustomEventPlayerSettings& settings, AppAnalytics& analytics)
    {
        _settings = &settings;
        _analytics = &analytics;
    }

    // Once in each season.
    void TryShowTutorial(Node& counters, Node& offer);
    void TryCloseTutorial();

private:
    CustomEventPlayerSettings* _settings = nullptr;
    AppAnalytics* _analytics = nullptr;
    Ref<TutorialMessage> _message;
    Ref<Node> _cursor;
    std::vector<Ref<Node>> _lifted;
};
