#include "game/rewards/road/RewardRoadDialogController.h"

#include "engine/frame/Wait.h"
#include "game/analytics/AppAnalytics.h"
#include "game/placements/DialogPlacementsArgumentCollector.h"
#include "game/rewards/inventory/GoodsFlight.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/rewards/road/RewardRoadController.h"
#include "game/rewards/road/RewardRoadElementController.h"
#include "game/rewards/road/RewardRoadPurchasingController.h"
#include "game/store/offers/EconomySettings.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/sound/AudioName.h"
#include "kit/time/timers/RealTimeTimerController.h"
#include "kit/time/timers/TimerView.h"
#include "kit/widgets/panels/Chips.h"

#include <string>

namespace
{
struct RoadPlace
{
    Rect Box;
    WaySides Side;
};

// The road winds down the dialog to the wide last step.
constexpr RoadPlace RoadPlaces[RewardRoadController::MaxSteps] = {
    {{44, 292, 240, 304}, WaySides::Right},   {{348, 292, 240, 304}, WaySides::Right},
    {{652, 292, 240, 304}, WaySides::Bottom}, {{652, 664, 240, 304}, WaySides::Left},
    {{348, 664, 240, 304}, WaySides::Left},   {{44, 664, 240, 304}, WaySides::Bottom},
    {{44, 1036, 848, 304}, WaySides::Empty},
};
}

RewardRoadDialogController& RewardRoadDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<RewardRoadDialogController>(
        parent, {.Title = "RewardRoad.Title", .Height = 1400, .ClosesOnBackgroundClick = false});
    dialog.SetSounds(AudioName::RewardRoadDialogOpen, AudioName::DialogOut);
    Node& panel = dialog.Panel();
    AddLabel(
        panel, Place::TopLeft({540, 64}, 48, 196), Style::Body, "RewardRoad.NewRoad", Colors::InkSoft, AlignX::Left);
    Chip& time = AddChip(panel, Place::TopRight({}, 44, 202), ChipKind::Sun, "", "icons/clock");
    dialog._timerView = time.AddCountdown();
    dialog.AddElements();

    dialog._counters = AddGoodsCounters(dialog);
    dialog._purchasing = dialog.GetNode().Add<RewardRoadPurchasingController>();
    return dialog;
}

void RewardRoadDialogController::AddElements()
{
    for (const auto& [box, side] : RoadPlaces)
    {
        const int id = int(_elements.size());
        auto& element =
            RewardRoadElementController::Build(Panel(), Place::Box(box.X, box.Y, box.Width, box.Height), side);
        element.GetNode().SetName("Step" + std::to_string(id + 1));
        element.OnClick().Add(this, [id](RewardRoadDialogController& self) { self.OnElementClick(id); });
        _elements.push_back(element);
    }
}

void RewardRoadDialogController::OnInitialize()
{
    BaseCustomViewDialogController::OnInitialize();
    _timerView->Initialize(_road->Timer());
    _economy->OnPricesUpdetedEvent.Add(this, &RewardRoadDialogController::UpdatePrices);
    for (const auto& element : _elements)
        _purchasing->IsRewardedVideoAvailableEvent.Add(
            &element->View(), &RewardRoadElementView::SetRewardedVideoAvailable);
}

void RewardRoadDialogController::OnSetup()
{
    const std::vector<RoadRewardModel>& road = _road->LocalRewardsConfig();
    _step = _road->CurrentStep();
    _stepCount = int(road.size());
    for (int i = 0; i < int(_elements.size()); ++i)
    {
        RewardRoadElementController& element = *_elements[size_t(i)];
        const RoadElementState state = i > _step    ? RoadElementState::Closed
                                       : i == _step ? RoadElementState::Opened
                                                    : RoadElementState::Completed;
        element.GetNode().SetActive(i < _stepCount);
        if (i < _stepCount)
            element.Setup(state, road[size_t(i)], i + 1 == _stepCount);
    }
    UpdatePrices();

    _isInputLocked = _isTimerEnd = false;
    _isAutoOpen = true;
    _purchasing->Setup(
        {this, &RewardRoadDialogController::DeliverReward}, {this, &RewardRoadDialogController::UnlockInput});
    _road->Timer().OnTimerEnd.Add(this, &RewardRoadDialogController::OnTimerEnd);
    _arguments->SetArgument("IsDialogShown:RewardRoadOffer", true);
    _settings->IsRewardRoadDialogShown = true;
}

void RewardRoadDialogController::OnReset()
{
    _collecting.Complete();
    _road->Timer().OnTimerEnd.RemoveAll(this);
    _purchasing->OnReset();
}

void RewardRoadDialogController::UpdatePrices()
{
    for (const auto& element : _elements)
        element->View().UpdatePrice(_economy->GetPrice(_road->ProductId()));
}

void RewardRoadDialogController::OnDialogAnimationComplete()
{
    if (_isAutoOpen)
        _analytics->TrackRewardRoadAutoOpenEvent();
    else
        _analytics->TrackRewardRoadManuallyOpenEvent();
}

void RewardRoadDialogController::OnElementClick(int id)
{
    if (!IsCancelable() || _isTimerEnd || id < _step)
        return;
    RewardRoadElementController& element = *_elements[size_t(id)];
    if (id > _step)
        return element.AnimateLock();

    const RoadRewardModel& reward = element.Model();
    if (reward.Type == RoadRewardType::Free)
        return DeliverReward(CurrencyMonetizationType::Free);
    _isInputLocked = true;
    if (reward.Type == RoadRewardType::InApp)
        _purchasing->OnInAppButtonClick({{reward.Item, reward.Count}});
    else if (reward.Type != RoadRewardType::Rewarded || !_purchasing->OnRewardedButtonClick())
        _isInputLocked = false;
}

void RewardRoadDialogController::DeliverReward(CurrencyMonetizationType monetizationType)
{
    _isInputLocked = false;
    _collecting.Complete();
    RewardRoadElementController& element = *_elements.at(size_t(_step++));
    const RoadRewardModel& reward = element.Model();
    if (monetizationType != CurrencyMonetizationType::Iap)
        _road->ApplyReward({{reward.Item, reward.Count}}, monetizationType);
    if (!_isTimerEnd)
        _road->SetCurrentStep(_step);

    _analytics->TrackRewardRoadGetRewardEvent(_road->CurrentStep(), reward.Type, reward.Item, reward.Count);
    _analytics->TrackRewardRoadUseAfterEvent(_isAutoOpen);
    PlayCollectAnimation(element);
}

void RewardRoadDialogController::PlayCollectAnimation(RewardRoadElementController& element)
{
    constexpr float closeDelay = 0.75f;
    const RoadRewardModel& reward = element.Model();
    Sequence sequence;
    _collecting = sequence.Append(element.AnimateToComplete(FlyGoods(
        {{reward.Item, reward.Count}}, element.View().Icon().WorldCenter(), _counters.Coins.Get(),
        _counters.Bag.Get())));
    if (_step < _stepCount)
    {
        sequence.Append(_elements[size_t(_step)]->AnimateToOpened());
        return;
    }
    sequence.AppendInterval(closeDelay)
        .OnComplete(
            this,
            [](RewardRoadDialogController& self)
            {
                if (!self._isTimerEnd)
                    self.Dialogs().CloseDialog(self);
            });
}

void RewardRoadDialogController::OnCloseButtonClicked()
{
    _analytics->TrackRewardRoadClickExitButtonEvent();
    CloseDialog();
}

// The road has started over, but the player may first finish a payment or an animation.
Task<> RewardRoadDialogController::OnTimerEnd()
{
    _isTimerEnd = true;
    co_await Wait::Until([this] { return IsCancelable(); }, InUseToken());
    if (!IsOpened())
        co_return;
    OnClosed.Add(&Dialogs(), [](DialogsManager& dialogs) { dialogs.ShowDialog<RewardRoadDialogController>(); });
    CloseDialog();
}
