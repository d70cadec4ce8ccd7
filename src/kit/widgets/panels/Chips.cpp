#include "kit/widgets/panels/Chips.h"

#include "kit/time/timers/TimerView.h"

#include <array>
#include <cmath>

namespace
{
constexpr std::array ChipPanels{"panels/chip-white", "panels/chip-kelp", "panels/chip-violet", "panels/chip-sun"};
constexpr float ChipHeight = 52;
constexpr float MinWidth = 72;

Color TextOn(ChipKind kind)
{
    return kind == ChipKind::Kelp || kind == ChipKind::Violet ? Colors::White : Colors::Ink;
}
}

void Chip::SetIcon(std::string icon)
{
    _caption->Picture()->SetPicture(std::move(icon));
    _caption->GetNode().RequestArrange();
    GetNode().RequestArrange();
}

void Chip::SetKind(ChipKind kind)
{
    Find<Image>()->SetPicture(ChipPanels.at(size_t(kind)));
    _caption->Text()->SetColor(TextOn(kind));
}

TimerView& Chip::AddCountdown()
{
    return Text().GetNode().Add<TimerView>();
}

void Chip::OnArrange()
{
    const float width = std::ceil((_caption->NeededWidth() + 36) / 8) * 8;
    GetNode().SetSize({std::max(width, MinWidth), ChipHeight});
}

Chip& AddChip(Node& parent, Place place, ChipKind kind, Phrase phrase, std::string icon)
{
    place.SizeDelta = {MinWidth, ChipHeight};
    Node& node = parent.AddNode("Chip", place);
    node.Add<Image>(ChipPanels.at(size_t(kind)));
    Image& picture = AddImage(node, Place::Center({40, 40}), std::move(icon));
    Label& label = AddLabel(node, Place::Fill(), Style::Chip, std::move(phrase), TextOn(kind));
    return node.Add<Chip>(node.Add<Caption>(&picture, &label, 9.f));
}

Label& AddTimeWithIcon(Node& line, std::string icon)
{
    Image& picture = AddImage(line, Place::Center({48, 48}), std::move(icon));
    Label& time = AddLabel(line, Place::Fill(), Style::HeaderLine, "", Colors::InkSoft);
    time.GetNode().SetName("Time");
    line.Add<Caption>(&picture, &time, 12.f);
    return time;
}

Label& AddBadge(Node& node, Phrase phrase)
{
    Image& badge = AddImage(node, Place::TopRight({60, 60}, -12, -12), "panels/badge");
    badge.GetNode().SetName("Badge");
    return AddLabel(badge.GetNode(), Place::Fill(6, 0, 6, 0), Style::Badge, std::move(phrase), Colors::White);
}
