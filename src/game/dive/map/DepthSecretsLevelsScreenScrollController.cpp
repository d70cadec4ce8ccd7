#include "game/dive/map/DepthSecretsLevelsScreenScrollController.h"

#include "engine/nodes/Scene.h"
#include "game/dive/DepthSecretsRemoteConfig.h"
#include "kit/application/GlobalEventManager.h"

namespace
{
constexpr float MapHeaderHeight = 184;
}

void DepthSecretsLevelsScreenScrollController::Construct(GlobalEventManager& events)
{
    events.OnRemoteDataFetched.Add(this, &DepthSecretsLevelsScreenScrollController::SetupMaxScrollOffset);
}

void DepthSecretsLevelsScreenScrollController::SetupMaxScrollOffset()
{
    const float maxOffset = CalculateMaxScrollOffset();
    Scroll().SetupMinMaxScrollOffset(maxOffset, maxOffset);
}

float DepthSecretsLevelsScreenScrollController::CalculateMaxScrollOffset() const
{
    return Scroll().ViewportHeight() * _config->GetConfigData().ScreenConfig.MaxScrollOffsetFromBottom;
}

float DepthSecretsLevelsScreenScrollController::CalculateContentSize() const
{
    return Scroll().ViewportHeight() / 2 - MapHeaderHeight + _grid->CellSize * float(_data->VerticalCellsCount()) +
           _grid->GridOffset * 2;
}

float DepthSecretsLevelsScreenScrollController::GetScreenAnchoredPosition(Vec2 mapPosition) const
{
    return std::min(mapPosition.Y + Scroll().ViewportHeight() / 2 - MapHeaderHeight, 0.f);
}

float DepthSecretsLevelsScreenScrollController::GetScreenAnchoredPositionForElement(
    const DepthSecretsElement& element) const
{
    return GetScreenAnchoredPosition(_grid->GetScreenPosition(RouteStopOf(element).ModelPosition));
}

void DepthSecretsLevelsScreenScrollController::InitializeScrolling()
{
    Scroll().ClearScrollControllers();
    _grid->Setup(GetNode().Size().X);
    Scroll().SetupContentHeight(CalculateContentSize());
    GetNode().GetScene().Layout(GetNode());
    SetupMaxScrollOffset();
    Scroll().InitializeScrollControllers();
}

void DepthSecretsLevelsScreenScrollController::UpdateAllElements()
{
    Scroll().ClearScrollControllers();
    Scroll().SpawnScrollControllersItems(-Scroll().AnchoredY());
    Scroll().Scroll();
}

void DepthSecretsLevelsScreenScrollController::MoveScreenToPosition(Vec2 mapPosition)
{
    Scroll().SetScrollPosition(-GetScreenAnchoredPosition(mapPosition));
    Scroll().UpdateMinMaxScrollPosition(-Scroll().AnchoredY());
}

void DepthSecretsLevelsScreenScrollController::Rebuild(Vec2 mapPosition)
{
    Scroll().RebuildAtPosition(GetScreenAnchoredPosition(mapPosition));
}
