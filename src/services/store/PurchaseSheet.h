#pragma once

#include "base/events/Callback.h"
#include "engine/app/ForeignScreen.h"

#include <string>

// Where the local store lets the player pay. It is meant to look like no part of the game.
class PurchaseSheet : public ForeignScreen
{
public:
    enum class Choice
    {
        Pay,
        Cancel,
        Decline,
        PayLater,
    };

    // The callback comes with the tap that pays, now or later.
    PurchaseSheet(std::string product, std::string price, Callback<> onPaid)
        : _product(std::move(product)),
          _price(std::move(price)),
          _onPaid(std::move(onPaid))
    {
    }

    void Build(Node& root) override;

    // The back key leaves it at Cancel.
    Choice Answer() const { return _answer; }

private:
    void AddChoice(Node& sheet, const char* name, const char* text, Choice choice);
    void Choose(Choice choice);

    const std::string _product;
    const std::string _price;
    const Callback<> _onPaid;
    Choice _answer = Choice::Cancel;
};
