#pragma once

#include "engine/nodes/Component.h"
#include "engine/nodes/Place.h"

class CoinCountView;
class DialogsManager;
class SaleController;
class StoreActivitiesController;
class StoreDialogController;

// Makes a coin counter the way to the shop. That of the main menu also tells of a sale and of a free slot.
class ShopButtonController : public Component
{
public:
    // The place needs no size.
    static CoinCountView& Build(Node& parent, const Place& place);

    void OnEnable() override;
    void OnDisable() override;
    void OnUpdate(float seconds) override;

protected:
    // The whole counter can be tapped; that node is called ShopButton.
    Node& AddTouchArea();
    StoreDialogController& OpenShop();
    virtual void ShowStore();

private:
    void UpdateFreePanelState();

    Service<DialogsManager> _dialogs;
    Service<SaleController> _sales;
    Service<StoreActivitiesController> _activities;
    Ref<Node> _badgeImage;
    Ref<Node> _freeTextPanel;
};
