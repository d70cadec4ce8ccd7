#pragma once

#include "game/dive/map/scroll/ScreenScrollController.h"
#include "game/dive/route/DepthSecretsScreenServices.h"

class DepthSecretsRemoteConfig;
class GlobalEventManager;

// Converts places on the map to scroll positions, and builds the layers there. Belongs on the node of the scroll view.
class DepthSecretsLevelsScreenScrollController : public Component
{
public:
    void Construct(GlobalEventManager& events);

    // Adapts the map to the size of the screen. This removes all items, and UpdateAllElements shows them again.
    void InitializeScrolling();
    // Builds all layers again at the current scroll position.
    void UpdateAllElements();
    void MoveScreenToPosition(Vec2 mapPosition);
    void Rebuild(Vec2 mapPosition);
    // The scroll position at which this place is a little above the middle of the screen.
    float GetScreenAnchoredPosition(Vec2 mapPosition) const;
    float GetScreenAnchoredPositionForElement(const DepthSecretsElement& element) const;

private:
    ScreenScrollController& Scroll() const { return *Find<ScreenScrollController>(); }
    float CalculateContentSize() const;
    // How far the player may scroll, up as well as down.
    float CalculateMaxScrollOffset() const;
    void SetupMaxScrollOffset();

    Service<const DepthSecretsScreenDataService> _data;
    Service<DepthSecretsScreenGridService> _grid;
    Service<const DepthSecretsRemoteConfig> _config;
};
