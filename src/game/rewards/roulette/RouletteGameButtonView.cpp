#include "game/rewards/roulette/RouletteGameButtonView.h"

#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/levels/unlocking/UnLockerConfig.h"
#include "game/rewards/roulette/RouletteController.h"
#include "game/rewards/roulette/RouletteDialogController.h"
#include "game/rewards/roulette/RouletteSlotView.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/effects/hand/TutorialCursorView.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Chips.h"

#include <utility>

RouletteGameButtonView& RouletteGameButtonView::Build(Node& parent, const Place& place)
{
    Button& button = AddRoundButton(parent, place, "icons/spin");
    Node& root = button.GetNode();
    root.SetName("RouletteButton");
    root.SetActive(false);
    auto& view = root.Add<RouletteGameButtonView>();
    button.OnClick.Add(&view, &RouletteGameButtonView::OnButtonClick);

    view._badge = AddBadge(root, "");
    view._badge->GetNode().Parent()->SetPosition({28, 24});
    // Points from below, because the button of the quests is close on the right.
    view._cursorView = AddTutorialCursor(root, Place::Center({}, {40, -92})).GetNode();
    view._cursorView->SetRotation(20);
    // In front of the bottle below.
    view._cursorView->SetLayer(Layer::Default, 1);
    view._cursorView->SetActive(false);
    root.Add<ElementUnLocker>(UnLockElementType::Roulette, view, UnLockerUpdateEvent::OnLevelStart)
        .SetTutorial(ShowTutorialEventType::OnStartLevel, false);
    return view;
}

void RouletteGameButtonView::Construct()
{
    _controller->OnFreeSpinsAmountChangedEvent.Add(this, &RouletteGameButtonView::UpdateBadge);
}

void RouletteGameButtonView::EnableView()
{
    const UnLockerConfig* record = _elements->Find(UnLockElementType::Roulette);
    _isEnable = record && record->UnLockedShow != UnLockerConfig::Never;
    SetState(_state);
}

void RouletteGameButtonView::DisableView()
{
    _isEnable = false;
    SetState(_state);
}

void RouletteGameButtonView::SetState(State state)
{
    _state = state;
    GetNode().FindNode("Face")->SetGrey(state == State::Locked);
    GetNode().SetActive(_isEnable && state != State::Hidden);
    UpdateBadge();
}

void RouletteGameButtonView::UpdateBadge()
{
    const int spins = _controller->FreeSpinsAmount();
    const bool canGetOne = _controller->HasRewardedSpin() ||
                           _controller->Config().PaymentConfig.TryGetPaymentConfig(PaymentConfigType::Current);
    _badge->GetNode().Parent()->SetActive(_state == State::Unlocked && (spins > 0 || canGetOne));
    _badge->SetText(spins > 0 ? RouletteSpinsText(spins) : "!");
}

void RouletteGameButtonView::OnButtonClick()
{
    if (_state == State::Locked)
    {
        _dialogs->ShowNotification(
            DialogNotificationScreen::HeaderOutScreen, NotificationDialogType::RouletteNotAvailable);
        return;
    }
    ConfirmTutorial();
    _dialogs->ShowDialogWithStayBanner<RouletteDialogController>();
}

// The hand does not block anything, so other tutorials may follow at once.
bool RouletteGameButtonView::ShowTutorial(const Callback<bool>& onTutorialConfirm)
{
    if (_isEnable)
    {
        _onTutorialConfirm = onTutorialConfirm;
        _cursorView->SetActive(true);
    }
    return false;
}

void RouletteGameButtonView::ConfirmTutorial()
{
    std::exchange(_onTutorialConfirm, {})(true);
    _cursorView->SetActive(false);
}
