#pragma once

#include "engine/nodes/Component.h"

class AdsController;
class ControlPanel;
class LevelScenery;
class WordsBoardController;

// The ground under a banner. The control panel moves up for it, and shrinks a little before the slots of the board
// become too small.
class AdBannerPanel : public Component
{
public:
    static constexpr float Height = 168;

    static AdBannerPanel& Build(Node& layout);
    void Construct(AdsController& ads, ControlPanel& panel, WordsBoardController& board, LevelScenery& scenery);

private:
    void OnBannerVisibleChanged(bool isVisible);

    Ref<ControlPanel> _panel;
    Ref<WordsBoardController> _board;
    Ref<LevelScenery> _scenery;
};
