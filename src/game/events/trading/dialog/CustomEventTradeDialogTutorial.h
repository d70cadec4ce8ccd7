#pragma once

#include "engine/nodes/Component.h"

class TutorialMessage;

// Explains trading: all is dimmed but the counters and one offer. A tap anywhere closes it.
class CustomEventTradeDialogTutorial : public Component
{
public:
    static CustomEventTradeDialogTutorial& Build(Node& panel);

    void Show(Node& counters, Node& offer);
    void TryCloseTutorial();

private:
    Ref<TutorialMessage> _message;
    Ref<Node> _cursor;
    std::vector<Ref<Node>> _lifted;
};
