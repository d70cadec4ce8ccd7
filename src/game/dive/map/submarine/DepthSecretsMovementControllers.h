#pragma once

#include "game/dive/map/marks/DepthSecretsLevelInterceptors.h"
#include "game/dive/map/marks/DepthSecretsLevelsScreenLineView.h"
#include "game/dive/map/submarine/DepthSecretsSubmarineView.h"

class DepthSecretsLevelsScreenScrollController;

// Where the submarine waits at a stop, and how it gets to another one. It lies on the submarine's node.
class DepthSecretsSubmarineMovementController : public Component
{
public:
    Vec2 SubmarinePosition() const { return GetNode().Position(); }

    void MoveInstantToElement(const DepthSecretsElement& element);
    // At the surface.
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
    // The one ahead, or the last of a completed dive; and the one with which the running pack began.
    void MoveToCurrentDepthPointInstant() { MoveInstant(_depthPoints->CurrentDepthPoint()); }
    void MoveToPrewiousDepthPointInstant();
    // To the start of the running pack: the next trip replays the way from there.
    void MoveToInitialElementInstant();
    // Where it stood, on a map of another size.
    void MoveToPreviousElementInstant();
    // Empty when the submarine is there already.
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
    // Where the next trip starts; none at the surface.
    std::optional<DepthSecretsElement> _previousElement;
    bool _isFollowToStartElement = false;
    Tween _trip;
};
