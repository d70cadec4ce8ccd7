#include "game/rewards/roulette/RouletteDialogView.h"

#include "engine/layout/LineGroup.h"
#include "game/advertising/rewarded/AddVideoButton.h"
#include "game/rewards/roulette/RouletteController.h"
#include "game/rewards/roulette/RouletteSlotView.h"
#include "game/store/offers/EconomySettings.h"
#include "kit/sound/AudioName.h"
#include "kit/time/timers/RealTimeTimerController.h"
#include "kit/time/timers/TimerView.h"
#include "kit/widgets/panels/Chips.h"
#include "services/device/InternetConnectionInfoService.h"

void RouletteBuySpinsButton::UpdateView()
{
    const OfferPtr offer = _economy->RouletteSpinsConfig();
    Find<ButtonLook>()->SetText(
        {"Roulette.Buy", offer->AmountOf(ContainerItemType::Spins), _economy->GetPrice(offer->ProductId())});
    GetNode().SetGrey(!_connection->IsConnected());
}

void RouletteBuySpinsButton::OnUpdate(float seconds)
{
    constexpr float interval = 1;
    if ((_timer += seconds) < interval)
        return;
    _timer = 0;
    UpdateView();
}

RouletteDialogView& RouletteDialogView::Build(Node& parent)
{
    auto& view = parent.Add<RouletteDialogView>();
    // Below the first row, half of which a million coins need.
    const Place header = Place::Top({740, 112}, 200);
    view._title = AddLabel(parent, header, Style::Title, "Roulette.Title", Colors::White).GetNode();

    view._timer = parent.AddNode("Timer", header);
    AddLabel(*view._timer, Place::TopRow(48, 4), Style::HeaderLine, "Roulette.NextSpin", Colors::White);
    AddLabel(*view._timer, Place::BottomRow(64), Style::ComboCounter, "", Colors::White).GetNode().Add<TimerView>();

    view.AddButtons(parent.AddNode("Sea", Place::OnScreen({140, 1392, 800, 344}, {0.5f, 0.8f}, {0.5f, 0.8f})));
    return view;
}

void RouletteDialogView::AddButtons(Node& parent)
{
    Node& pane = parent.AddNode("Buttons");
    pane.Add<VerticalGroup>(LineSettings{.Spacing = 40});
    _buttonsPane = pane;

    SpinButton = AddButton(
        pane, Place::Center({680, 168}), Coral, "Roulette.Spin",
        {.Name = "SpinButton", .Picture = "glyphs/retry", .Sound = AudioName::RouletteSpinButtonClick});
    _spinsCount = AddBadge(SpinButton->GetNode(), "");

    RewardedSpinButton = AddVideoButton(
        pane, Place::Center({680, 136}), "Roulette.Video", RewardedPlacements::Roulette,
        DialogNotificationScreen::DialogScreen, {.Name = "VideoSpinButton", .Text = Style::ComboCounter});

    BuyButton = AddButton(
        pane, Place::Center({680, 136}), Ocean, "",
        {.Name = "BuySpinsButton", .Picture = "icons/ticket", .Text = Style::ComboCounter});
    BuyButton->GetNode().Add<RouletteBuySpinsButton>();

    SkipButton = AddButton(parent, Place::Center({440, 112}), Paper, "Roulette.Skip", {.Name = "SkipButton"});
}

void RouletteDialogView::OnCreate()
{
    _timer->FindInSubtree<TimerView>()->Initialize(_controller->Timer());
}

void RouletteDialogView::UpdateView()
{
    const bool isCountDown = _controller->Timer().IsUpdateTimer() && _controller->FreeSpinsAmount() == 0;
    _title->SetActive(!isCountDown);
    _timer->SetActive(isCountDown);
    _timer->FindInSubtree<TimerView>()->UpdateTimer(true);
    UpdateButtons();
}

void RouletteDialogView::UpdateButtons()
{
    const int spins = _controller->FreeSpinsAmount();
    SpinButton->GetNode().SetActive(spins > 0 || _controller->HasBalanceSpin());
    _spinsCount->SetText(RouletteSpinsText(spins));
    _spinsCount->GetNode().Parent()->SetActive(spins > 1);

    const bool hasNoSpins = !SpinButton->GetNode().IsActive();
    RewardedSpinButton->GetNode().SetActive(hasNoSpins && _controller->HasRewardedSpin());
    BuyButton->GetNode().SetActive(hasNoSpins && !_controller->Config().PaymentConfig.IsEmpty());
    BuyButton->Find<RouletteBuySpinsButton>()->UpdateView();
}
