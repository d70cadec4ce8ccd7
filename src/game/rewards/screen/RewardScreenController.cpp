#include "game/rewards/screen/RewardScreenController.h"

#include "base/tasks/CompletionSource.h"
#include "engine/controls/Button.h"
#include "engine/controls/ClickArea.h"
#include "engine/frame/Wait.h"
#include "engine/input/InputController.h"
#include "engine/layout/SafeArea.h"
#include "game/analytics/AppAnalytics.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "game/rewards/chests/RewardPlayerSettings.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/rewards/screen/ConfirmationRules.h"
#include "game/rewards/screen/RewardChestPurchasingController.h"
#include "game/rewards/screen/RewardConfirmationScreenView.h"
#include "game/rewards/screen/RewardScreenAnimators.h"
#include "game/rewards/screen/RewardScreenLayout.h"
#include "game/rewards/screen/RewardSequenceProgressController.h"
#include "game/screens/router/GameRouterController.h"
#include "game/screens/scenery/CheerScenery.h"
#include "game/store/buttons/PurchaseButtonController.h"
#include "game/store/buttons/RewardedVideoPurchasing.h"
#include "game/store/offers/PaymentConfigProxy.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/effects/CrossFade.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/sound/SoundManager.h"

RewardScreenController& RewardScreenController::Build(Node& parent)
{
    Node& root = parent.AddNode("RewardScreen");
    auto& screen = root.Add<RewardScreenController>();
    root.Add<ClickArea>();
    auto& scenery = CheerScenery::Build(root, RewardScreenLayout::ChestY - 80, RewardScreenLayout::ChestAnchorY);

    Node& content = root.AddNode("Content").Add<SafeAreaFitter>().GetNode();
    screen._contentParent = content.AddNode("Main");
    screen._confirmation = RewardConfirmationScreenView::Build(content);
    screen._confirmation->GetNode().SetActive(false);
    screen._confirmation->SubmitButton().OnClick.Add(&screen, &RewardScreenController::OnSubmitButtonConfiramation);
    screen._sequenceProgress =
        RewardSequenceProgressController::Build(*screen._contentParent, Place::Top({400, 112}, 64, -132));
    screen._coins = AddCoinCountView(content, Place::TopRight({}, 40, 80));
    screen._bag = AddInventoryButton(content, Place::TopLeft({112, 112}, 40, 64), ButtonPlace::DailyBonus);
    // Its dialog would open behind this screen.
    screen._bag->GetNode().SetTouchable(false);

    root.Add<RewardScreenAnimator>(scenery, content);
    root.Add<RewardedVideoPurchasing>(DialogNotificationScreen::DialogScreen);
    screen._purchasing = root.Add<RewardChestPurchasingController>();
    screen._purchasing->OnPurchasingStart.Add(
        &screen, [](RewardScreenController& self) { self.SetSubmitInteractable(false); });
    screen._purchasing->OnPurchasingFinish.Add(
        &screen, [](RewardScreenController& self) { self.SetSubmitInteractable(true); });
    return screen;
}

void RewardScreenController::Setup(std::shared_ptr<IRewardProxy> chest, bool isInAppChest, bool isInSequence)
{
    const int sequenceLength = _chests->Config().SequenceLength;
    _chest = std::move(chest);
    _stage = Stage::Showing;
    _isInAppChest = isInAppChest;
    _isInSequence = isInSequence && sequenceLength > 0 && sequenceLength <= RewardSequenceProgressController::MaxLength;
    _isDiscountApplied = false;

    _sequenceProgress->Setup(sequenceLength, _isInSequence ? _settings->RewardSequenceIndex() : -1);
    ShowConfirmation(false);
    (isInAppChest ? _settings->RewardChestInAppShowNumber : _settings->RewardChestRewardedShowNumber) += 1;
}

void RewardScreenController::SetupContent(
    BaseRewardContentScreenView& content, RewardedPlacements rewardedPlacement, CurrencySourceType sourceType)
{
    _content = content;
    _rewardedPlacement = rewardedPlacement;
    _currencySourceType = sourceType;

    content.SetupContent(
        *_chest, {this, [](RewardScreenController& self) { self.OnRewardClick(false); }}, rewardedPlacement);
    OfferBonus(content.PurchaseButton(), false);
    content.SubmitButton().OnClick.Add(this, &RewardScreenController::OnSubmitButtonMain);
    content.SetButtonsVisible(false);
    content.UpdateCentralImageState(false);
    content.Animator().ResetComponents();
    Find<RewardScreenAnimator>()->ResetComponents();
}

void RewardScreenController::OfferBonus(PurchaseButtonController& button, bool isConfirmation)
{
    OfferPtr offer = std::make_shared<SimpleRewardedPurchasingInfoProxy>(_chest->ChestId());
    if (_isInAppChest)
        offer = std::make_shared<PaymentConfigProxy>(
            _chest->ChestId(), isConfirmation ? _chest->DiscountPaymentConfig() : _chest->PaymentConfig());
    _purchasing->Setup(
        {.BuyButton = button,
         .OnInAppPurchaseComplete = {this, &RewardScreenController::OnInAppPurchased},
         .OnRewardedPurchaseComplete = {this, &RewardScreenController::OnPurchaseBonus},
         .Offer = offer,
         .Chest = _chest,
         .Placement = _rewardedPlacement,
         .SourceType = _currencySourceType,
         .IsConfirmation = isConfirmation});
}

void RewardScreenController::SetSubmitInteractable(bool isInteractable)
{
    _confirmation->SubmitButton().SetInteractable(isInteractable);
    if (_content)
        _content->SubmitButton().SetInteractable(isInteractable);
}

void RewardScreenController::ShowScreen(
    Vec2 startRewardPosition, CurrencySourceType sourceType, CurrencyMonetizationType monetizationType,
    bool isOpenInstant, Callback<> onComplete)
{
    ShowScreen(
        RewardConfig::GetRewardConfig(_isInAppChest), startRewardPosition, sourceType, monetizationType, isOpenInstant,
        std::move(onComplete));
}

void RewardScreenController::ShowScreen(
    const ChestLook& look, Vec2 startRewardPosition, CurrencySourceType sourceType,
    CurrencyMonetizationType monetizationType, bool isOpenInstant, Callback<> onComplete)
{
    _router->SetBackAvailable(false);
    _dialogs->LockBackButton(*this);
    _analytics->TrackRewardChestWindowOpenEvent(_chest->ChestId());
    _chests->DeliverGoods(*_chest, sourceType, monetizationType);
    PlayShow(look, startRewardPosition, isOpenInstant, std::move(onComplete));
}

Task<> RewardScreenController::PlayShow(ChestLook look, Vec2 startPosition, bool isOpenInstant, Callback<> onComplete)
{
    // Waits until everything is laid out.
    co_await Wait::Seconds(0.05, InUseToken());

    RewardScreenContentAnimator& chest = _content->Animator();
    _content->PrepareCentralImage(look);
    chest.ResetRewardImage(startPosition);
    // The chest is seen from the first moment, while all else fades in.
    const Ref<Node> home = _content->CentralImageChangeParent(GetNode());
    Sequence showing;
    showing.Append(Find<RewardScreenAnimator>()->PlayShowScreenAnimation())
        .Join(chest.PlayRewardMoveAnimation(RewardConfig::GetRewardConfig(_isInAppChest).Effect, _isInAppChest));
    co_await showing.Wait(InUseToken());
    _content->CentralImageChangeParent(*home);

    _stage = Stage::Closed;
    if (isOpenInstant)
        OnRewardClick(true);
    else
        _content->ShowTutorialDelayed(_chests->Config().HandCursorShowDelaySec);
    onComplete();
}

void RewardScreenController::OnRewardClick(bool isInstant)
{
    if (_stage != Stage::Closed)
        return;
    _stage = Stage::Open;
    _content->DisableTutorialCursor();
    if (!isInstant)
        _sounds->PlaySound(AudioName::RewardChestTap);

    _content->Animator().PlayOpenRewardAnimation({this, &RewardScreenController::OnRewardOpen}, _isInAppChest);
    if (_isInSequence)
        Sequence().AppendInterval(0.5f).Append(_sequenceProgress->AnimateDone(0.4f));
}

void RewardScreenController::OnRewardOpen()
{
    _content->UpdateCentralImageState(true);
    _content->PlayCollectHintsAnimation(_chest->GetReward());
    _content->SetButtonsVisible(true);
    _content->Animator().PlayShowSubmitButtonAnimation();
}

void RewardScreenController::OnSubmitButtonMain()
{
    if (_stage != Stage::Open || !_content->SubmitButton().IsEnabled())
        return;
    _analytics->TrackRewardChestContinueClickEvent(_chest->ChestId());
    if (ShouldOfferBonusAgain(*_chest, _chests->Config(), *_settings))
        SwitchConfirmationMode();
    else
        CollectRewardAndHide();
}

void RewardScreenController::SwitchConfirmationMode()
{
    _stage = Stage::Confirmation;
    ShowConfirmation(true);
    _confirmation->OnSetup(*_chest);
    _sounds->PlaySound(AudioName::RewardChestLastChanceOpen);
    _analytics->TrackRewardChestConfirmWindowOpenEvent(_chest->ChestId());

    _isDiscountApplied = _isInAppChest;
    (_isInAppChest ? _settings->RewardChestInAppShowNumber : _settings->RewardChestRewardedShowNumber) = 0;
    _purchasing->OnReset();
    OfferBonus(_confirmation->BuyButton(), true);
}

void RewardScreenController::ShowConfirmation(bool isShown)
{
    FadeIn(isShown ? _confirmation->GetNode() : *_contentParent);
    // The pages have a button at the same place, so a double tap would refuse the offer before it can be read.
    FadeOut(isShown ? *_contentParent : _confirmation->GetNode()).HoldInput(*_input, *this);
}

void RewardScreenController::OnSubmitButtonConfiramation()
{
    if (_stage != Stage::Confirmation)
        return;
    _analytics->TrackRewardChestConfirmWindowRewardedContinueClickEvent(_chest->ChestId());
    ShowConfirmation(false);
    CollectRewardAndHide();
}

void RewardScreenController::CollectRewardAndHide()
{
    _analytics->TrackRewardChestLevelPackRewardGetEvent(_chest->ChestId());
    HideAfter(_content->PlayCollectRewardAnimation(*_coins, *_bag));
}

void RewardScreenController::OnInAppPurchased()
{
    _settings->IsInAppPurchased = !_isDiscountApplied;
    _settings->WasLastInAppChestPurchasingDiscounted = _isDiscountApplied;
    OnPurchaseBonus();
}

void RewardScreenController::OnPurchaseBonus()
{
    if (_stage == Stage::Leaving)
        return;
    ShowConfirmation(false);
    _content->SetAllItemsReadyToShip();
    _sounds->PlaySound(AudioName::RewardChestLastChanceElementUnlock);
    HideAfter(_content->PlayBonusItemOpenAnimation(*_coins, *_bag).AppendInterval(0.5f));
}

Task<> RewardScreenController::UntilHidden()
{
    const CompletionSource<> hidden;
    OnHide.Add([hidden] { hidden.SetResult(); });
    return hidden.GetTask();
}

Task<> RewardScreenController::HideAfter(Sequence collecting)
{
    _stage = Stage::Leaving;
    _content->SetButtonsVisible(false);
    co_await collecting.Wait();
    co_await Find<RewardScreenAnimator>()->PlayHideScreenAnimation().Wait();

    // Listeners are taken first, because one of them may show this same screen again and wait for its next end.
    const auto listeners = OnHide.TakeAll();
    _screens->ReturnToPool(*this);
    _router->SetBackAvailable(true);
    _dialogs->UnlockBackButton(*this);
    for (const auto& listener : listeners)
        Guarded("OnHide", [&] { listener(); });
}

void RewardScreenController::OnReset()
{
    _purchasing->OnReset();
    _confirmation->OnReset();
    _sequenceProgress->OnReset();
    if (const auto content = std::exchange(_content, nullptr))
    {
        content->SubmitButton().OnClick.RemoveAll(this);
        _screens->ReturnToPool(*content);
    }
}
