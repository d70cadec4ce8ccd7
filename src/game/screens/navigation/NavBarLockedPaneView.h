#pragma once

#include "base/events/Event.h"
#include "engine/drawing/text/Label.h"
#include "game/screens/navigation/NavBarTabs.h"

class AppAnalytics;
class LocalizationUtils;

// Shown instead of a locked page: tells at which level the page opens, and leads back to the cove.
class NavBarLockedPaneView : public Component
{
public:
    static NavBarLockedPaneView& Build(Node& parent, const NavBarTab& tab);

    explicit NavBarLockedPaneView(const NavBarTab& tab) : _tab(tab) {}

    Event<> OnBack;

    // The level as players count, from 1.
    void Setup(int unlockLevel);

private:
    void OnBackClick();

    const NavBarTab& _tab;
    Service<AppAnalytics> _analytics;
    Service<LocalizationUtils> _texts;
    Ref<Label> _message;
};
