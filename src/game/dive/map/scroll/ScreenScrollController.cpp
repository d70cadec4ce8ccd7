#include "game/dive/map/scroll/ScreenScrollController.h"

void ScreenScrollController::UpdateScrollHandlers()
{
    _scrollControllers = GetNode().FindAllInSubtree<IItemsScrollController>();
    _scrollHandlers = GetNode().FindAllInSubtree<IScrollController>();
}

void ScreenScrollController::OnLateUpdate()
{
    if (_hasItems && std::abs(AnchoredY() - _previousPositionY) > _settings.ScrollDelta)
        Scroll();
}

void ScreenScrollController::SetScrollPosition(float anchoredY)
{
    Find<ScrollView>()->StopMovement();
    const float end = std::max(0.f, Content().Size().Y - ViewportHeight());
    Content().SetPosition({Content().Position().X, std::min(anchoredY, end)});
}

void ScreenScrollController::SetupMinMaxScrollOffset(float min, float max)
{
    _minScrollOffset = min;
    _maxScrollOffset = max;
    UpdateMinMaxScrollPosition(-AnchoredY());
}

void ScreenScrollController::UpdateMinMaxScrollPosition(float position)
{
    const Vec2 offsets = _settings.InspectorOffset.value_or(Vec2{_minScrollOffset, _maxScrollOffset});
    _currentMinScrollPositionY = position + offsets.X;
    _currentMaxScrollPositionY = position - offsets.Y;
}

void ScreenScrollController::InitializeScrollControllers()
{
    for (IItemsScrollController* layer : _scrollControllers)
        layer->Initialize(ViewportHeight(), Content().Size());
}

void ScreenScrollController::SpawnScrollControllersItems(float position)
{
    _hasItems = true;
    for (IItemsScrollController* layer : _scrollControllers)
        layer->SpawnStartItems(position);
}

void ScreenScrollController::ClearScrollControllers()
{
    _hasItems = false;
    for (IItemsScrollController* layer : _scrollControllers)
        layer->ClearItems();
}

// Updates the layers even if a limit has stopped the step, because a quick finger can cross their whole margin in one.
float ScreenScrollController::Scroll()
{
    const float allowed = std::max(std::min(AnchoredY(), -_currentMaxScrollPositionY), -_currentMinScrollPositionY);
    if (allowed != AnchoredY())
        SetScrollPosition(allowed + std::copysign(_settings.ScrollStopOffset, AnchoredY() - allowed));
    if (!_settings.IsLimitScrolling)
        Find<ScrollView>()->StopMovement();
    else
        for (IScrollController* handler : _scrollHandlers)
            handler->HandleScroll(-AnchoredY());
    return _previousPositionY = AnchoredY();
}

void ScreenScrollController::RebuildAtPosition(float position)
{
    UpdateMinMaxScrollPosition(position);
    if (std::abs(-AnchoredY() - position) <= _settings.ScrollDelta)
        return;
    SetScrollPosition(-position);
    ClearScrollControllers();
    SpawnScrollControllersItems(position);
}
