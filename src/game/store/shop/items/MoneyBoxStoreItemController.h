#pragma once

#include "game/store/shop/items/StoreItemController.h"

class Chip;
class DialogsManager;
class MoneyBoxController;
class MoneyBoxPigView;
class TimerView;

// Shows the money box as it is, whatever the offer says.
class MoneyBoxStoreItemView : public StoreRowView
{
public:
    using Super = StoreRowView;

    void Construct(MoneyBoxController& moneyBox) { _moneyBox = &moneyBox; }
    void LayOut();

    void UpdateView(const IStoreBundleViewConfigProvider& offer) override;
    void OnReset() override;

private:
    MoneyBoxController* _moneyBox = nullptr;
    Ref<MoneyBoxPigView> _pigView;
    Ref<TimerView> _timerView;
    Ref<Chip> _sticker;
};

// Sells the full money box. When it is bought the box is opened, and the row fades away.
class MoneyBoxStoreItemController : public StoreItemController
{
public:
    using Super = StoreItemController;

    static MoneyBoxStoreItemController& Build(Node& parent);
    void Construct(MoneyBoxController& moneyBox, DialogsManager& dialogs);

    void OnSetup() override;
    void OnPurchaseComplete(const std::string& offerId) override;

private:
    void OnMoneyBoxChanged();
    void OnFaded();

    MoneyBoxController* _moneyBox = nullptr;
    DialogsManager* _dialogs = nullptr;
};
