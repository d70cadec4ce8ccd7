#pragma once

#include "game/store/shop/items/StoreItemController.h"

class Chip;
class DialogsManager;
class MoneyBoxController;
class MoneyBoxPigView;
class TimerView;

// Shows what the money box currently contains, not the goods of the offer.
class MoneyBoxStoreItemView : public StoreRowView
{
public:
    void LayOut();

    void UpdateView(const IStoreBundleViewConfigProvider& offer) override;
    void OnReset() override;

private:
    Service<MoneyBoxController> _moneyBox;
    Ref<MoneyBoxPigView> _pigView;
    Ref<TimerView> _timerView;
    Ref<Chip> _sticker;
};

// Sells the full money box. When it is bought the box is opened, and the row fades away.
class MoneyBoxStoreItemController : public StoreItemController
{
public:
    static MoneyBoxStoreItemController& Build(Node& parent);
    void Construct();

    void OnSetup() override;
    void OnPurchaseComplete(const std::string& offerId) override;

private:
    void OnMoneyBoxChanged();
    void OnFaded();

    Service<MoneyBoxController> _moneyBox;
    Service<DialogsManager> _dialogs;
};
