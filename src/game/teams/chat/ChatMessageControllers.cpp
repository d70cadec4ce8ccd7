#include "game/teams/chat/ChatMessageControllers.h"

#include "base/text/Numbers.h"
#include "game/analytics/AppAnalytics.h"
#include "game/teams/chat/ChatMessageViews.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/TeamDialogPageControllerBase.h"
#include "game/teams/TeamNotices.h"
#include "kit/widgets/controls/Buttons.h"

namespace
{
template <class T>
T& AddChatEntry(Node& parent, std::string name)
{
    return parent.AddNode(std::move(name), Place::Top({TeamRowWidth, 0})).Add<T>();
}
}

bool ChatMessageControllerBase::Shows(int type) const
{
    return _view->Message().Type == type;
}

void ChatMessageControllerBase::UpdateData(const std::string& messageId, const TeamChatMessage& message)
{
    _messageId = messageId;
    const int64_t ticks = TryParseInt64(messageId.substr(0, messageId.find(':'))).value_or(0);
    _view->Setup(DateTime::FromTicks(std::clamp<int64_t>(ticks, 0, DateTime::Max().Ticks())), message);
    _view->UpdateView();
}

ChatMessageSystemController& ChatMessageSystemController::Build(Node& parent)
{
    auto& entry = AddChatEntry<ChatMessageSystemController>(parent, "SystemLine");
    entry._view = ChatMessageSystemView::AddTo(entry.GetNode());
    return entry;
}

ChatMessageFromMemberController& ChatMessageFromMemberController::Build(Node& parent)
{
    auto& entry = AddChatEntry<ChatMessageFromMemberController>(parent, "Line");
    entry._view = ChatMessageFromMemberView::AddTo(entry.GetNode());
    return entry;
}

ChatMessageHelpRequestController& ChatMessageHelpRequestController::Build(Node& parent)
{
    auto& entry = AddChatEntry<ChatMessageHelpRequestController>(parent, "Request");
    auto& view = ChatMessageHelpRequestView::AddTo(entry.GetNode());
    entry._view = view;
    const auto addButton = [&](const char* name, const char* text, auto onClick) -> Button&
    {
        Button& button = AddButton(view.Card(), Place::TopRight({232, 112}, 28, 92), Kelp, text, {.Name = name});
        button.OnClick.Add(&entry, onClick);
        return button;
    };
    entry._helpButton =
        addButton("HelpButton", "Teams.Chat.Help", &ChatMessageHelpRequestController::OnHelpButtonClick);
    entry._cantHelpButton =
        addButton("CantHelpButton", "Teams.Chat.Help", &ChatMessageHelpRequestController::OnCantHelpButtonClick);
    entry._withdrawButton = addButton(
        "WithdrawButton", "Dictionary.Progress.Take", &ChatMessageHelpRequestController::OnWithdrawButtonClick);
    return entry;
}

ChatMessageHelpRequestController& ChatMessageHelpRequestController::SetButtonAction(Callback<std::string> action)
{
    _onButtonClickCallback = std::move(action);
    return *this;
}

void ChatMessageHelpRequestController::UpdateData(const std::string& messageId, const TeamChatMessage& message)
{
    const std::string playerId = _teams->CurrentMemberId();
    const bool isOwn = message.MemberId == playerId;
    const bool hasHelped = HasHelped(message, playerId);
    _helpButton->GetNode().SetActive(!isOwn && !hasHelped);
    _cantHelpButton->GetNode().SetActive(!isOwn && hasHelped);
    _cantHelpButton->Find<ButtonLook>()->SetLooksDisabled(true);
    _withdrawButton->GetNode().SetActive(isOwn);
    _withdrawButton->SetInteractable(message.HelpRequest.IsRequestComplete());
    Super::UpdateData(messageId, message);
}

TeamHelpRequestAnimatorDataProvider ChatMessageHelpRequestController::AnimatorData() const
{
    return {
        _helpButton->GetNode().WorldCenter(), Find<ChatMessageHelpRequestView>()->Progress().ItemNode().WorldCenter()};
}

void ChatMessageHelpRequestController::OnHelpButtonClick()
{
    _analytics->TrackTeamsHelpRequestGetHint(true);
    _onButtonClickCallback(MessageId());
}

void ChatMessageHelpRequestController::OnCantHelpButtonClick()
{
    _analytics->TrackTeamsHelpRequestGetHint(false);
    _notices->Toast("Teams.Chat.Request.Helped");
}

void ChatMessageHelpRequestController::OnWithdrawButtonClick()
{
    _analytics->TrackTeamsHelpWithARequest();
    _withdrawButton->SetInteractable(false);
    _onButtonClickCallback(MessageId());
}
