#include "game/screens/navigation/NavBarController.h"

#include "engine/frame/Wait.h"
#include "engine/input/InputController.h"
#include "game/levels/unlocking/UnLockerController.h"
#include "game/screens/navigation/NavBarFrame.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/widgets/controls/TabBar.h"

#include <algorithm>

namespace
{
// The longest wait for the remote configuration, in seconds.
constexpr double FetchDelay = 0.5;
// The time that all pages get to take their places, before those out of view are switched off.
constexpr double SettleSeconds = 0.5;
constexpr float SwapSeconds = 0.3f;
// As a part of the width. After a shorter swipe the page springs back.
constexpr float DragPercentToSwipe = 0.1f;
}

NavBarController& NavBarController::Build(Node& parent)
{
    Node& node = parent.AddNode("Pages");
    Node& pages = node.AddNode("Content");
    node.Add<ScrollView>(pages, ScrollView::Axis::Horizontal).SetInertia(false);
    auto& controller = node.Add<NavBarController>();

    Node& bar = AddTabBar(parent);
    bar.SetName("NavBar");
    controller._bar = bar;
    controller.SetButtonsVisible(true);
    for (const NavBarTab& tab : NavBarTabs)
    {
        auto& toggle = NavBarToggleController::Build(bar, tab, NavBarFrame::Build(pages, tab.Type));
        toggle.OnSelect.Add(&controller, &NavBarController::OnSelect);
        controller._toggles.push_back(toggle);
    }
    return controller;
}

void NavBarController::Construct(std::vector<IRemoteConfigOnLoadedListener*> onLoadedListeners)
{
    _onLoadedListeners = std::move(onLoadedListeners);
    _gates->MechanicStatusChangedEvent.Add(this, &NavBarController::OnMechanicStatusChanged);
    Scroll().OnScroll.Add(this, &NavBarController::UpdateVisibility);
}

Node& NavBarController::Page(NavBarMenuElementType type) const
{
    return GetToggleByType(type)->Frame().GetNode();
}

NavBarToggleController* NavBarController::GetToggleByType(NavBarMenuElementType type) const
{
    for (const auto& toggle : _toggles)
        if (toggle->Type() == type)
            return toggle.Get();
    return nullptr;
}

void NavBarController::OnRouterStart()
{
    AwaitRemoteConfigFetch();
    Initialize();
}

Task<> NavBarController::AwaitRemoteConfigFetch()
{
    for (double waited = 0; !_config->IsRemoteDataFetched() && waited < FetchDelay; waited += _clocks->FrameTime())
        co_await Wait::EndOfFrame();
    // In reverse order: listeners of the scene come first in the list, but need the gates that SoftLaunchController
    // loads.
    for (auto listener = _onLoadedListeners.rbegin(); listener != _onLoadedListeners.rend(); ++listener)
        (*listener)->OnLoaded();
}

void NavBarController::Initialize()
{
    for (const auto& toggle : _toggles)
        if (toggle->IsEnabled())
        {
            _activeToggles.push_back(toggle);
            toggle->Frame().StartFrame();
        }
    Arrange();
    _isInitialized = true;
    _gates->DebugOnNavBarInitialized();
}

void NavBarController::OnMechanicStatusChanged(SoftLaunchMechanicType type, bool isEnabled)
{
    // Initialize has not added any tabs yet, and will ask for the gates itself.
    if (!_isInitialized)
        return;
    for (const auto& toggle : _toggles)
        if (toggle->Gate() == type)
            isEnabled ? InsertToggle(*toggle) : RemoveToggle(*toggle);
}

void NavBarController::InsertToggle(NavBarToggleController& toggle)
{
    const auto isThere = [this](const auto& one)
    { return std::find(_activeToggles.begin(), _activeToggles.end(), one) != _activeToggles.end(); };
    if (isThere(Ref(toggle)))
        return;
    std::vector<Ref<NavBarToggleController>> toggles;
    for (const auto& one : _toggles)
        if (one == &toggle || isThere(one))
            toggles.push_back(one);
    _activeToggles = std::move(toggles);
    toggle.Frame().StartFrame();
    Arrange();
    if (GetNode().IsActiveInTree())
    {
        toggle.Frame().SetupFrame();
        _unLockers->UpdateLockers(UnLockerUpdateEvent::OnNavBarEnabled);
    }
    UpdateVisibility();
}

void NavBarController::RemoveToggle(NavBarToggleController& toggle)
{
    if (std::erase(_activeToggles, Ref(toggle)) == 0)
        return;
    if (toggle.IsOn())
        ToFrame(NavBarMenuElementType::Main);
    Arrange();
    UpdateVisibility();
}

// Places the available tabs and their pages side by side, and hides all others.
void NavBarController::Arrange()
{
    _swap.Complete();
    for (const auto& toggle : _toggles)
        toggle->SetVisible(false);
    const float count = float(_activeToggles.size());
    Scroll().Content().SetPlace({.AnchorMin = {0, 0}, .AnchorMax = {count, 1}, .Pivot = {0, 0.5f}});
    for (size_t i = 0; i < _activeToggles.size(); ++i)
    {
        _activeToggles[i]->SetVisible(true);
        _activeToggles[i]->Frame().GetNode().SetPlace(Place::Stretch({float(i) / count, 0}, {float(i + 1) / count, 1}));
    }
    Rebuild();
}

// Brings the page of the selected tab into view, without an animation.
void NavBarController::Rebuild()
{
    for (const auto& toggle : _activeToggles)
        if (toggle->IsOn())
            _current = toggle;
    if (_current && !_swap.IsPlaying())
        Scroll().SetHorizontalPosition(CalculateNormalizedFramePosition());
}

float NavBarController::CalculateNormalizedFramePosition() const
{
    const auto index = std::find(_activeToggles.begin(), _activeToggles.end(), _current) - _activeToggles.begin();
    return _activeToggles.size() < 2 ? 0 : float(index) / float(_activeToggles.size() - 1);
}

void NavBarController::OnSetup()
{
    Rebuild();
    SetButtonsVisible(true);
    for (const auto& toggle : _activeToggles)
        toggle->Frame().SetupFrame();
    _unLockers->UpdateLockers(UnLockerUpdateEvent::OnNavBarEnabled);
    ShowPages();
    _isHomeAvailable = true;
}

Task<> NavBarController::ShowPages()
{
    co_await Wait::EndOfFrame();
    ActivateFrame();
    co_await Wait::Seconds(SettleSeconds);
    for (const auto& toggle : _toggles)
        toggle->Frame().LockUpdateVisibility(false);
    UpdateVisibility();
}

void NavBarController::UpdateVisibility()
{
    for (const auto& toggle : _activeToggles)
        toggle->Frame().UpdateVisibility();
}

void NavBarController::OnReset()
{
    for (const auto& toggle : _activeToggles)
        toggle->Frame().ResetFrame();
    _lastActiveFrame = nullptr;
}

void NavBarController::ActivateFrame()
{
    NavBarFrame& frame = _current->Frame();
    if (_lastActiveFrame == &frame)
        return frame.ThawFrame();
    frame.ActivateFrame();
    if (_lastActiveFrame)
        _lastActiveFrame->HideFrame();
    _lastActiveFrame = frame;
}

void NavBarController::OnSelect(NavBarToggleController* toggle)
{
    _swap.Kill();
    // No animation while a level hides the menu: the page is in view when the menu returns.
    if (!GetNode().IsActiveInTree())
        return Rebuild();
    _current = toggle;
    _swap = Tween::Value(
                &Scroll(), [](ScrollView& scroll) { return scroll.NormalizedPosition().X; },
                CalculateNormalizedFramePosition(), SwapSeconds, &ScrollView::SetHorizontalPosition)
                .HoldInput(*_input, *this)
                .OnComplete(this, &NavBarController::OnSwapEnd);
}

void NavBarController::OnSwapEnd()
{
    ActivateFrame();
    for (const auto& toggle : _toggles)
        toggle->Frame().SetDragging(false);
}

void NavBarController::OnBeginDrag(PointerEvent& event)
{
    // The scroll view has refused what is no swipe.
    if (_isDragLocked || !event.DragTarget)
        return;
    _dragStart = event.Position.X;
    _current->Frame().FreezeFrame();
    for (const auto& toggle : _toggles)
        toggle->Frame().SetDragging(true);
}

void NavBarController::OnEndDrag(PointerEvent& event)
{
    const float distance = (_dragStart - event.Position.X) / GetNode().Size().X;
    if (_isDragLocked)
        return;
    if (distance == 0)
        return _current->Frame().ThawFrame();
    const int change = std::abs(distance) < DragPercentToSwipe ? 0 : distance < 0 ? -1 : 1;
    const auto index = std::find(_activeToggles.begin(), _activeToggles.end(), _current) - _activeToggles.begin();
    const auto target = std::clamp<int64_t>(index + change, 0, int64_t(_activeToggles.size()) - 1);
    if (target == index)
        OnSelect(_current.Get());
    else
        _activeToggles[size_t(target)]->Select();
}

void NavBarController::ToFrame(NavBarMenuElementType type)
{
    for (const auto& toggle : _activeToggles)
        if (toggle->Type() == type)
            return toggle->Select();
}

void NavBarController::OnHome()
{
    if (_isHomeAvailable)
        ToFrame(NavBarMenuElementType::Main);
}

void NavBarController::SetDragLocked(bool isLocked)
{
    _isDragLocked = isLocked;
    Scroll().SetScrollable(!isLocked);
}

void NavBarController::SetOnlyInteractableToggle(NavBarMenuElementType type)
{
    for (const auto& toggle : _activeToggles)
        toggle->SetInteractable(toggle->Type() == type);
    SetDragLocked(true);
}

void NavBarController::SetAllTogglesInteractable()
{
    for (const auto& toggle : _toggles)
        toggle->SetInteractable(true);
    SetDragLocked(false);
}

void NavBarController::SetButtonsVisible(bool areVisible)
{
    _bar->SetLayer(areVisible ? Layer::NavBar : Layer::NavBarHidden);
}
