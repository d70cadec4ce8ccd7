#pragma once

#include "engine/app/ForeignScreen.h"
#include "kit/widgets/controls/Buttons.h"
#include "services/store/LocalStore.h"

class ForeignScreens;

// Where the player pays in the local store. It names the goods as the shop does.
class PurchaseSheet : public ForeignScreen
{
public:
    PurchaseSheet(StoreProduct product, Callback<> onPaid) : _product(std::move(product)), _onPaid(std::move(onPaid)) {}

    void Build(Node& root) override;

    // The back key leaves it at Cancel.
    PaymentAnswer Answer() const { return _answer; }

private:
    void AddAnswer(
        Node& panel, const char* name, const Place& place, ButtonKind kind, Phrase text, PaymentAnswer answer);

    const StoreProduct _product;
    const Callback<> _onPaid;
    PaymentAnswer _answer = PaymentAnswer::Cancel;
};

class PaymentPresenter : public Object, public IPaymentPresenter
{
public:
    explicit PaymentPresenter(ForeignScreens& screens) : _screens(screens) {}

    Task<PaymentAnswer> Ask(StoreProduct product, Callback<> onPaid) override;

private:
    ForeignScreens& _screens;
};
