#pragma once

#include "game/dive/map/marks/DepthSecretsLevelInterceptors.h"
#include "game/dive/map/marks/DepthSecretsLevelsScreenLineView.h"
#include "game/dive/map/submarine/DepthSecretsSubmarineView.h"

class DepthSecretsLevelsScreenScrollController;

// Places the submarine beside a stop, and moves it to another one. Belongs on the submarine's node.
class DepthSecretsSubmarineMovementController : public Component
{
public:
    Vec2 SubmarinePosition() const { return GetNode().Position(); }

    void MoveInstantToElement(const DepthSecretsElement& element);
    // The initial position is at the surface.
    void MoveToInitialPositionInstant();
    Sequence MoveToFirstLevel();
    Sequence MoveByElements(const DepthSecretsElement& from, const DepthSecretsElement& to);

private:
    Vec2 GetFinalSubmarinePosition(const IDepthSecretsScreenElement& element) const;

    Service<const DepthSecretsScreenDataService> _data;
    Service<const DepthSecretsScreenGridService> _grid;
    Service<const DepthSecretsLevelsScreenConfig> _config;
};

// Brings the submarine to where the player is, and keeps the screen on it.
class DepthSecretsLevelsScreenMovementController : public Component
{
public:
    DepthSecretsLevelsScreenMovementController(
        DepthSecretsSubmarineMovementController& submarine, DepthSecretsLevelsScreenScrollController& scroll,
        DepthSecretsLevelsCursorInterceptor& cursor, DepthSecretsLevelsScreenLineView& line);

    void MoveToCurrentElementInstant() { MoveInstant(_progress->CurrentElement()); }
    // The current depth point is the one ahead, or the last one if the dive is completed. The previous one is where the
    // current pack began.
    void MoveToCurrentDepthPointInstant() { MoveInstant(_depthPoints->CurrentDepthPoint()); }
    void MoveToPrewiousDepthPointInstant();
    // Moves to the start of the current pack, so that the next trip replays the way from there.
    void MoveToInitialElementInstant();
    // Puts the submarine back where it was, after the map was built again.
    void MoveToPreviousElementInstant();
    // Returns an empty sequence if the submarine is there already.
    Sequence MoveByProgressedElements();

    void FollowSubmarine();
    void ShowTutorial() { _cursor->SetShown(true); }
    void HideTutorial() { _cursor->SetShown(false); }

private:
    void MoveInstant(const DepthSecretsElement& element);
    void PlaceAt(const std::optional<DepthSecretsElement>& element);

    Ref<DepthSecretsSubmarineMovementController> _submarine;
    Ref<DepthSecretsLevelsScreenScrollController> _scroll;
    Ref<DepthSecretsLevelsCursorInterceptor> _cursor;
    Ref<DepthSecretsLevelsScreenLineView> _line;
    Service<const DepthSecretsProgressService> _progress;
    Service<const DepthSecretsDepthPointsService> _depthPoints;
    // Where the next trip starts. Empty at the surface.
    std::optional<DepthSecretsElement> _previousElement;
    bool _isFollowToStartElement = false;
    Tween _trip;
};
