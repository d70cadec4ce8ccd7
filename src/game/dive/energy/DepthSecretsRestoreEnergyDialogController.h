#pragma once

#include "game/dive/energy/DepthSecretsEnergyRestoreDialogView.h"
#include "game/dive/energy/DepthSecretsEnergyViewBase.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class HideableCoinsCountView;
class PlayerSettings;

// Opens when the player has too little energy for a level, and offers more for coins or a video. Closes by itself after
// the player has got some, or when the energy is full.
class DepthSecretsRestoreEnergyDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;

    static DepthSecretsRestoreEnergyDialogController& Build(Node& parent);

    void Construct();

    // Raised when the player has closed the dialog without getting energy. Each listener is called only once.
    Event<> OnCancel;
    // The energy counter of the screen behind the dialog. It is updated along with a purchase.
    void SetupOuterEnergyView(Ref<DepthSecretsEnergyViewBase> view) { _outerEnergyView = std::move(view); }

protected:
    void ShowDialog(Callback<> onComplete) override;
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    void SetupButtons();
    void TryBuyEnergy();
    void BuyEnergy();
    void BuyEnergyAnimated(int energyToAdd, const Node& offer, const Tween& payment);
    void TryCloseDialogAnimated();
    void CloseAfter(const Sequence& animation);

    Ref<DepthSecretsEnergyRestoreDialogView> _view;
    Ref<DepthSecretsEnergyBarView> _energyView;
    Ref<DepthSecretsEnergyViewBase> _outerEnergyView;
    Ref<HideableCoinsCountView> _coins;
    Ref<Button> _coinsOffer;
    Ref<Label> _price;
    Ref<Button> _videoOffer;
    Service<DepthSecretsEnergyRepository> _energy;
    Service<const DepthSecretsRemoteConfig> _config;
    Service<PlayerSettings> _player;
    Service<InputController> _inputLock;
    Service<AppAnalytics> _analytics;
    // The offers as the buttons show them, even if the document has changed since.
    DepthSecretsEnergyRestoreConfig _offers;
    bool _isClosedByCloseButton = false;
};
