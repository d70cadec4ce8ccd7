#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"

class AdsController;
class ControlPanel;
class LevelEvents;
class LevelScenery;
class WordsBoardController;

// The space below the control panel for a banner. The panel moves up for it, and shrinks a little before the slots of
// the board become too small. The space stays until the next level, even while a dialog hides the banner, so that
// nothing jumps.
class AdBannerPanel : public Component
{
public:
    static constexpr float Height = 168;

    static AdBannerPanel& Build(Node& layout);
    void Construct(LevelEvents& events);

private:
    void OnBannerVisibleChanged(bool isVisible);
    void UpdateReservedSpace();
    void SetReservedSpace(float fraction);

    Service<AdsController> _ads;
    Service<ControlPanel> _panel;
    Service<WordsBoardController> _board;
    Service<LevelScenery> _scenery;
    Tween _gliding;
    bool _isSpaceReserved = false;
    bool _shrinksPanel = false;
};
