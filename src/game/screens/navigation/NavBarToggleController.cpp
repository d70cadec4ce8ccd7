#include "game/screens/navigation/NavBarToggleController.h"

#include "base/log/Dbg.h"
#include "game/analytics/AppAnalytics.h"
#include "game/screens/navigation/badges/TimerProviders.h"
#include "game/screens/navigation/NavBarFrame.h"
#include "game/screens/navigation/NavBarToggleView.h"
#include "game/screens/navigation/tutorials/NavBarToggleTutorialActivator.h"
#include "kit/config/gates/ISoftLaunchMechanicResolver.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/controls/TabBar.h"

#include <algorithm>

namespace
{
// The provider for this tab, or null.
template <class Provider>
Provider* FindByType(const std::vector<Provider*>& providers, NavBarMenuElementType type)
{
    const auto found =
        std::find_if(providers.begin(), providers.end(), [type](Provider* one) { return one->Type() == type; });
    return found == providers.end() ? nullptr : *found;
}
}

NavBarToggleController& NavBarToggleController::Build(Node& bar, const NavBarTab& tab, NavBarFrame& frame)
{
    Node& node = AddTab(bar, tab.Icon, tab.Name, tab.Type == NavBarMenuElementType::Main).GetNode();
    node.SetName(EnumName(tab.Type));
    auto& view = NavBarToggleView::Build(
        node, tab.Type != NavBarMenuElementType::Ruvuvovod && tab.Type != NavBarMenuElementType::Dive);
    frame.OnLocked.Add(&view, &NavBarToggleView::SetLocked);
    return node.Add<NavBarToggleController>(tab, frame);
}

void NavBarToggleController::Construct(
    std::vector<ISoftLaunchMechanicResolver*> mechanics, std::vector<INavBarToggleNotificationProvider*> notifications,
    std::vector<INavBarToggleTimerProvider*> timers)
{
    _mechanics = std::move(mechanics);
    _notifications = FindByType(notifications, Type());
    _timer = FindByType(timers, Type());
}

void NavBarToggleController::OnCreate()
{
    Find<Toggle>()->OnValueChanged.Add(this, &NavBarToggleController::SetSelected);
    auto& view = *Find<NavBarToggleView>();
    if (_notifications)
    {
        _notifications->OnChanged.Add(&view, &NavBarToggleView::SetNotification);
        view.SetNotification(_notifications->Count());
    }
    if (ITimerController* timer = _timer ? _timer->TimerController() : nullptr)
        view.SetTimer(*timer);
}

void NavBarToggleController::OnEnable()
{
    Dbg::Log("[NavBar]", "Enable:", EnumName(Type()));
}

void NavBarToggleController::OnDisable()
{
    Dbg::Log("[NavBar]", "Disable:", EnumName(Type()));
}

bool NavBarToggleController::IsEnabled() const
{
    for (const ISoftLaunchMechanicResolver* mechanic : _mechanics)
        if (mechanic->MechanicType() == _tab.Gate)
            return mechanic->IsEnabled();
    return true;
}

void NavBarToggleController::SetVisible(bool isVisible)
{
    GetNode().SetActive(isVisible);
    _frame->GetNode().SetActive(isVisible);
}

void NavBarToggleController::SetSelected(bool isSelected)
{
    if (!isSelected)
        return _frame->FreezeFrame();
    _sounds->PlaySound(AudioName::NavBarClick);
    if (auto* tutorial = GetNode().FindInSubtree<NavBarToggleTutorialActivator>())
        tutorial->OnConfirmTutorial();
    OnSelect(this);
    OnSelectedEvent();
}

void NavBarToggleController::OnPointerClick(PointerEvent&)
{
    _analytics->TrackTabBarClickEvent(Type());
}
