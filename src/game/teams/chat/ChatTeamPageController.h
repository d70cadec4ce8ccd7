#pragma once

#include "base/tasks/Task.h"
#include "cloud/teams/TeamRecords.h"
#include "game/teams/TeamDialogPageControllerBase.h"

#include <deque>
#include <map>

class ChatHelpRequestButtonController;
class ChatMessageControllerBase;
class HideableCoinsCountView;
class HideableInventoryButtonView;
class ISystemKeyboard;
class InputController;
class SoundManager;
class TeamsChatPageAnimator;

// The page on which members talk, ask for help, give it and collect it.
class ChatTeamPageController : public TeamDialogPageControllerBase
{
public:
    using Super = TeamDialogPageControllerBase;
    static ChatTeamPageController& Build(Node& parent, HideableCoinsCountView& coins, HideableInventoryButtonView& bag);

    void SetupPage() override;
    void ResetPage() override;
    void ScrollChatToEndPosition() { ScrollDownNextFrame(); }
    void OnDisable() override;

protected:
    void UpdatePage() override;
    void UpdateVirtual(float seconds) override;

private:
    struct UnsentMessage
    {
        std::string Text;
        std::string Id;
    };

    // Keeps the entries that exist, so that a new message does not remove a button while the player is tapping it.
    void FillChat();
    void ClearChat();
    ChatMessageControllerBase& CreateMessageTemplate(TeamChatMessageType type);
    Task<> ScrollDownNextFrame();
    bool IsAtBottom() const;

    void OnMessageButtonClick();
    void HandleKeyboard();
    // Forgets messages that have arrived after all, and shows in the bar what the next tap on it brings back.
    void UpdateUnsent();
    Task<> OnSubmitMessageClick(std::string text);
    Task<> OnRequestHelpButtonClick();
    Task<bool> OnHelpRequestButtonClickAsync(std::string messageId);

    Service<SoundManager> _soundManager;
    Service<ISystemKeyboard> _keyboard;
    Service<InputController> _input;
    Ref<ScrollView> _scrollRect;
    Ref<Node> _buttonsPane;
    Ref<Label> _messageText;
    Ref<ChatHelpRequestButtonController> _helpRequestButton;
    Ref<TeamsChatPageAnimator> _animator;
    std::map<std::string, Ref<ChatMessageControllerBase>> _messagesMap;
    std::string _lastMessageId;
    bool _needScrollDown = true;
    bool _isKeyboardOpen = false;
    float _listHeight = 0;
    bool _wasAtBottom = true;
    // What was written but not sent.
    std::string _chatInputText;
    // What was sent without an answer, oldest first. Each comes back into the field.
    std::deque<UnsentMessage> _unsentMessages;
    // The last one that came back.
    UnsentMessage _returnedMessage;
};
