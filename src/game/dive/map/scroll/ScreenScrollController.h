#pragma once

#include "engine/controls/ScrollView.h"
#include "game/dive/map/scroll/ScrollContracts.h"

struct ScreenScrollSettings
{
    // Without it every movement is stopped where it is, and no layer hears of it.
    bool IsLimitScrolling = true;
    // How far up (x) and down (y) the player may scroll, whatever the screen says.
    std::optional<Vec2> InspectorOffset;
    // Smaller movements are no step.
    float ScrollDelta = 1;
    // So far beyond a limit the content stops.
    float ScrollStopOffset = 0.01f;
};

// Keeps the scroll view of its node within a window round the place that the screen shows, and tells every step to
// the layers and whoever else listens below it.
class ScreenScrollController : public Component
{
public:
    explicit ScreenScrollController(ScreenScrollSettings settings = {}) : _settings(settings) {}

    void OnCreate() override { UpdateScrollHandlers(); }
    void OnLateUpdate() override;

    float AnchoredY() const { return Content().Position().Y; }
    float ViewportHeight() const { return GetNode().Size().Y; }
    Node& Content() const { return Find<ScrollView>()->Content(); }

    bool IsTopFullScreenVisibleInViewport() const { return _currentMaxScrollPositionY >= -ViewportHeight(); }
    void SetupContentHeight(float height) { Content().SetSizeDelta({0, height}); }
    void SetScrollPosition(float anchoredY);
    // How far the player may scroll up and down from here.
    void SetupMinMaxScrollOffset(float min, float max);
    // The window lies round this position from now on.
    void UpdateMinMaxScrollPosition(float position);

    void InitializeScrollControllers();
    void SpawnScrollControllersItems(float position);
    void ClearScrollControllers();
    // One step, where the content is now. Answers where it ends.
    float Scroll();
    void RebuildAtPosition(float position);

private:
    void UpdateScrollHandlers();

    const ScreenScrollSettings _settings;

    std::vector<IItemsScrollController*> _scrollControllers;
    std::vector<IScrollController*> _scrollHandlers;
    float _minScrollOffset = 0;
    float _maxScrollOffset = 0;
    float _previousPositionY = 0;
    float _currentMinScrollPositionY = 0;
    float _currentMaxScrollPositionY = 0;
    bool _hasItems = false;
};
