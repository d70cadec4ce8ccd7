#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"

class AdsController;
class ControlPanel;
class LevelEvents;
class LevelScenery;
class WordsBoardController;

// The room for a banner. The control panel moves up for it, and shrinks a little before the slots of the board
// become too small. The room stays until the next level, also while a dialog hides the banner: nothing jumps.
class AdBannerPanel : public Component
{
public:
    static constexpr float Height = 168;

    static AdBannerPanel& Build(Node& layout);
    void Construct(LevelEvents& events);

private:
    void OnBannerVisibleChanged(bool isVisible);
    void MakeRoom();
    void ShowRoom(float part);

    Service<AdsController> _ads;
    Service<ControlPanel> _panel;
    Service<WordsBoardController> _board;
    Service<LevelScenery> _scenery;
    Tween _gliding;
    bool _hasRoom = false;
    bool _shrinksPanel = false;
};
