#include "game/tutorials/TutorialMessage.h"

namespace
{
// The lower edge of the card is thicker.
constexpr Insets Margins{48, 36, 48, 44};
}

TutorialMessage& TutorialMessage::AddTo(Image& card, Phrase text)
{
    auto& message = card.GetNode().Add<TutorialMessage>();
    const Place place = Place::Fill(Margins.Left, Margins.Top, Margins.Right, Margins.Bottom);
    message._text = AddParagraph(card.GetNode(), place, std::move(text));
    return message;
}

void TutorialMessage::FitHeight()
{
    const float width = GetNode().Size().X;
    const float height = _text->PreferredSize(width - Margins.Left - Margins.Right).Y;
    GetNode().SetSize({width, height + Margins.Top + Margins.Bottom});
}
