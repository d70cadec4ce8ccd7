#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/text/Label.h"
#include "kit/widgets/progress/Bars.h"

class Button;
class ColorRect;
class GameLevelController;
class GameRouterController;
class LocalizationUtils;
class PacksConfig;

// A pack in the list of all: what it is called, how far the player has come, and a button that leads to the level that
// waits.
class PackItemView : public Component
{
public:
    static constexpr float Height = 200;

    static PackItemView& Build(Node& parent);
    void Construct();

    void Setup(int packId, bool isLocked, int progressLevels);
    // From 0, out of sight, to 1.
    void UpdateVisiblePercentage(float visiblePercentage);

private:
    // Behind its last level the last pack counts a way without end.
    std::string ProgressText(int packId, int progressLevels) const;
    void OnSelectPack();

    Service<GameLevelController> _levels;
    Service<GameRouterController> _router;
    Service<const PacksConfig> _packs;
    Service<const LocalizationUtils> _texts;
    Ref<Node> _content;
    Ref<ColorRect> _background;
    Ref<Image> _iconBackground;
    Ref<Image> _icon;
    Ref<Label> _title;
    Ref<Label> _progressText;
    Ref<ProgressBar> _progress;
    Ref<Button> _playButton;
    Ref<Image> _playIcon;
};
