#pragma once

#include "base/events/Event.h"
#include "game/events/trading/CustomEventConfig.h"

ENUM(CustomEventTradeOfferStatus, InProgress = 0, Completed = 1, Accepted = 2, Unavailable = 3)

// The part of an offer that is saved.
struct CustomEventRecipe
{
    TierCounts RecipeParts;
    int RecipeIndex = 0;

    void Fields(Archive& a)
    {
        a("RecipeParts", RecipeParts);
        a("RecipeIndex", RecipeIndex);
    }
};

// An offer to trade items for a chest. Offers are identified by their number in the event's sequence of recipes.
class CustomEventTradeOffer : public CustomEventRecipe
{
public:
    using enum CustomEventTradeOfferStatus;

    explicit CustomEventTradeOffer(CustomEventRecipe recipe) : CustomEventRecipe(std::move(recipe)) {}

    Event<CustomEventTradeOfferStatus> StatusChanged;

    CustomEventTradeOfferStatus Status() const { return _status; }
    // Whether the offer is still open, even if the player does not have enough items yet.
    bool CanBeAccepted() const { return _status == InProgress || _status == Completed; }
    void Complete() { StatusChanged(_status = Completed); }
    void UnComplete() { StatusChanged(_status = InProgress); }
    void Accept() { StatusChanged(_status = Accepted); }
    void Disable() { StatusChanged(_status = Unavailable); }
    void SetIndex(int index) { RecipeIndex = index; }

    bool operator==(const CustomEventTradeOffer& other) const { return RecipeIndex == other.RecipeIndex; }

private:
    CustomEventTradeOfferStatus _status = InProgress;
};

// Shared, because a card keeps showing its offer after the repository has removed it.
using SharedTradeOffer = std::shared_ptr<CustomEventTradeOffer>;
