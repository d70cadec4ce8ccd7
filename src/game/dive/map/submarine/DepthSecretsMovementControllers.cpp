#include "game/dive/map/submarine/DepthSecretsMovementControllers.h"

#include "game/dive/map/DepthSecretsLevelsScreenScrollController.h"

Vec2 DepthSecretsSubmarineMovementController::GetFinalSubmarinePosition(const IDepthSecretsScreenElement& element) const
{
    const DepthSecretsSubmarineParameters& submarine = _config->SubmarineParameters;
    const Vec2 position = _grid->GetScreenPosition(element.ModelPosition);
    if (_data->IsElementHorizontal(element))
        return position + submarine.OffsetIfLevelHorizontal;
    const bool isAtLeftEdge = std::abs(element.ModelPosition.X - 1) < 0.01f;
    return position + (isAtLeftEdge ? submarine.OffsetIfXHorizontalEqualToOne : submarine.OffsetIfLevelVertical);
}

void DepthSecretsSubmarineMovementController::MoveInstantToElement(const DepthSecretsElement& element)
{
    GetNode().SetPosition(GetFinalSubmarinePosition(RouteStopOf(element)));
}

void DepthSecretsSubmarineMovementController::MoveToInitialPositionInstant()
{
    GetNode().SetPosition({GetNode().Parent()->Size().X / 3, -260});
}

Sequence DepthSecretsSubmarineMovementController::MoveToFirstLevel()
{
    const Vec2 end = GetFinalSubmarinePosition(_config->GetGenerationResult().GetLevel(0));
    return Find<DepthSecretsSubmarineView>()->MoveByPath({end}, _config->SubmarineParameters.MoveToFirstLevelTime);
}

// The submarine cuts the last corner.
Sequence DepthSecretsSubmarineMovementController::MoveByElements(
    const DepthSecretsElement& from, const DepthSecretsElement& to)
{
    const int first = RouteStopOf(from).LinePointBeforeIndex;
    const int last = RouteStopOf(to).LinePointAfterIndex;
    std::vector<Vec2> points{_grid->GetScreenPosition(RouteStopOf(from).ModelPosition)};
    for (const DepthSecretsGridPoint point : _data->GetLinePointsForRange(first + 1, last - 2))
        points.push_back(_grid->GetScreenPosition(point));
    points.push_back(GetFinalSubmarinePosition(RouteStopOf(to)));
    return Find<DepthSecretsSubmarineView>()->MoveByPath(
        std::move(points), _config->SubmarineParameters.CalculatePathTime(std::max(last - first, 1)));
}

DepthSecretsLevelsScreenMovementController::DepthSecretsLevelsScreenMovementController(
    DepthSecretsSubmarineMovementController& submarine, DepthSecretsLevelsScreenScrollController& scroll,
    DepthSecretsLevelsCursorInterceptor& cursor, DepthSecretsLevelsScreenLineView& line)
    : _submarine(submarine),
      _scroll(scroll),
      _cursor(cursor),
      _line(line)
{
}

void DepthSecretsLevelsScreenMovementController::PlaceAt(const std::optional<DepthSecretsElement>& element)
{
    _previousElement = element;
    if (element)
        _submarine->MoveInstantToElement(*element);
    else
        _submarine->MoveToInitialPositionInstant();
    _line->SetPassedUpTo(RouteStopOf(element.value_or(_progress->DepthPointOrFirstLevel())).ModelPosition);
    FollowSubmarine();
    ShowTutorial();
}

void DepthSecretsLevelsScreenMovementController::MoveInstant(const DepthSecretsElement& element)
{
    _trip.Complete();
    _isFollowToStartElement = false;
    PlaceAt(element);
}

void DepthSecretsLevelsScreenMovementController::MoveToPrewiousDepthPointInstant()
{
    if (const auto previous = _depthPoints->TryGetPreviousDepthPointFromCurrent())
        MoveInstant(*previous);
}

void DepthSecretsLevelsScreenMovementController::MoveToInitialElementInstant()
{
    _trip.Complete();
    _isFollowToStartElement = true;
    if (_progress->IsNoProgress())
        PlaceAt({});
    else
        PlaceAt(
            _progress->IsCurrentElementDepthPoint() ? _progress->CurrentElement()
                                                    : _progress->DepthPointOrFirstLevel());
}

void DepthSecretsLevelsScreenMovementController::MoveToPreviousElementInstant()
{
    _trip.Complete();
    PlaceAt(_previousElement);
}

Sequence DepthSecretsLevelsScreenMovementController::MoveByProgressedElements()
{
    const bool isReplay = std::exchange(_isFollowToStartElement, false);
    const DepthSecretsElement to = _progress->CurrentElement();
    const std::optional<DepthSecretsElement> from = std::exchange(_previousElement, to);
    Sequence trip;
    if (from == to)
    {
        _scroll->Rebuild(_submarine->SubmarinePosition());
        ShowTutorial();
        return trip;
    }

    HideTutorial();
    _scroll->Rebuild(_submarine->SubmarinePosition());
    _line->SetPassedUpTo(RouteStopOf(to).ModelPosition);
    _trip = trip.AppendInterval(isReplay ? 0.5f : 0)
                .Append(from ? _submarine->MoveByElements(*from, to) : _submarine->MoveToFirstLevel())
                .OnUpdate(this, &DepthSecretsLevelsScreenMovementController::FollowSubmarine)
                .OnComplete(this, &DepthSecretsLevelsScreenMovementController::ShowTutorial);
    return trip;
}

void DepthSecretsLevelsScreenMovementController::FollowSubmarine()
{
    _scroll->MoveScreenToPosition(_submarine->SubmarinePosition());
}
