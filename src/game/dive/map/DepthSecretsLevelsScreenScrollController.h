#pragma once

#include "game/dive/map/scroll/ScreenScrollController.h"
#include "game/dive/route/DepthSecretsScreenServices.h"

class DepthSecretsRemoteConfig;
class GlobalEventManager;

// Turns places of the map into scroll positions, and builds the layers there. It lies on the scroll view's node.
class DepthSecretsLevelsScreenScrollController : public Component
{
public:
    void Construct(GlobalEventManager& events);

    // Measures the map for the size of the screen. Nothing is shown then.
    void InitializeScrolling();
    // Shows the layers anew, where the content stands.
    void UpdateAllElements();
    void MoveScreenToPosition(Vec2 mapPosition);
    void Rebuild(Vec2 mapPosition);
    // The scroll position that shows it a little above the middle.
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
