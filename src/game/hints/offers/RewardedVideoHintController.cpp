#include "game/hints/offers/RewardedVideoHintController.h"

#include "base/log/Dbg.h"
#include "game/advertising/rewarded/RewardedVideoHintButton.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/hints/hand/RVHintPlayerSettings.h"
#include "game/hints/HintController.h"
#include "game/hints/ItemToHintTypeAdapter.h"
#include "game/hints/offers/RewardedVideoHintView.h"
#include "game/hints/offers/RewardHintTutorialDialogController.h"
#include "game/hints/usage/HintUsageResolver.h"
#include "game/levels/LevelEvents.h"
#include "game/play/board/WordsListController.h"
#include "game/play/GameLevelController.h"
#include "game/play/judging/GameplayController.h"
#include "game/rewards/inventory/InventoryController.h"
#include "kit/config/RemoteValues.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/player/PlayerSettings.h"

namespace
{
constexpr const char* VideoButtonSource = "reward_for_ad";
constexpr int VideoCoinsPerIcon = 3;
}

RewardedVideoHintController& RewardedVideoHintController::Build(
    Node& parent, const Place& place, CoinCountView& coinCountView)
{
    auto& view = RewardedVideoHintView::Build(parent, place);
    auto& controller = view.GetNode().Add<RewardedVideoHintController>();
    controller._hintView = view;
    controller._coinCountView = coinCountView;

    auto& button = view.GetButton().GetNode().Add<RewardedVideoHintButton>(
        RewardedPlacements::RewardedHint, DialogNotificationScreen::HeaderOutScreen, view.LightEffect(),
        view.TutorialCursor(), Callback<Callback<>>(&controller, &RewardedVideoHintController::ShowFirstUseDialog));
    button.OnComplete.Add(&controller, &RewardedVideoHintController::OnRewardedComplete);
    button.OnStateChanged.Add(&controller, &RewardedVideoHintController::UpdateRewardedHintButtonState);
    controller._videoButton = button;
    return controller;
}

void RewardedVideoHintController::Construct(LevelEvents& events)
{
    events.OnLevelStart.Add(this, &RewardedVideoHintController::UpdateState);
    events.OnLevelSaving.Add(this, &RewardedVideoHintController::ResetUsedHintsCount);
}

void RewardedVideoHintController::ResetUsedHintsCount()
{
    if (_levels->GameType() != GameType::Crossword)
        _settings->RewardedHintsUsed(_hints->TotalLevelNumber()).Delete();
}

void RewardedVideoHintController::UpdateState()
{
    // The count may belong to another level with the same number: yesterday's daily level, or one in another language.
    if (_levels->Level()->ExtraData().OpenCount == 1)
        ResetUsedHintsCount();
    _currentConfig = FindUsableConfig();
    _videoButton->SetPlacement(GetRewardedPlacement());
    if (_currentConfig)
        _hintView->InitializeFromConfig(*_currentConfig, _player->LocaleName);
    // A button that is hidden does not look for videos by itself.
    _videoButton->UpdateButton();
    if (_currentConfig)
        _videoButton->InitializeFromConfig(_currentConfig->TutorialShowLevel);
}

std::optional<HintRewardedConfig> RewardedVideoHintController::FindUsableConfig() const
{
    try
    {
        const HintRewardedConfig& config = _config->GetConfigData().At(_levels->GameType());
        if (config.GetRewardType() == HintRewardedButtonRewardType::Hint)
            _resolver->ResolveHintStrategy({config.GetHintType(), _levels->GameType(), true});
        return config;
    }
    catch (const std::exception& error)
    {
        Dbg::LogWarning(Format("[Hints] No video button: {0}", error.what()));
    }
    return {};
}

IHintStrategy* RewardedVideoHintController::FindStrategy(HintType hintType) const
{
    return _resolver->FindHintStrategy({hintType, _levels->GameType(), true});
}

RewardedPlacements RewardedVideoHintController::GetRewardedPlacement() const
{
    return _levels->GameType() == GameType::Crossword ? RewardedPlacements::RewardedHintInCrossword
                                                      : RewardedPlacements::RewardedHint;
}

int RewardedVideoHintController::RewardedHintsLeft() const
{
    const int used =
        _levels->GameType() == GameType::Crossword ? 0 : _settings->RewardedHintsUsed(_hints->TotalLevelNumber()).Get();
    return _values->RewardedHintCountOnLevel() - used;
}

bool RewardedVideoHintController::IsRewardedHintAvailable() const
{
    return _levels->IsPlaying() && _words->HasAvailableHint() && RewardedHintsLeft() > 0;
}

void RewardedVideoHintController::UpdateRewardedHintButtonState(bool isAvailable)
{
    if (_levels->GameType() == GameType::None || !_levels->Level())
        return;
    const bool isUnwanted = _player->NoAds() && !_values->RewardedHintAvailable();
    if (!_currentConfig || isUnwanted || RewardedHintsLeft() < 1)
        return _hintView->DeactivateView();
    _hintView->ActivateView();
    _hintView->UpdateState(isAvailable && IsRewardedHintAvailable());
}

void RewardedVideoHintController::ShowFirstUseDialog(Callback<> playVideo)
{
    auto& dialog = _dialogs->ShowDialog<RewardHintTutorialDialogController>();
    dialog.SetGetAction(std::move(playVideo));
    if (_currentConfig->GetRewardType() == HintRewardedButtonRewardType::Coins)
        return dialog.ShowGift("items/coins-2", _currentConfig->CoinsCount);
    const ItemType helper = ItemToHintTypeAdapter::ConvertBack(_currentConfig->GetHintType());
    dialog.ShowGift(InventoryController::GetItemSprite(helper), 0);
}

void RewardedVideoHintController::OnRewardedComplete()
{
    if (!_currentConfig)
        return;
    if (_currentConfig->GetRewardType() == HintRewardedButtonRewardType::Coins)
        AddCoins(_currentConfig->CoinsCount);
    else
        UseHint(_currentConfig->GetHintType());
}

void RewardedVideoHintController::UseHint(HintType hintType)
{
    if (!_levels->IsPlaying())
        return _hints->SetOwedHint(hintType);
    IHintStrategy* strategy = FindStrategy(hintType);
    if (!strategy)
        return;
    strategy->UseHint(
        {.Level = _levels->Level(),
         .Words = _words.Get(),
         .HintButtonTransform = GetNode(),
         .Type = hintType,
         .IsRewarded = true},
        {this, &RewardedVideoHintController::OnHintUsed});
    _bi->SendBiAnalyticsCurrencyEventsForRVHint(VideoButtonSource, ItemType::Hint1);
    _gameplay->UpdateWordsByHint();
    _hints->SetOwedHint(strategy->IsChoosing() ? hintType : HintType::None);

    const int levelId = _hints->TotalLevelNumber();
    if (_levels->GameType() != GameType::Crossword)
        _settings->RewardedHintsUsed(levelId) = _settings->RewardedHintsUsed(levelId) + 1;
    if (_hints->IsReportedLevel())
    {
        const bool isDaily = _levels->GameType() == GameType::Ruvuvovod;
        _analytics->TrackLevelInfoUseRewardedHint(
            isDaily ? LevelType::DailyLevel : LevelType::Simple, _player->LocaleName, levelId);
    }
    _videoButton->UpdateButton();
}

void RewardedVideoHintController::OnHintUsed(const HintUsedInfo& hint)
{
    _levels->OnHintUsed(hint, true, false);
    _hints->SetOwedHint(HintType::None);
}

void RewardedVideoHintController::AddCoins(int coinsCount)
{
    _player->TryChangeCoinsCount(
        coinsCount, BiAnalyticsHelper::BuildIncomeParameters(
                        VideoButtonSource, CurrencySourceType::Core, CurrencyMonetizationType::Rewarded));
    _coinCountView->CollectCoins(
        GetNode().WorldCenter(), {0.2f, 0.2f}, coinsCount, std::max(coinsCount / VideoCoinsPerIcon, 1));
}
