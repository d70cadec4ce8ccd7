#pragma once

#include "base/geometry/Color.h"
#include "engine/nodes/Component.h"
#include "game/teams/TeamDocument.h"

class AvatarView;
class FirestoreTeamsController;
class Image;
class Label;
class LocalizationUtils;

// How an entry of the chat looks. Its node takes the height that it needs.
class ChatMessageViewBase : public Component
{
public:
    void Setup(DateTime messageTime, const TeamChatMessage& message);
    virtual void UpdateView() = 0;

    const TeamChatMessage& Message() const { return _message; }
    virtual std::string ShownName() const { return ""; }
    std::string ShownText() const;

protected:
    Service<FirestoreTeamsController> _teams;
    Service<LocalizationUtils> _texts;
    TeamChatMessage _message;
    DateTime _messageTime;
    Ref<Label> _messageText;
};

// A line about the team on a small pill, such as who has joined or left.
class ChatMessageSystemView : public ChatMessageViewBase
{
public:
    static ChatMessageSystemView& AddTo(Node& entry);
    // True for the texts that belong here. An entry that another player has forged must not show any other text of the
    // game.
    static bool IsSystemText(const std::string& text);
    void UpdateView() override;

private:
    Ref<Image> _pill;
};

// A speech bubble beside its author's portrait. The player's own messages are on the right.
class ChatMessageFromMemberView : public ChatMessageViewBase
{
public:
    static ChatMessageFromMemberView& AddTo(Node& entry);
    void UpdateView() override;
    std::string ShownName() const override { return _authorName; }

protected:
    void AddAvatar();
    virtual void SetMessageText();
    bool IsOwn() const;
    // Places the background beside the portrait, and makes the entry as high.
    void PlaceBackground(Vec2 size);

    Ref<Image> _backgroundImage;
    std::string _authorName;

private:
    Ref<AvatarView> _avatarImage;
    Ref<Node> _crownImage;
    Ref<Label> _avatarName;
};

// The requested item, and a row of pips that shows how many members have helped.
class HelpRequestProgressComponent : public Component
{
public:
    static HelpRequestProgressComponent& AddTo(Node& card);

    void Setup(const std::string& sprite, Color activeElementColor);
    void SetProgressValue(int value);
    Node& ItemNode() const;

private:
    Ref<Image> _itemImage;
    std::vector<Ref<Image>> _progressElements;
    Ref<Label> _countText;
    Color _activeElementColor;
};

// A request for help on a card, with the reward for helping.
class ChatMessageHelpRequestView : public ChatMessageFromMemberView
{
public:
    static ChatMessageHelpRequestView& AddTo(Node& entry);
    void UpdateView() override;

    Node& Card() const;
    const HelpRequestProgressComponent& Progress() const { return *_progressComponent; }

protected:
    void SetMessageText() override;

private:
    Ref<HelpRequestProgressComponent> _progressComponent;
    Ref<Label> _noteText;
};
