#pragma once

#include "engine/nodes/Layer.h"
#include "kit/dialogs/toasts/NotificationDialog.h"

// A toast that can lie above a dialog or an effect.
//
//     dialogs.ShowNotification<LayerNotificationDialog>(screen, type).SetSortingLayerAndOrder(Layer::Loading, 100);
class LayerNotificationDialog : public NotificationDialog
{
public:
    static LayerNotificationDialog& Build(Node& parent) { return BuildAs<LayerNotificationDialog>(parent); }

    // Applies until the toast disappears.
    LayerNotificationDialog& SetSortingLayerAndOrder(Layer layer, int order)
    {
        GetNode().SetLayer(layer, order);
        return *this;
    }

    void OnReset() override
    {
        NotificationDialog::OnReset();
        GetNode().ClearLayer();
    }
};
