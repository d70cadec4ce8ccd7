#include "game/rewards/roulette/RouletteDialogController.h"

#include "engine/drawing/shapes/ArcView.h"
#include "engine/layout/SafeArea.h"
#include "game/advertising/rewarded/RewardVideoButton.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/rewards/roulette/RouletteController.h"
#include "game/rewards/roulette/RouletteDialogAnimator.h"
#include "game/rewards/roulette/RouletteDialogView.h"
#include "game/rewards/roulette/RouletteInfoDialog.h"
#include "game/rewards/roulette/RoulettePlayerSettings.h"
#include "game/rewards/roulette/RouletteSlotView.h"
#include "game/rewards/roulette/RouletteWheelAnimator.h"
#include "game/rewards/roulette/SpinType.h"
#include "game/screens/scenery/SceneryPart.h"
#include "game/store/buttons/PurchasingBehaviours.h"
#include "game/store/offers/EconomySettings.h"
#include "game/store/purchases/IPurchaser.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/AudioName.h"
#include "kit/time/MyDtTime.h"
#include "kit/widgets/controls/Buttons.h"

namespace
{
constexpr const char* RouletteSource = "roulette";

// Where the wheel and the horizon are on a taller screen, as shares of its size.
constexpr Vec2 HelmAnchor{0.5f, 0.4f};
constexpr float HelmHorizon = 0.67f;

constexpr SceneryPart HelmSky[] = {
    {"scenes/ground-dusk", {0, 0, 1080, 1400}, {0, 0}, {1, HelmHorizon}},
    {"scenes/rays", {-610, -360, 2300, 2300}, HelmAnchor, HelmAnchor, 0.5f},
    {"scenes/cloud-1", {65, 284, 170, 92.1f}, {0.1f, 0.15f}, {0.1f, 0.15f}, 0.35f},
    {"scenes/cloud-2", {800, 372, 180, 75}, {0.9f, 0.15f}, {0.9f, 0.15f}, 0.3f},
};
constexpr SceneryPart HelmGlow{"glyphs/glow", {-210, 40, 1500, 1500}, HelmAnchor, HelmAnchor};
constexpr SceneryPart HelmSea[] = {
    {"scenes/sea-dusk", {0, 1290, 1080, 630}, {0, HelmHorizon}, {1, 1}},
    {"scenes/streaks", {0, 1340, 1080, 540}, {0, HelmHorizon}, {1, 1}, 0.6f},
};

Node& AddHelmScenery(Node& parent)
{
    Node& scenery = parent.AddNode("Scenery");
    scenery.SetCachedAsPicture(true);
    // The rays reach far beyond the screen.
    scenery.SetMask(true);
    AddSceneryParts(scenery, HelmSky);
    AddSceneryPart(scenery, HelmGlow).SetColor(Colors::Glow);
    AddSceneryParts(scenery, HelmSea);
    return scenery;
}
}

RouletteDialogController& RouletteDialogController::Build(Node& parent)
{
    Node& root = parent.AddNode("RouletteDialogController");
    auto& dialog = root.Add<RouletteDialogController>();
    dialog.SetSounds(AudioName::RouletteDialogOpen, AudioName::DialogOut);
    ColorRect& background = AddColorRect(root, Place::Fill(), Colors::Dim);
    background.GetNode().Add<ClickArea>();
    Node& scenery = AddHelmScenery(root);

    Node& helm = root.AddNode("Helm", Place::OnScreen({60, 310, 960, 960}, HelmAnchor, HelmAnchor));
    // The rim and the hub look the same at any angle, so they stand still.
    AddImage(helm, Place::Center({816, 816}), "items/roulette-wheel");
    Node& wheel = helm.AddNode("HelmWheel");
    AddImage(helm, Place::Top({104, 121}, 24), "items/roulette-pointer");

    Node& content = root.AddNode("Content");
    Node& panel = content.AddNode("Panel").Add<SafeAreaFitter>().GetNode();
    dialog.SetPanel(panel);
    dialog._view = RouletteDialogView::Build(panel);

    dialog.AddCloseButton(AddBackButton(panel, "CloseButton"));
    Button& chances = AddIconButton(panel, Place::TopRight({104, 104}, 40, 200), "glyphs/info", Colors::Ocean, 68);
    chances.GetNode().SetName("ChancesButton");
    chances.OnClick.Add(&dialog, &RouletteDialogController::OnInfoButtonClick);

    auto& bag = AddInventoryButton(panel, Place::TopLeft({112, 112}, 176, 64), ButtonPlace::DailyBonus);
    auto& coins = AddCoinCountView(panel, Place::TopRight({}, 40, 80));
    dialog._wheelAnimator = wheel.Add<RouletteWheelAnimator>(coins, bag);
    // The buttons only slide in a short way, so that they do not cross the wheel.
    const auto motion = std::make_shared<DialogAnimatorConfig>();
    motion->HidePosition = {0, 96};
    root.Add<RouletteDialogAnimator>(background, content, scenery, helm).SetCustomConfig(motion);
    return dialog;
}

void RouletteDialogController::OnInitialize()
{
    BaseDialogController::OnInitialize();
    _view->SpinButton->OnClick.Add(this, &RouletteDialogController::OnSpinClick);
    _view->RewardedSpinButton->OnComplete.Add(this, &RouletteDialogController::OnRewardedSpinClick);
    _view->BuyButton->OnClick.Add(this, &RouletteDialogController::OnBuySpinsClick);
    _view->SkipButton->OnClick.Add(this, &RouletteDialogController::OnSkipClick);

    _roulette->OnFreeSpinsAmountChangedEvent.Add(this, &RouletteDialogController::UpdateView);
    _purchaser->OnPurchaseCompleteEvent.Add(this, &RouletteDialogController::OnPurchaseEnd);
    _purchaser->OnPurchaseFailedEvent.Add(this, &RouletteDialogController::OnPurchaseEnd);
}

void RouletteDialogController::OnSetup()
{
    _isWheelSpins = _isPurchasing = false;
    AddSlots();
    _wheelAnimator->Setup();
    UpdateView();
    _analytics->TrackOpenRouletteMainScreen();
}

void RouletteDialogController::AddSlots()
{
    Node& wheel = _wheelAnimator->GetNode();
    wheel.DestroyChildren();
    _slotViews.clear();
    auto& fields = wheel.AddNode("Fields", Place::Center({})).Add<ArcView>(218.f, 247.f, Colors::White, LineEnds::Flat);
    std::vector<ArcView::Segment> segments;
    const auto& slots = _roulette->Config().SlotReward;
    const float angle = 360.f / float(slots.size());
    for (const RouletteRewardSlotConfig& slot : slots)
    {
        const size_t index = _slotViews.size();
        const float middle = angle * float(index);
        // Counted from the end, the first and the last field differ, too.
        const Color color = Colors::HelmFields[RouletteConfig::MaxSlots - slots.size() + index];
        segments.push_back({middle - angle / 2, middle + angle / 2, color});
        Node& spoke = wheel.AddNode("Spoke", Place::Center({}));
        spoke.SetRotation(angle / 2 - middle);
        AddImage(spoke, Place::Center({12, 250}, {0, 220}), "items/roulette-divider");
        AddImage(spoke, Place::Center({60, 132}, {0, 414}), "items/roulette-handle");
        auto& view = GetNode().GetScene().Create<RouletteSlotView>(wheel, slot.ItemType, slot.Count);
        view.GetNode().SetRotation(-middle);
        _slotViews.push_back(view);
    }
    fields.SetSegments(std::move(segments));
}

// While the wheel turns, a new number of spins would reveal the prize.
void RouletteDialogController::UpdateView()
{
    if (_isWheelSpins)
        return;
    _view->SetButtonsActive(true);
    _view->SkipButton->GetNode().SetActive(false);
    _view->UpdateView();
}

void RouletteDialogController::OnSpinClick()
{
    const bool isFromBalance = _roulette->HasBalanceSpin();
    if (isFromBalance)
        SpinForFree();
    else
        SpinUsingItem();
    _analytics->TrackClickRouletteSpin(isFromBalance ? SpinType::Free : SpinType::Storable);
    _settings->SetLastRouletteDate(_time->Now());
}

void RouletteDialogController::SpinForFree()
{
    _roulette->UseBalanceSpin();
    SpinWheel(true);
}

void RouletteDialogController::SpinUsingItem()
{
    const ItemType item = _inventory->HasItem(ItemType::FreeSpin) ? ItemType::FreeSpin : ItemType::PurchaseSpin;
    if (!_inventory->HasItem(item))
        return;
    _inventory->UseItem(item, 1, BiAnalyticsHelper::BuildOutcomeParameters(RouletteSource, CurrencySourceType::Spins));
    SpinWheel(true);
}

void RouletteDialogController::OnRewardedSpinClick()
{
    _roulette->UseRewardedSpin();
    SpinWheel(false);
    _analytics->TrackClickRouletteSpin(SpinType::Rewarded);
}

Task<> RouletteDialogController::SpinWheel(bool isFree)
{
    // A video may report its reward after the dialog has closed. The prize is still credited, but not animated.
    const bool isSeen = IsOpened() && !_isWheelSpins;
    _isWheelSpins = _isWheelSpins || isSeen;
    const int index = _roulette->GetNextRewardSlot();
    const RouletteRewardSlotConfig reward = _roulette->Config().SlotReward.at(size_t(index));
    _roulette->OnSpinUsed();
    DeliverReward(isFree, reward);
    if (!IsOpened())
        GetNode().FindInSubtree<CoinCountView>()->Validate();
    if (!isSeen)
        co_return;

    // A newer document may have come since the dialog opened.
    AddSlots();
    _view->SetButtonsActive(false);
    _view->SkipButton->GetNode().SetActive(true);
    co_await _wheelAnimator->AnimateWheelSpin(
        index, int(_slotViews.size()), reward, _slotViews[size_t(index)]->GetRewardTransform(), InUseToken());
    _isWheelSpins = false;
    UpdateView();
}

void RouletteDialogController::DeliverReward(bool isFree, const RouletteRewardSlotConfig& reward)
{
    const Json parameters = BiAnalyticsHelper::BuildIncomeParameters(
        RouletteSource, CurrencySourceType::Spins,
        isFree ? CurrencyMonetizationType::Free : CurrencyMonetizationType::Rewarded);
    if (reward.ItemType == ContainerItemType::Coins)
        _player->TryChangeCoinsCount(reward.Count, parameters);
    else if (const auto item = InventoryController::TryConvertFromContainerItemType(reward.ItemType))
        _inventory->AddItem(*item, reward.Count, parameters);
    else
        ExceptionLog::Write("roulette_config", "the wheel cannot give " + EnumName(reward.ItemType));
    _analytics->TrackGetRouletteReward(reward.ItemType, reward.Count);
}

void RouletteDialogController::OnSkipClick()
{
    _view->SkipButton->GetNode().SetActive(false);
    _wheelAnimator->Accelerate();
}

void RouletteDialogController::OnBuySpinsClick()
{
    if (_isPurchasing)
        return;
    if (InAppPurchasingBehaviour behaviour(Dialogs(), *_connection); !behaviour.IsPurchasingAvailable())
        return behaviour.AlertPurchasingAnavailable();
    const OfferPtr offer = _economy->RouletteSpinsConfig();
    _isPurchasing = true;
    _purchaser->PrepareGoods(offer->ProductId(), offer->Goods(), "roulette_buy", CurrencySourceType::Spins);
    _purchaser->BuyItem(offer->ProductId(), RouletteSource);
}

void RouletteDialogController::OnPurchaseEnd()
{
    _isPurchasing = false;
    UpdateView();
}

void RouletteDialogController::OnInfoButtonClick()
{
    if (!_isWheelSpins)
        Dialogs().ShowDialog<RouletteInfoDialog>();
}

void RouletteDialogController::OnCloseButtonClicked()
{
    if (!IsCancelable())
        return;
    CloseDialog();
    _analytics->TrackClickRouletteExitButton();
}
