#pragma once

#include "base/objects/Object.h"
#include "game/levels/EventMechanicType.h"

#include <optional>
#include <string>
#include <vector>

class PlayerSettings;
class PromotionListRemoteConfig;

// Which promotions come and go with a timed event.
class IEventMachinePromotionsProvider
{
public:
    virtual ~IEventMachinePromotionsProvider() = default;

    virtual bool IsUseEventMachine(const std::string& promotionId) const = 0;
    // The offer of a promotion that is tied to an event; empty for all others.
    virtual std::optional<std::string> GetOfferId(const std::string& promotionId) const = 0;
    // Nothing for an event without a promotion.
    virtual std::optional<std::string> GetPromotionId(EventMechanicType type) const = 0;
    // Such a promotion can be bought again when its event comes back.
    virtual void UnblockPromotion(const std::string& promotionId) = 0;
};

// Tells which timed events run.
class IPromotionEvents
{
public:
    virtual ~IPromotionEvents() = default;

    // Starts and ends events with a promotion according to their schedules, and returns those that are running.
    virtual std::vector<EventMechanicType> UpdatePromotionEvents() = 0;
};

// Always uses the current list of promotions. There is one even before anything has been fetched.
class EventMachinePromotionsProvider : public Object, public IEventMachinePromotionsProvider
{
public:
    EventMachinePromotionsProvider(const PromotionListRemoteConfig& list, PlayerSettings& player)
        : _list(list),
          _player(player)
    {
    }

    bool IsUseEventMachine(const std::string& promotionId) const override
    {
        return GetOfferId(promotionId).has_value();
    }
    std::optional<std::string> GetOfferId(const std::string& promotionId) const override;
    std::optional<std::string> GetPromotionId(EventMechanicType type) const override;
    void UnblockPromotion(const std::string& promotionId) override;

private:
    const PromotionListRemoteConfig& _list;
    PlayerSettings& _player;
};
