#pragma once

#include "base/events/Event.h"
#include "engine/drawing/text/Label.h"
#include "game/screens/navigation/NavBarTabs.h"

class AppAnalytics;
class LocalizationUtils;

// Stands for a page that is not open yet: says from which level on it is, and leads back to the cove.
class NavBarLockedPaneView : public Component
{
public:
    static NavBarLockedPaneView& Build(Node& parent, const NavBarTab& tab);

    explicit NavBarLockedPaneView(const NavBarTab& tab) : _tab(tab) {}
    void Construct(AppAnalytics& analytics, LocalizationUtils& texts)
    {
        _analytics = &analytics;
        _texts = &texts;
    }

    Event<> OnBack;

    // The level as players count, from 1.
    void Setup(int unlockLevel);

private:
    void OnBackClick();

    const NavBarTab& _tab;
    AppAnalytics* _analytics = nullptr;
    LocalizationUtils* _texts = nullptr;
    Ref<Label> _message;
};
