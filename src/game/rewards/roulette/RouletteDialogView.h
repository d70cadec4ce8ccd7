#pragma once

#include "engine/nodes/Component.h"
#include "kit/widgets/BaseButtonView.h"

class Button;
class EconomySettings;
class InternetConnectionInfoService;
class Label;
class RewardVideoButton;
class RouletteController;

// Offers more spins with the price of the store, and is grey while the player is offline.
class RouletteBuySpinsButton : public BaseButtonView
{
public:
    void UpdateView() override;
    void OnUpdate(float seconds) override;

private:
    Service<const EconomySettings> _economy;
    Service<const InternetConnectionInfoService> _connection;
    float _timer = 0;
};

// The title of the helm and its buttons. Without free spins, the title is replaced by the time until the next one, and
// the buttons offer spins for a video or for money.
class RouletteDialogView : public Component
{
public:
    static RouletteDialogView& Build(Node& parent);

    Ref<Button> SpinButton;
    Ref<RewardVideoButton> RewardedSpinButton;
    Ref<Button> BuyButton;
    Ref<Button> SkipButton;

    void UpdateView();
    void SetButtonsActive(bool areActive) { _buttonsPane->SetActive(areActive); }

    void OnCreate() override;

private:
    void AddButtons(Node& parent);
    void UpdateButtons();

    Service<const RouletteController> _controller;
    Ref<Node> _title;
    Ref<Node> _timer;
    Ref<Node> _buttonsPane;
    Ref<Label> _spinsCount;
};
