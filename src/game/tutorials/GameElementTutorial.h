#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"

#include <optional>

class BlackScreen;
class TutorialMessage;

// Introduces an element of the screen: everything else is dimmed, a tip says what it is for and a hand points at it.
// The element itself can be touched.
class GameElementTutorial : public Component
{
public:
    // The tip lies above the element, in the middle of the screen; the element stands that far right of the middle.
    static GameElementTutorial& AddTo(Node& element, float x, const char* message);
    void Construct(BlackScreen& blackScreen) { _blackScreen = &blackScreen; }

    // A tap beside the element ends the tutorial if somebody wants to hear of it.
    void ShowTutorial(const Callback<>& onBlockPanelClick = {});
    void HideTutorial();
    // The hand alone, in front of the normal screen.
    void ShowTutorialCursor();
    void HideTutorialCursor() { HideTutorial(); }

private:
    BlackScreen* _blackScreen = nullptr;
    Ref<TutorialMessage> _tip;
    Ref<Node> _cursor;
    // Where the element is drawn when nobody points at it.
    std::optional<Node::LayerPlace> _layer;
    bool _isDimmed = false;
};
