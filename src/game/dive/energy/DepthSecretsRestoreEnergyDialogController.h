#pragma once

#include "game/dive/energy/DepthSecretsEnergyRestoreDialogView.h"
#include "game/dive/energy/DepthSecretsEnergyViewBase.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class HideableCoinsCountView;
class PlayerSettings;

// Comes when a level cannot be paid: energy for coins or for a video. It goes by itself when the energy is full.
class DepthSecretsRestoreEnergyDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;

    static DepthSecretsRestoreEnergyDialogController& Build(Node& parent);

    void Construct();

    // Raised once when the player has closed it without new energy.
    Event<> OnCancel;
    // The counter of the screen behind it follows a purchase.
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
    // As it stands on the buttons.
    DepthSecretsEnergyRestoreConfig _offers;
    bool _isClosedByCloseButton = false;
};
