#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"
#include "kit/texts/Phrase.h"

class BlackScreen;
class Image;
class TutorialMessage;

// Introduces an element of the screen: everything else is dimmed, a tip says what it is for and a hand points at it.
// The element itself can be touched.
class GameElementTutorial : public Component
{
public:
    // Shows the tip above the element. x is how far right of the screen's middle the element usually is.
    static GameElementTutorial& AddTo(Node& element, float x, const char* message);
    // For elements in the header: the tip lies below the element.
    static GameElementTutorial& AddBelow(Node& element, float x, const char* message);

    // If false, nothing is dimmed and everything can be touched.
    bool NeedShowBlackScreen = true;
    void SetTutorialMessage(Phrase message);

    // With a callback, a tap beside the element ends the tutorial and calls it.
    void ShowTutorial(const Callback<>& onBlockPanelClick = {});
    void HideTutorial();
    // Shows only the hand, without a tip and without dimming anything.
    void ShowTutorialCursor();
    void HideTutorialCursor() { HideTutorial(); }

private:
    static GameElementTutorial& AddWithTip(Node& element, float x, Image& tip, const char* message);
    void Dim(const Callback<>& onBlockPanelClick);

    Service<BlackScreen> _blackScreen;
    Ref<TutorialMessage> _tip;
    Ref<Node> _cursor;
    bool _isDimmed = false;
};
