#include "game/teams/chat/ChatHelpRequestButtonController.h"

#include "base/text/Format.h"
#include "game/analytics/AppAnalytics.h"
#include "game/teams/FirestoreTeamsController.h"
#include "kit/goods/InventoryItemsSpriteConfig.h"
#include "kit/sound/SoundManager.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/time/timers/TimeText.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Chips.h"

ChatHelpRequestButtonView::ChatHelpRequestButtonView(Chip& note) : _note(note) {}

void ChatHelpRequestButtonView::Setup(const std::string& sprite)
{
    Find<ButtonLook>()->SetPicture(sprite);
}

void ChatHelpRequestButtonView::UpdateAvailability(bool isAvailable)
{
    if (std::exchange(_isAvailable, isAvailable) == isAvailable)
        return;
    Find<ButtonLook>()->SetLooksDisabled(!isAvailable);
    _note->SetKind(isAvailable ? ChipKind::Kelp : ChipKind::White);
}

void ChatHelpRequestButtonView::UpdateText(const std::string& text)
{
    if (std::exchange(_text, text) != text)
        _note->SetText(text);
}

ChatHelpRequestButtonController& ChatHelpRequestButtonController::Build(Node& parent, const Place& place)
{
    Button& button = AddRoundButton(parent, place, "icons/hint-seahorse");
    Node& node = button.GetNode();
    node.SetName("RequestButton");
    auto& controller = node.Add<ChatHelpRequestButtonController>();
    controller._view = node.Add<ChatHelpRequestButtonView>(
        AddChip(node, Place::Center({}, {0, -ChipBelowMiddle + 8}), ChipKind::Kelp, ""));
    button.OnClick.Add(&controller, &ChatHelpRequestButtonController::OnButtonClick);
    return controller;
}

void ChatHelpRequestButtonController::MySetup(
    DateTime lastRequestTimeUTC, bool hasActiveRequest, Callback<> onClickAction)
{
    _lastRequestTimeUTC = lastRequestTimeUTC;
    _hasActiveRequest = hasActiveRequest;
    _onClickAction = std::move(onClickAction);
    _view->Setup(InventoryItemsSpriteConfig::GetSpriteOrNone(_teams->Config().HelpRequestItemType));
    UpdateView();
}

TimeSpan ChatHelpRequestButtonController::TimeLeft() const
{
    const TimeSpan sinceLastRequest = _teams->Now() - _lastRequestTimeUTC;
    return {TimeSpan::FromMinutes(_teams->Config().HelpRequestRestTimeMin).Ticks - sinceLastRequest.Ticks};
}

void ChatHelpRequestButtonController::UpdateView()
{
    const TimeSpan left = TimeLeft();
    _view->UpdateAvailability(IsButtonAvailable() && !_hasActiveRequest);
    if (IsButtonAvailable())
        _view->UpdateText(_texts->LocalizedString("Teams.Chat.Ask"));
    else if (left.Days() > 0)
        _view->UpdateText(ShortTimeText(
            int(std::min<double>(left.TotalSeconds(), INT32_MAX)), _texts->LocalizedString("Timer.Format", "{0}")));
    else
        _view->UpdateText(Format("{0:d2}:{1:d2}:{2:d2}", left.Hours(), left.Minutes(), left.Seconds()));
}

void ChatHelpRequestButtonController::OnButtonClick()
{
    const bool isAllowed = IsButtonAvailable() && !_hasActiveRequest;
    if (isAllowed)
        _onClickAction();
    _soundManager->PlaySound(isAllowed ? AudioName::TeamsHelpRequestButtonClick : AudioName::TeamsArrowClick);
    _analytics->TrackTeamsHelpRequest(isAllowed);
}
