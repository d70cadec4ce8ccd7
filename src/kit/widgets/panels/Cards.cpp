#include "kit/widgets/panels/Cards.h"

#include "kit/widgets/Caption.h"

#include <array>

namespace
{
constexpr std::array PanelNames{"panels/card", "panels/card-gold", "panels/card-violet", "panels/card-ocean"};
// The height of the darker lower edge of a card.
constexpr float Lip = 8;
}

Image& AddCard(Node& parent, const Place& place, CardKind kind)
{
    Image& card = AddImage(parent, place, PanelNames.at(size_t(kind)));
    card.GetNode().SetName("Card");
    return card;
}

Image& AddTip(Node& parent, const Place& place, float pointer)
{
    Image& card = AddCard(parent, place);
    AddImage(card.GetNode(), Place::BottomLeft({64, 40}, pointer - 32, Lip - 40), "panels/pointer")
        .GetNode()
        .SetName("Pointer");
    return card;
}

Image& AddTipBelow(Node& parent, const Place& place, float pointer)
{
    Image& card = AddCard(parent, place);
    AddImage(card.GetNode(), Place::Box(pointer - 32, -30, 64, 32), "panels/pointer-up").GetNode().SetName("Pointer");
    return card;
}

Image& AddToast(Node& parent, const Place& place, std::string icon, Phrase phrase)
{
    Image& toast = AddImage(parent, place, "panels/toast");
    Node& content = toast.GetNode().AddNode("Content", Place::Fill(30, 0, 36, 0));
    Image& picture = AddImage(content, Place::Center({68, 68}), std::move(icon));
    Label& text = AddLabel(content, Place::Fill(), Style::ToastText, std::move(phrase), Colors::White, AlignX::Left);
    content.Add<Caption>(&picture, &text, 14.f);
    return toast;
}

Node& AddPeekingOtter(Node& card, float left)
{
    Node& otter = AddImage(card, Place::TopLeft({176, 104}, left, -100), "creatures/otter-peek").GetNode();
    for (const float x : {6.f, 118.f})
        AddImage(otter, Place::TopLeft({52, 44}, x, 86), "creatures/otter-paw");
    return otter;
}
