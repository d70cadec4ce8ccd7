#pragma once

#include "engine/controls/ScrollView.h"
#include "game/dive/map/scroll/ScrollContracts.h"

struct ScreenScrollSettings
{
    // If false, every movement is stopped at once, and the layers are not updated.
    bool IsLimitScrolling = true;
    // Overrides how far up (x) and down (y) the player may scroll.
    std::optional<Vec2> InspectorOffset;
    // Smaller movements do not update the layers.
    float ScrollDelta = 1;
    // How far beyond a limit the content stops.
    float ScrollStopOffset = 0.01f;
};

// Limits how far the scroll view on its node can move from a given position, and passes every step on to the layers and
// all other scroll controllers below that node.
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
    // Sets how far the player may scroll up and down from the current position.
    void SetupMinMaxScrollOffset(float min, float max);
    // From now on the limits are measured from this position.
    void UpdateMinMaxScrollPosition(float position);

    void InitializeScrollControllers();
    void SpawnScrollControllersItems(float position);
    void ClearScrollControllers();
    // Applies the limits to the current position and updates the layers. Returns the position that results.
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
