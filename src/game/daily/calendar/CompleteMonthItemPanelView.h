#pragma once

#include "engine/nodes/Component.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class CollectionsController;
class DailySessionCounterService;
class MyDtTime;

// Shows on its node's label how many days of the current month are left.
class CompleteMonthItemPanelView : public Component, public INavBarSetupListener, public INavBarActivateListener
{
public:
    void Construct(DailySessionCounterService& sessions);

    void OnNavBarSetup() override { UpdateDays(); }
    void OnNavBarActivate() override { UpdateDays(); }

private:
    void UpdateDays();

    Service<CollectionsController> _collections;
    Service<const MyDtTime> _time;
};
