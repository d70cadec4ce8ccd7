#include "game/teams/chat/ChatTeamPageController.h"

#include "base/tasks/WhenEnded.h"
#include "base/text/LetterKinds.h"
#include "base/text/Letters.h"
#include "engine/controls/ScrollView.h"
#include "engine/frame/Wait.h"
#include "engine/input/InputController.h"
#include "game/profile/TextValidator.h"
#include "game/teams/chat/ChatHelpRequestButtonController.h"
#include "game/teams/chat/ChatMessageControllers.h"
#include "game/teams/chat/ChatMessageViews.h"
#include "game/teams/chat/TeamsChatPageAnimator.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/TeamNotices.h"
#include "kit/sound/ControlSound.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/Shapes.h"
#include "services/device/ISystemKeyboard.h"

namespace
{
constexpr float ChatBarHeight = 192;
constexpr float MessageSpacing = 28;
}

ChatTeamPageController& ChatTeamPageController::Build(
    Node& parent, HideableCoinsCountView& coins, HideableInventoryButtonView& bag)
{
    auto& page = AddPage<ChatTeamPageController>(parent, "ChatPage");
    Node& node = page.GetNode();
    page._scrollRect = AddTeamList(node, TeamPageTop, ChatBarHeight, MessageSpacing);
    AddColorRect(node, Place::TopRow(4, TeamPageTop - 4), Colors::Divider);
    page._animator = node.Add<TeamsChatPageAnimator>(coins, bag);
    page.AddTutorialButton();

    // The bar continues behind that of the system.
    constexpr float beyond = 240;
    AddColorRect(node, Place::BottomRow(ChatBarHeight + beyond, -beyond), Colors::Paper);
    AddColorRect(node, Place::BottomRow(4, ChatBarHeight - 4), Colors::Divider);
    page._buttonsPane = node.AddNode("Buttons", Place::BottomRow(ChatBarHeight));
    page._helpRequestButton =
        ChatHelpRequestButtonController::Build(*page._buttonsPane, Place::TopLeft({120, 120}, 68, 20));

    Node& message = page._buttonsPane->AddNode("MessageButton", Place::Fill(240, 32, 40, 48));
    Node& field = AddImage(message, Place::Fill(0, 0, 136, 0), "panels/field").GetNode();
    page._messageText = AddLabel(field, Place::Fill(36, 0, 36, 0), Style::Body, "", Colors::TextHint, AlignX::Left);
    page._messageText->SetFit(TextFit::Ellipsis);
    page._messageText->SetPlain(true);
    AddImage(
        AddImage(message, Place::Right({112, 112}), "panels/button-coral").GetNode(), Place::Center({64, 64}, {0, 4}),
        "glyphs/send", Colors::Ink);
    message.Add<Button>().OnClick.Add(&page, &ChatTeamPageController::OnMessageButtonClick);
    message.Add<ButtonAudioController>(AudioName::TeamsSendMessageButtonClick);
    return page;
}

void ChatTeamPageController::SetupPage()
{
    Super::SetupPage();
    _lastMessageId.clear();
    _needScrollDown = true;
    FillChat();
}

void ChatTeamPageController::ResetPage()
{
    Super::ResetPage();
    ClearChat();
}

void ChatTeamPageController::OnDisable()
{
    if (!_isKeyboardOpen)
        return;
    _keyboard->Close();
    HandleKeyboard();
}

void ChatTeamPageController::UpdatePage()
{
    _needScrollDown = _needScrollDown || IsAtBottom();
    FillChat();
    Super::UpdatePage();
}

bool ChatTeamPageController::IsAtBottom() const
{
    const float hidden = _scrollRect->Content().Size().Y - _scrollRect->GetNode().Size().Y;
    return hidden <= 0 || (_scrollRect->NormalizedPosition().Y <= 0.05f && !_scrollRect->IsDragging());
}

void ChatTeamPageController::ClearChat()
{
    _helpRequestButton->MyReset();
    for (const auto& [id, element] : std::exchange(_messagesMap, {}))
        _pool->ReturnToPool(*element);
}

ChatMessageControllerBase& ChatTeamPageController::CreateMessageTemplate(TeamChatMessageType type)
{
    Node& content = _scrollRect->Content();
    if (type == TeamChatMessageType::System)
        return _pool->GetFromPool<ChatMessageSystemController>(content);
    if (type == TeamChatMessageType::Message)
        return _pool->GetFromPool<ChatMessageFromMemberController>(content);
    return _pool->GetFromPool<ChatMessageHelpRequestController>(content).SetButtonAction(
        {this, &ChatTeamPageController::OnHelpRequestButtonClickAsync});
}

void ChatTeamPageController::FillChat()
{
    if (!_teams->HasTeam())
        return;
    UpdateUnsent();
    const TeamDocument& team = _teams->Team();
    const std::string playerId = _teams->CurrentMemberId();
    _helpRequestButton->MySetup(
        _teams->CurrentTeamMember().LastHelpRequestTimeUTC.Utc, team.HasHelpToCollect(playerId),
        {this, &ChatTeamPageController::OnRequestHelpButtonClick});

    const TimeSpan window = TimeSpan::FromMinutes(_teams->Config().HelpRequestRestTimeMin);
    const auto isShown = [&, now = _teams->Now()](const TeamChatMessage& message)
    {
        return (IsHelpToCollect(playerId, message) || IsValid(message, window, now)) &&
               (message.Type != int(TeamChatMessageType::System) ||
                ChatMessageSystemView::IsSystemText(message.Message));
    };
    const Node& list = _scrollRect->GetNode();
    const float top = list.WorldCenter().Y + list.Size().Y / 2;
    float goneAbove = 0;
    std::erase_if(
        _messagesMap,
        [&](const auto& entry)
        {
            const TeamChatMessage* message = team.Chat.Find(entry.first);
            const bool isGone = !message || !isShown(*message) || !entry.second->Shows(message->Type);
            if (!isGone)
                return false;
            if (const Node& row = entry.second->GetNode(); row.WorldCenter().Y > top)
                goneAbove += row.Size().Y + MessageSpacing;
            _pool->ReturnToPool(*entry.second);
            return true;
        });
    // What the player is reading stays where it is.
    Node& content = _scrollRect->Content();
    content.SetPosition(content.Position() - Vec2{0, goneAbove});

    std::string newestId;
    for (size_t index = 0; const std::string& id : team.ChatKeys())
    {
        const TeamChatMessage& message = team.Chat.At(id);
        if (!isShown(message))
            continue;
        auto& element = _messagesMap[id];
        if (!element)
        {
            element = CreateMessageTemplate(TeamChatMessageType(message.Type));
            element->GetNode().SetIndex(index);
        }
        element->UpdateData(id, message);
        ++index;
        newestId = id;
    }

    if (!_lastMessageId.empty() && newestId > _lastMessageId && team.Chat.At(newestId).MemberId != playerId)
        _soundManager->PlaySound(AudioName::TeamsMessageReceive);
    _lastMessageId = newestId;
    if (std::exchange(_needScrollDown, false))
        ScrollDownNextFrame();
}

Task<> ChatTeamPageController::ScrollDownNextFrame()
{
    co_await Wait::NextFrame();
    _scrollRect->StopMovement();
    _scrollRect->SetVerticalPosition(0);
}

void ChatTeamPageController::UpdateVirtual(float seconds)
{
    Super::UpdateVirtual(seconds);
    if (_isKeyboardOpen)
        HandleKeyboard();
    // Keeps the newest message in view when the keyboard or the window's size changes the height of the list.
    const float height = _scrollRect->GetNode().Size().Y;
    if (std::exchange(_listHeight, height) == height)
        _wasAtBottom = IsAtBottom();
    else if (_wasAtBottom)
        ScrollDownNextFrame();
}

void ChatTeamPageController::OnMessageButtonClick()
{
    UpdateUnsent();
    if (_chatInputText.empty() && !_unsentMessages.empty())
    {
        _returnedMessage = _unsentMessages.front();
        _unsentMessages.pop_front();
        _chatInputText = _returnedMessage.Text;
    }
    _buttonsPane->SetActive(false);
    _keyboard->Open({.Text = _chatInputText, .Limit = TextValidator::MaxChatMessageLength, .IsMultiline = true});
    _isKeyboardOpen = true;
}

void ChatTeamPageController::HandleKeyboard()
{
    const Place place = TeamColumn(TeamPageTop, std::max(ChatBarHeight, _keyboard->Height()));
    if (Node& list = _scrollRect->GetNode(); list.GetPlace() != place)
        list.SetPlace(place);
    if (_keyboard->IsVisible())
        return;
    _isKeyboardOpen = false;
    _buttonsPane->SetActive(true);
    _chatInputText = _keyboard->Text();
    if (_keyboard->Status() == KeyboardStatus::Done)
        OnSubmitMessageClick(std::exchange(_chatInputText, ""));
    UpdateUnsent();
}

void ChatTeamPageController::UpdateUnsent()
{
    // The player may have been removed from the team meanwhile.
    if (_teams->HasTeam())
        std::erase_if(
            _unsentMessages, [this](const UnsentMessage& message) { return _teams->Team().HasMessage(message.Id); });
    std::string text =
        _chatInputText.empty() && !_unsentMessages.empty() ? _unsentMessages.front().Text : _chatInputText;
    std::ranges::replace(text, '\n', ' ');
    _messageText->SetColor(text.empty() ? Colors::TextHint : Colors::Ink);
    SetText(*_messageText, text.empty() ? Phrase("Teams.Chat.Hint") : Phrase(text));
}

Task<> ChatTeamPageController::OnSubmitMessageClick(std::string text)
{
    // Blanks alone would be an empty bubble.
    if (std::ranges::none_of(ToLetters(text), IsVisible))
        co_return;
    UnsentMessage message = std::exchange(_returnedMessage, {});
    if (message.Text != text)
        message = {text, NewGuid()};
    if (co_await _teams->AddChatMessage(TeamChatMessageType::Message, text, message.Id))
    {
        _soundManager->PlaySound(AudioName::TeamsMessageSend);
        _needScrollDown = true;
        co_return ScrollChatToEndPosition();
    }
    _notices->ShowFailure(_teams->LastFailure());
    _unsentMessages.push_back(message);
    UpdateUnsent();
}

Task<> ChatTeamPageController::OnRequestHelpButtonClick()
{
    if (!co_await _teams->AddChatMessage(TeamChatMessageType::HelpRequest, ""))
        co_return _notices->ShowFailure(_teams->LastFailure());
    _needScrollDown = true;
    ScrollDownNextFrame();
}

Task<bool> ChatTeamPageController::OnHelpRequestButtonClickAsync(std::string messageId)
{
    // Makes the page update its buttons afterwards, whatever the result is.
    OnTeamDocumentChangedEvent();
    const TeamChatMessage* message = _teams->Team().Chat.Find(messageId);
    if (!message || LockUpdate)
        co_return false;
    const bool isOwn = message->MemberId == _teams->CurrentMemberId();
    const auto start = dynamic_cast<ChatMessageHelpRequestController&>(*_messagesMap.at(messageId)).AnimatorData();

    const InputController::Hold hold(*_input, "ChatTeamPageController");
    LockUpdate = true;
    const Task<bool> action = isOwn ? _teams->WithdrawHelp(messageId) : _teams->DoHelp(messageId);
    co_await WhenEnded(action);
    const bool isDone = action.Status() == TaskStatus::Done && action.Result();
    if (!isDone)
        _notices->ShowFailure(_teams->LastFailure());
    else if (isOwn)
        co_await WhenEnded(_animator->AnimateWithdraw(_teams->Config(), start.ItemsAnimationStartPosition));
    else
        co_await WhenEnded(_animator->AnimateHelp(_teams->Config(), start.CoinsAnimationStartPosition));
    LockUpdate = false;
    co_return action.Result();
}
