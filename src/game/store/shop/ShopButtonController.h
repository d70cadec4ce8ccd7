#pragma once

#include "engine/nodes/Component.h"
#include "engine/nodes/Place.h"

class CoinCountView;
class DialogsManager;
class SaleController;
class StoreActivitiesController;
class StoreDialogController;

// Makes a coin counter open the shop. In the main menu it also shows that there is a sale or a free activity slot.
class ShopButtonController : public Component
{
public:
    // The place needs no size.
    static CoinCountView& Build(Node& parent, const Place& place);

    void OnEnable() override;
    void OnDisable() override;
    void OnUpdate(float seconds) override;

protected:
    // Adds a node called ShopButton, which makes the whole counter tappable.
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
