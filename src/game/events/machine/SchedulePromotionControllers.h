#pragma once

#include "game/events/machine/BaseScheduleEventController.h"
#include "game/store/promotions/EventMachinePromotionsProvider.h"

// An event that does nothing but set the time of an offer.
class SchedulePromotionControllerBase : public BaseScheduleEventController
{
public:
    SchedulePromotionControllerBase(
        const MyDtTime& time, EventMechanicsPlayerSettings& mechanics, IEventMachinePromotionsProvider& promotions)
        : BaseScheduleEventController(time, mechanics),
          _promotions(promotions)
    {
    }

    void OnFinish() override
    {
        if (const auto id = _promotions.GetPromotionId(Type()))
            _promotions.UnblockPromotion(*id);
    }

private:
    IEventMachinePromotionsProvider& _promotions;
};

class SchedulePromotionControllerChristmasPromo : public SchedulePromotionControllerBase
{
public:
    using SchedulePromotionControllerBase::SchedulePromotionControllerBase;

    EventMechanicType Type() const override { return EventMechanicType::ChristmasPromotion; }
};
