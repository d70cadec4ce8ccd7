#include "game/teams/chat/ChatMessageViews.h"

#include "base/text/Format.h"
#include "game/daily/DayPhrase.h"
#include "game/profile/AvatarView.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/pages/TeammatesListElementController.h"
#include "game/teams/TeamDialogPageControllerBase.h"
#include "game/teams/TeamNotices.h"
#include "kit/goods/InventoryItemsSpriteConfig.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/texts/LocalizedText.h"
#include "kit/texts/UntrustedText.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/Shapes.h"

#include <cmath>

namespace
{
constexpr float ChatPortraitSize = 104;
constexpr float BesideChatPortrait = 112;
constexpr Vec2 RequestCardSize{TeamRowWidth - BesideChatPortrait, 236};

// With a little air, so that the text breaks in its box just as it did here.
Vec2 MeasureChatText(const Label& label, float maxWidth)
{
    const Vec2 size = label.PreferredSize(maxWidth);
    return {std::min(std::ceil(size.X) + 2, maxWidth), std::ceil(size.Y) + 2};
}
}

void ChatMessageViewBase::Setup(DateTime messageTime, const TeamChatMessage& message)
{
    _messageTime = messageTime;
    _message = message;
}

std::string ChatMessageViewBase::ShownText() const
{
    return _messageText->Text();
}

ChatMessageSystemView& ChatMessageSystemView::AddTo(Node& entry)
{
    auto& view = entry.Add<ChatMessageSystemView>();
    view._pill = AddImage(entry, Place::Center({}), "panels/plain-pill", Colors::Divider);
    view._pill->SetCornerScale(0.875f);
    view._messageText = AddLabel(entry, Place::Center({}), Style::HeaderLine, "", Colors::TextOnSky);
    view._messageText->SetPlain(true);
    view._messageText->SetFit(TextFit::Paragraph);
    return view;
}

bool ChatMessageSystemView::IsSystemText(const std::string& text)
{
    using namespace TeamsConsts;
    return std::ranges::any_of(
        std::array{JoinedMessage, RemovedMessage, LeftMessage, NewLeaderMessage, FoundedMessage},
        [&](const char* key) { return text.starts_with(std::string(key) + SystemMessageDelimiter); });
}

void ChatMessageSystemView::UpdateView()
{
    const std::string& text = _message.Message;
    const size_t split = text.find(TeamsConsts::SystemMessageDelimiter);
    const std::string key = text.substr(0, split);
    // The stored text has its date as month/day/year, which many players would misread. So the date comes from the
    // entry's time.
    if (key == TeamsConsts::FoundedMessage)
        _messageText->SetText(_texts->LocalizedString(
            key, _texts->LocalizedString(DayPhrase(_messageTime).Text(), _messageTime.Day()), _messageTime.Year()));
    else
        _messageText->SetText(_texts->LocalizedString(key, NameInSentence(text.substr(split + 1))));
    const Vec2 size = MeasureChatText(*_messageText, TeamRowWidth - 120);
    const float height = std::max(56.f, size.Y + 12);
    _messageText->GetNode().SetSize(size);
    _pill->GetNode().SetSize({size.X + 72, height});
    GetNode().SetSize({TeamRowWidth, height});
}

ChatMessageFromMemberView& ChatMessageFromMemberView::AddTo(Node& entry)
{
    auto& view = entry.Add<ChatMessageFromMemberView>();
    view._backgroundImage = AddImage(entry, Place::Fill(), "panels/bubble-other");
    Node& bubble = view._backgroundImage->GetNode();
    view._avatarName = AddLabel(bubble, Place::Fill(), Style::HeaderLine, "", Colors::TextBlue, AlignX::Left);
    view._messageText = AddLabel(bubble, Place::Fill(), Style::CardText, "", Colors::Ink, AlignX::Left);
    view.AddAvatar();
    return view;
}

void ChatMessageFromMemberView::AddAvatar()
{
    _avatarImage = AvatarView::Build(GetNode(), Place::BottomLeft({ChatPortraitSize, ChatPortraitSize}));
    _crownImage = AddImage(_avatarImage->GetNode(), Place::Top({52, 52}, -30), "icons/crown").GetNode();
    _crownImage->SetName("Crown");
}

bool ChatMessageFromMemberView::IsOwn() const
{
    return _message.MemberId == _teams->CurrentMemberId();
}

void ChatMessageFromMemberView::UpdateView()
{
    const TeamDocument& team = _teams->Team();
    const TeamMember* author = team.Members.Find(_message.MemberId);
    _authorName = !author   ? _texts->LocalizedString("Teams.Chat.Unknown")
                  : IsOwn() ? _texts->LocalizedString("Teams.Chat.You")
                            : CleanUntrustedName(author->Name);
    _avatarImage->UpdateView(author ? PortraitOf(*author) : ProfileAvatar::UnsetAnonymous());
    _crownImage->SetActive(author && team.IsLedBy(_message.MemberId));
    constexpr Vec2 size{ChatPortraitSize, ChatPortraitSize};
    _avatarImage->GetNode().SetPlace(IsOwn() ? Place::BottomRight(size) : Place::BottomLeft(size));
    SetMessageText();
}

void ChatMessageFromMemberView::PlaceBackground(Vec2 size)
{
    GetNode().SetSize({TeamRowWidth, size.Y});
    _backgroundImage->GetNode().SetPlace(
        IsOwn() ? Place::Right(size, BesideChatPortrait) : Place::Left(size, BesideChatPortrait));
}

void ChatMessageFromMemberView::SetMessageText()
{
    constexpr float maxWidth = 700;
    constexpr float textTop = 66;
    SetUntrustedName(*_avatarName, _authorName);
    SetUntrustedText(*_messageText, _message.Message);
    const Vec2 text = MeasureChatText(*_messageText, maxWidth);
    const float width = std::clamp(std::ceil(_avatarName->PreferredSize().X) + 2, text.X, maxWidth);
    // The bubble's tail takes up 20 units on the side of the portrait.
    const float left = IsOwn() ? 40 : 60;
    _backgroundImage->SetPicture(IsOwn() ? "panels/bubble-own" : "panels/bubble-other");
    PlaceBackground({width + 100, std::max(138.f, textTop + text.Y + 24)});
    _avatarName->GetNode().SetPlace(Place::TopLeft({width, 44}, left, 20));
    _messageText->GetNode().SetPlace(Place::TopLeft({width, text.Y}, left, textTop));
}

HelpRequestProgressComponent& HelpRequestProgressComponent::AddTo(Node& card)
{
    auto& progress = card.Add<HelpRequestProgressComponent>();
    progress._itemImage = AddImage(card, Place::TopLeft({112, 112}, 28, 32), "");
    for (int i = 0; i < TeamsConsts::HelpRequestMaxProgress; ++i)
    {
        Image& pip = AddImage(card, Place::TopLeft({64, 36}, 164 + 72 * float(i), 100), "panels/plain-pill");
        pip.SetCornerScale(0.56f);
        progress._progressElements.emplace_back(pip);
    }
    progress._countText = AddLabel(card, Place::TopLeft({80, 48}, 528, 94), Style::BarNumbers);
    progress._countText->GetNode().SetName("Count");
    return progress;
}

Node& HelpRequestProgressComponent::ItemNode() const
{
    return _itemImage->GetNode();
}

void HelpRequestProgressComponent::Setup(const std::string& sprite, Color activeElementColor)
{
    _itemImage->SetPicture(sprite);
    _activeElementColor = activeElementColor;
}

void HelpRequestProgressComponent::SetProgressValue(int value)
{
    value = std::clamp(value, 0, TeamsConsts::HelpRequestMaxProgress);
    for (int i = 0; const auto& pip : _progressElements)
        pip->SetColor(i++ < value ? _activeElementColor : Colors::NotReached);
    _countText->SetText(Format("{0}/{1}", value, TeamsConsts::HelpRequestMaxProgress));
}

ChatMessageHelpRequestView& ChatMessageHelpRequestView::AddTo(Node& entry)
{
    auto& view = entry.Add<ChatMessageHelpRequestView>();
    view._backgroundImage = AddCard(entry, Place::Center(RequestCardSize));
    Node& card = view.Card();
    view._messageText = AddLabel(card, Place::TopRow(84, 8, 164, 28), Style::TileNumber, "", Colors::Ink, AlignX::Left);
    view._messageText->SetPlain(true);
    view._progressComponent = HelpRequestProgressComponent::AddTo(card);
    view._noteText =
        AddLabel(card, Place::TopLeft({452, 76}, 164, 140), Style::SecondLine, "", Colors::InkSoft, AlignX::Left);
    view.AddAvatar();
    return view;
}

Node& ChatMessageHelpRequestView::Card() const
{
    return _backgroundImage->GetNode();
}

void ChatMessageHelpRequestView::UpdateView()
{
    ChatMessageFromMemberView::UpdateView();
    const TeamsConfig& config = _teams->Config();
    _progressComponent->Setup(
        InventoryItemsSpriteConfig::GetSpriteOrNone(config.HelpRequestItemType),
        IsOwn() ? Colors::SunDeep : Colors::Kelp);
    _progressComponent->SetProgressValue(_message.HelpRequest.Current);
    if (IsOwn())
        SetText(
            *_noteText,
            _message.HelpRequest.IsRequestComplete() ? "Teams.Chat.Request.Full" : "Teams.Chat.Request.Waiting");
    else if (HasHelped(_message, _teams->CurrentMemberId()))
        SetText(*_noteText, "Teams.Chat.Request.Helped");
    else
        SetText(*_noteText, {"Teams.Chat.Request.Reward", config.HelpCoinsCount});
}

void ChatMessageHelpRequestView::SetMessageText()
{
    _backgroundImage->SetPicture(IsOwn() ? "panels/card-gold" : "panels/card");
    PlaceBackground(RequestCardSize);
    _messageText->SetText(
        IsOwn() ? _texts->LocalizedString("Teams.Chat.Request.Own")
                : _texts->LocalizedString("Teams.Chat.Request.Other", NameInSentence(_authorName)));
}
