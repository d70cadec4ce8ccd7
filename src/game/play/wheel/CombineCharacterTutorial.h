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

    // Takes world positions. Unless isPathEqual, the previous path fades out first.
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

    // Takes world positions. Does nothing for a single letter.
    void ShowTutorial(const std::vector<Vec2>& path);
    void HideTutorial();

private:
    // Moves the hand along the path: 0 is the first point, 1 the second, and so on. The hand fades beyond both ends.
    void MoveHand(float progress);

    // Relative to the parent, which may move or grow during the animation.
    std::vector<Vec2> _path;
};
