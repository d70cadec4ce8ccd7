#include "game/hints/offers/HintOfferLayout.h"

#include "kit/widgets/Shapes.h"

HintOfferLayout::Parts HintOfferLayout::AddGift(Node& panel, std::string picture, Phrase amount, Phrase text)
{
    AddImage(panel, Place::Top({600, 520}, 124), "glyphs/glow", Colors::Glow);
    AddImage(panel, Place::Box(220, 264, 64, 64), "glyphs/spark", Colors::Sun);
    AddImage(panel, Place::Box(668, 312, 52, 52), "glyphs/spark", Colors::Sun);
    AddImage(panel, Place::Box(180, 420, 40, 40), "glyphs/spark", Colors::Sun);
    AddImage(panel, Place::Box(724, 448, 36, 36), "glyphs/spark", Colors::Sun);
    Image& gift = AddImage(panel, Place::Top({300, 300}, 220), std::move(picture));
    Label& count = AddLabel(panel, Place::Top({776, 104}, 528), Style::RewardTitle, std::move(amount));
    count.GetNode().SetName("Amount");
    return {gift, count, AddParagraph(panel, Place::Top({776, 160}, 652), std::move(text), Colors::InkSoft)};
}

Place HintOfferLayout::ButtonPlace()
{
    return Place::Bottom({680, 152}, 56);
}
