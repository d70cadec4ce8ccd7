#pragma once

#include "base/objects/Object.h"
#include "game/events/EventMechanicType.h"

#include <optional>
#include <string>

// Which promotions come and go with a timed event.
class IEventMachinePromotionsProvider
{
public:
    virtual ~IEventMachinePromotionsProvider() = default;

    virtual bool IsUseEventMachine(const std::string& promotionId) const = 0;
    // Nothing for an event without a promotion.
    virtual std::optional<std::string> GetPromotionId(EventMechanicType type) const = 0;
    // Such a promotion can be bought again when its event comes back.
    virtual void UnblockPromotion(const std::string& promotionId) = 0;
};

// So far there are none.
class EventMachinePromotionsProvider : public Object, public IEventMachinePromotionsProvider
{
public:
    bool IsUseEventMachine(const std::string&) const override { return false; }
    std::optional<std::string> GetPromotionId(EventMechanicType) const override { return {}; }
    void UnblockPromotion(const std::string&) override {}
};
