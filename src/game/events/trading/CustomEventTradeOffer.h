#pragma once

#include "base/events/Event.h"
#include "game/events/trading/CustomEventConfig.h"

ENUM(CustomEventTradeOfferStatus, InProgress = 0, Completed = 1, Accepted = 2, Unavailable = 3)

// What is saved of an offer.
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

// A set of items for a chest. Its number in the event's row of recipes is its identity.
class CustomEventTradeOffer : public CustomEventRecipe
{
public:
    using enum CustomEventTradeOfferStatus;

    explicit CustomEventTradeOffer(CustomEventRecipe recipe) : CustomEventRecipe(std::move(recipe)) {}

    Event<CustomEventTradeOfferStatus> StatusChanged;

    CustomEventTradeOfferStatus Status() const { return _status; }
    // Whether it is still in play, with enough items or without.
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

// A card goes on showing its offer when the repository has let go of it.
using SharedTradeOffer = std::shared_ptr<CustomEventTradeOffer>;
