#include "kit/widgets/progress/Counter.h"

#include "kit/sound/ControlSound.h"
#include "kit/texts/LocalizedText.h"
#include "kit/widgets/PressLook.h"

#include <cmath>

namespace
{
constexpr float CounterHeight = 80;
constexpr float TextStart = 96;
constexpr float IconSize = 72;
// Coins are larger than all other goods.
constexpr float CoinSize = 88;
constexpr float PlusSize = 56;
}

void Counter::SetText(std::string text)
{
    ::SetText(*_number, std::move(text));
}

void Counter::SetNumber(int64_t number)
{
    ::SetText(*_number, Phrase::Number(number));
}

void Counter::OnArrange()
{
    const float end = _plus ? 88 : 32;
    const float width = std::ceil((TextStart + _number->PreferredSize().X + end) / 8) * 8;
    GetNode().SetSize({width, CounterHeight});
}

Counter& AddCounter(Node& parent, Place place, std::string icon, std::string text, bool hasPlusButton)
{
    place.SizeDelta = {184, CounterHeight};
    Node& node = parent.AddNode("Counter " + icon, place);
    node.Add<Image>("panels/counter");
    const float size = icon == "icons/coin" ? CoinSize : IconSize;
    // The icon needs its pivot in the middle, around which it pulses.
    Image& picture = AddImage(node, Place::Center({size, size}), std::move(icon));
    picture.GetNode().SetAnchors({0, 0.5f}, {0, 0.5f});
    picture.GetNode().SetPosition({44, 0});
    Label& number = AddLabel(node, Place::Fill(TextStart), Style::Counter, std::move(text), Colors::Ink, AlignX::Left);
    number.SetFit(TextFit::Free);
    Button* plus = nullptr;
    if (hasPlusButton)
    {
        Image& sign = AddImage(node, Place::Right({PlusSize, PlusSize}, 44 - PlusSize / 2), "panels/plus-button");
        plus = &sign.GetNode().Add<Button>();
        sign.GetNode().Add<PressLook>(sign.GetNode());
        sign.GetNode().Add<ButtonAudioController>(AudioName::ButtonCommon);
    }
    return node.Add<Counter>(picture, number, plus);
}
