#include "game/store/shop/items/MoneyBoxStoreItemController.h"

#include "game/rewards/moneybox/dialogs/MoneyBoxUpgradeDialogController.h"
#include "game/rewards/moneybox/MoneyBoxController.h"
#include "game/rewards/moneybox/MoneyBoxPigView.h"
#include "game/rewards/moneybox/MoneyBoxViewConfigs.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/time/timers/RealTimeTimerController.h"
#include "kit/time/timers/TimerView.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/Shapes.h"

void MoneyBoxStoreItemView::LayOut()
{
    StoreRowView::LayOut();
    _pigView = MoneyBoxPigView::Build(Icon().GetNode(), Place::Center({152, 152}));
    _sticker = AddChip(GetNode(), Place::TopRight({}, 16, -16), ChipKind::Sun, "");
    Label& time = AddLabel(
        GetNode(), Place::TopRight({168, 56}, 280, 18), Style::HeaderLine, "", Colors::TextCoral, AlignX::Right);
    _timerView = time.GetNode().Add<TimerView>();
}

void MoneyBoxStoreItemView::UpdateView(const IStoreBundleViewConfigProvider&)
{
    const MoneyBoxInfo& info = _moneyBox->Info();
    const MoneyBoxViewState& state = MoneyBoxViewStatesConfig::GetViewStates(info.State());
    Show("", {"Store.CoinsAmount", info.StoredCoins, Texts().Number(info.StoredCoins)}, "Store.MoneyBox");
    _pigView->Setup(info.Config.Id, state.ImagesViewSettings.IsDecorationEnabled, false);

    const MoneyBoxButtonViewSettings& button = state.ButtonViewSettings;
    const int discount = button.HasDiscount ? _moneyBox->DiscountPercentage() : 0;
    _sticker->GetNode().SetActive(discount > 0);
    _sticker->GetNode().MoveToFront();
    _sticker->SetText(Phrase::Key(button.DiscountLocalizationKey, discount));

    _timerView->GetNode().SetActive(info.TimerController);
    if (!info.TimerController)
        return;
    _timerView->Initialize(*info.TimerController);
    _timerView->UpdateTimer(true);
}

void MoneyBoxStoreItemView::OnReset()
{
    StoreRowView::OnReset();
    _timerView->RemoveTimerController();
}

MoneyBoxStoreItemController& MoneyBoxStoreItemController::Build(Node& parent)
{
    return AddRowItem<MoneyBoxStoreItemController, MoneyBoxStoreItemView>(parent, RewardedPlacements::MoneyBox);
}

void MoneyBoxStoreItemController::Construct()
{
    _moneyBox->OnChanged.Add(this, &MoneyBoxStoreItemController::OnMoneyBoxChanged);
}

// Hides a money box whose time has run out. One that has been bought fades out on its own.
void MoneyBoxStoreItemController::OnMoneyBoxChanged()
{
    if (IsInUse() && Content().IsTouchable() && !_moneyBox->Info().IsFull())
        GetNode().SetActive(false);
}

void MoneyBoxStoreItemController::OnSetup()
{
    _moneyBox->UpdateBundleConfig();
}

void MoneyBoxStoreItemController::OnPurchaseComplete(const std::string& offerId)
{
    if (offerId != Offer()->OfferId())
        return;
    Content().SetTouchable(false);
    _moneyBox->OpenMoneyBox();
    Tween::Fade(Content(), 0, 1).SetDelay(1).OnComplete(this, &MoneyBoxStoreItemController::OnFaded).SetTag(this);
}

void MoneyBoxStoreItemController::OnFaded()
{
    GetNode().SetActive(false);
    ShowMoneyBoxUpgradeIfDue(*_moneyBox, *_dialogs);
}
