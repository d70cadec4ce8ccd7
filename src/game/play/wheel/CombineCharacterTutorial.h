#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"

#include <vector>

class LineView;

// The dotted line that leads beginners through the letters of a word.
class CombineCharacterPathDrawerTutorial : public Component
{
public:
    static CombineCharacterPathDrawerTutorial& Build(Node& parent);

    // Another path than the last one comes after that has faded. Places of the world.
    Sequence ShowPath(std::vector<Vec2> positions, bool isPathEqual);
    Sequence HidePath();

private:
    void SetPath(const std::vector<Vec2>& positions);
    Tween FadeOut();

    Ref<LineView> _line;
    bool _isShown = false;
};

// The hand that shows again and again how to swipe.
class CombineCharacterTutorial : public Component
{
public:
    static CombineCharacterTutorial& Build(Node& parent);

    // A single letter needs no hand. Places of the world.
    void ShowTutorial(const std::vector<Vec2>& path);
    void HideTutorial();

private:
    // From 0 at the first point to the number of the last one; beyond them the hand fades.
    void Point(float progress);

    // Places within the parent, which may move or grow meanwhile.
    std::vector<Vec2> _path;
};
