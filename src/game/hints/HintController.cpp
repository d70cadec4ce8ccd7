#include "game/hints/HintController.h"

#include "base/log/Dbg.h"
#include "base/text/Letters.h"
#include "engine/frame/Wait.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsConsts.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/hints/HintButtonView.h"
#include "game/hints/HintElementUnLocker.h"
#include "game/hints/ItemToHintTypeAdapter.h"
#include "game/hints/offers/NoMoneyDialogs.h"
#include "game/hints/offers/NoMoneyHintBehaviourRemoteConfig.h"
#include "game/hints/usage/HintUsageResolver.h"
#include "game/levels/LevelEvents.h"
#include "game/play/board/OpenedCharactersProcessor.h"
#include "game/play/board/WordsListController.h"
#include "game/play/GameLevelController.h"
#include "game/play/judging/GameplayController.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/screens/BlackScreen.h"
#include "game/store/promotions/PromotionsDialogPlacementController.h"
#include "game/store/shop/StoreDialogController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/dialogs/toasts/LayerNotificationDialog.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/player/PlayerSettings.h"

namespace
{
constexpr float PriceCountSeconds = 0.5f;
}

HintController::HintController(std::vector<Ref<HintButtonView>> hintButtons, CoinCountView& coinCountView)
    : _hintButtons(std::move(hintButtons)),
      _coinCountView(coinCountView)
{
}

void HintController::Construct(LevelEvents& events)
{
    events.OnLevelStart.Add(this, &HintController::UpdateState);
    _gameplay->OnCharacterOpen.Add(this, &HintController::OnCharacterOpen);
    for (const auto& button : _hintButtons)
        button->OnClickHintButton.Add(this, &HintController::OnHintClick);
}

void HintController::UpdateState()
{
    for (const auto& button : _hintButtons)
        button->OnLevelStart();
    _resolver->ResetHints();
    OpenPaidLetters();
    if (_levels->Level()->State.OwedHint != HintType::None)
        UseOwedHint();
}

// Uses the hint that a video has paid for but that never opened its letters, because the game or the level was left.
// Waits until the dialogs and tutorials at the start of the level are gone.
Task<> HintController::UseOwedHint()
{
    const Ref<LevelInfo> level = _levels->Level();
    const auto hasLeftLevel = [&] { return !level || !_levels->IsPlaying(); };
    co_await Wait::Until(
        [&]
        { return hasLeftLevel() || !(_input->IsLocked() || _dialogs->IsExistDialogs() || _blackScreen->IsShown()); });
    if (!hasLeftLevel())
        OnRVHintClick(level->State.OwedHint);
}

void HintController::SetOwedHint(HintType hintType)
{
    if (_levels->IsPlaying())
    {
        _levels->Level()->State.OwedHint = hintType;
        _levels->SaveBoard();
    }
    else if (hintType != HintType::None)
        _inventory->AddItem(
            ItemToHintTypeAdapter::ConvertBack(hintType), 1,
            BiAnalyticsHelper::BuildIncomeParameters(
                "reward_for_ad", CurrencySourceType::Core, CurrencyMonetizationType::Rewarded));
}

// Opens letters that were paid for but had not arrived when the game was closed or the level was left.
void HintController::OpenPaidLetters()
{
    for (const auto& word : _words->Words())
        for (const auto& slot : word->Characters())
        {
            if (!slot->Info().IsHintPaid)
                continue;
            // A letter that is already shown may still have to complete its word.
            if (slot->IsCharacterShown())
                _openedCharacters->AddCharacter(*slot, true);
            else
                word->OnShowHint(slot->Index().Letter);
        }
}

void HintController::OnCharacterOpen(WordCharacterController* letter)
{
    letter->Info().IsHintPaid = false;
}

void HintController::OnHintClick(HintButtonView* button)
{
    if (!_levels->IsPlaying())
        return;
    if (!button->IsEnable())
        return ShowLockMessage(*button);

    const HintType hintType = ItemToHintTypeAdapter::Convert(button->Type);
    const bool isTutorial = button->IsTutorialHint();
    if (isTutorial)
        button->HideTutorial();
    IHintStrategy* strategy = button->FindStrategy();
    if (!strategy)
        return button->OnTutorialConfirm();

    const int price = isTutorial ? 0 : button->Price();
    const int levelId = TotalLevelNumber();
    if (!_inventory->HasItem(button->Type) && _player->CoinsCount < price)
    {
        OnNoMoneyBehaviour({this, [](HintController& self) { self.OnRVHintClick(HintType::Hint1); }});
        return _analytics->TrackClickHintWithoutMoney(hintType, levelId);
    }

    const auto pay = [=, button = Ref(button)](HintController& self, const HintUsedInfo& hint)
    {
        self._levels->OnHintUsed(hint, false, isTutorial);
        self.OnHintUsed(*button, price, levelId);
        button->OnTutorialConfirm();
    };
    HintUseInfo use = MakeUseInfo(hintType, button->GetNode());
    use.IsTutorial = isTutorial;
    strategy->UseHint(use, {this, pay});
    if (IsReportedLevel())
        _analytics->TrackLevelInfoUseHint(ParseGameToLevelType(), _player->LocaleName, levelId, hintType);
    // A tutorial also ends when its helper has found nothing to open.
    if (!strategy->IsChoosing())
        button->OnTutorialConfirm();
}

void HintController::OnHintUsed(const HintButtonView& button, int hintCost, int levelId)
{
    const ItemType item = button.Type;
    const HintType hintType = ItemToHintTypeAdapter::Convert(item);
    const Json outcome = BiAnalyticsHelper::BuildOutcomeParameters(
        BiAnalyticsConsts::ToBiCurrencyString(item), CurrencySourceType::Core);
    const bool isCumulative = hintCost > 0 && _inventory->HasItem(item);
    if (isCumulative)
        _inventory->UseItem(item, 1, outcome);
    else
    {
        if (hintCost > 0 && _player->TryChangeCoinsCount(-hintCost, outcome))
            _coinCountView->PlayCounterAnimation(-hintCost, PriceCountSeconds);
        _analytics->TrackClickHint(hintCost, hintType, levelId);
    }
    _analytics->TrackClickHint(_levels->GameType(), hintType, isCumulative);
    _analytics->TrackTotalHintUsePropertyCounter(hintType);
    _gameplay->UpdateWordsByHint();
    _levels->SaveBoard();

    if (isCumulative && !_inventory->HasItem(item) && !_words->IsAllWordsGuessed())
        _promotions->TriggerPlacement(DialogPlacementType::ItemsAreOver, {{"UsedItem", EnumName(item)}});
}

void HintController::ShowLockMessage(const HintButtonView& button)
{
    const HintType hintType = ItemToHintTypeAdapter::Convert(button.Type);
    _analytics->TrackLockedButtonClick(HintElementUnLocker::HintToElementType(hintType));

    _dialogs->ShowNotification<LayerNotificationDialog>(DialogNotificationScreen::HeaderOutScreen)
        .SetSortingLayerAndOrder(Layer::Foreground, 1)
        .SetupDialog(button.LockMessage(_player->TotalLevelId).Translate(*_texts));
}

// Opens the shop instead of offering a video whose hint could not be used in this mode.
void HintController::OnNoMoneyBehaviour(Callback<> useHintAction)
{
    const NoMoneyHintBehaviourConfig& config = _noMoney->GetConfigData();
    const bool hasNothingToOffer = config.DialogType == DialogType::Hint && !CanUseForVideo(HintType::Hint1);
    if (!config.IsNoCoinDialogShow || hasNothingToOffer)
    {
        _dialogs->ShowDialog<StoreDialogController>().OpenedFrom(_levels->GameType(), "hint_click");
        return;
    }

    if (config.DialogType == DialogType::Coins)
        _dialogs->ShowDialog<NoMoneyToCoinsDialogController>();
    else if (config.DialogType == DialogType::Hint)
        _dialogs->ShowDialog<NoMoneyToRewardedDialogController>().SetButtonAction(
            std::move(useHintAction), {this, [](HintController& self) { self.SetOwedHint(HintType::Hint1); }});
    else
        return Dbg::LogError(Format("No case for no money hint behaviour {0}", EnumName(config.DialogType)));
    _analytics->TrackNoCoinsDialogShowEvent(ToLower(EnumName(config.DialogType)));
}

void HintController::OnRVHintClick(HintType hintType)
{
    IHintStrategy* strategy = FindRewardedStrategy(hintType);
    if (!strategy || !_levels->IsPlaying())
        return;
    // A hint from a video has no button, so it starts from the sea horse's.
    HintUseInfo use = MakeUseInfo(hintType, _hintButtons.front()->GetNode());
    use.IsRewarded = true;
    strategy->UseHint(use, {this, &HintController::OnRewardedHintUsed});
    SetOwedHint(strategy->IsChoosing() ? hintType : HintType::None);
}

void HintController::OnRewardedHintUsed(const HintUsedInfo& hint)
{
    _levels->OnHintUsed(hint, true, false);
    _analytics->TrackClickHint(0, hint.Type, TotalLevelNumber());
    _analytics->TrackClickHint(_levels->GameType(), hint.Type, false);
    _analytics->TrackTotalHintUsePropertyCounter(hint.Type);
    _gameplay->UpdateWordsByHint();
    SetOwedHint(HintType::None);
}

std::vector<HintAffectedCharacterInfo> HintController::GetCharactersForHint(HintType hintType) const
{
    if (IHintStrategy* strategy = FindRewardedStrategy(hintType))
        return strategy->GetCharactersForHint(*_words, *_levels->Level());
    return {};
}

void HintController::UseHint(IHintStrategy& hintStrategy)
{
    hintStrategy.UseHint(MakeUseInfo(HintType::None, GetNode()), {});
}

IHintStrategy* HintController::FindRewardedStrategy(HintType hintType) const
{
    return _resolver->FindHintStrategy({hintType, _levels->GameType(), true});
}

HintUseInfo HintController::MakeUseInfo(HintType hintType, Node& button) const
{
    return {.Level = _levels->Level(), .Words = _words.Get(), .HintButtonTransform = button, .Type = hintType};
}

LevelType HintController::ParseGameToLevelType() const
{
    const GameType type = _levels->GameType();
    return type == GameType::Crossword   ? LevelType::DepthSecrets
           : type == GameType::Ruvuvovod ? LevelType::DailyLevel
                                         : LevelType::Simple;
}

int HintController::TotalLevelNumber() const
{
    const LevelInfo& level = *_levels->Level();
    return _packs->LevelInfoToScore(level.PackId, level.LevelInPackId).TotalLevelId;
}

bool HintController::IsReportedLevel() const
{
    return _levels->Level()->IsScoringLevel || _levels->GameType() == GameType::Ruvuvovod;
}
