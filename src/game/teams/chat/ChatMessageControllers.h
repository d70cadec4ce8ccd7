#pragma once

#include "cloud/teams/TeamRecords.h"
#include "kit/widgets/pools/UIElementsPool.h"

class AppAnalytics;
class Button;
class ChatMessageViewBase;
class FirestoreTeamsController;
class TeamNotices;

// One entry of the chat.
class ChatMessageControllerBase : public PoolableUIElement
{
public:
    const std::string& MessageId() const { return _messageId; }
    // Whether it shows an entry of this type.
    bool Shows(int type) const;
    virtual void UpdateData(const std::string& messageId, const TeamChatMessage& message);

protected:
    Ref<ChatMessageViewBase> _view;

private:
    std::string _messageId;
};

class ChatMessageSystemController : public ChatMessageControllerBase
{
public:
    static ChatMessageSystemController& Build(Node& parent);
};

class ChatMessageFromMemberController : public ChatMessageControllerBase
{
public:
    static ChatMessageFromMemberController& Build(Node& parent);
};

// Where the rewards of a request begin their flight.
struct TeamHelpRequestAnimatorDataProvider
{
    Vec2 CoinsAnimationStartPosition;
    Vec2 ItemsAnimationStartPosition;
};

// A request for help with one of three buttons: to help, to say that the player has already helped, or to collect.
class ChatMessageHelpRequestController : public ChatMessageFromMemberController
{
public:
    using Super = ChatMessageFromMemberController;
    static ChatMessageHelpRequestController& Build(Node& parent);

    // Called for helping and for collecting, with the key of the entry.
    ChatMessageHelpRequestController& SetButtonAction(Callback<std::string> action);
    void UpdateData(const std::string& messageId, const TeamChatMessage& message) override;
    TeamHelpRequestAnimatorDataProvider AnimatorData() const;
    void OnReset() override { _onButtonClickCallback = {}; }

private:
    void OnHelpButtonClick();
    void OnCantHelpButtonClick();
    void OnWithdrawButtonClick();

    Service<FirestoreTeamsController> _teams;
    Service<TeamNotices> _notices;
    Service<AppAnalytics> _analytics;
    Ref<Button> _helpButton;
    Ref<Button> _cantHelpButton;
    Ref<Button> _withdrawButton;
    Callback<std::string> _onButtonClickCallback;
};
