#include "kit/widgets/panels/LongText.h"

#include "base/text/Letters.h"
#include "base/text/Split.h"

#include <algorithm>

namespace
{
// The assumed width of a letter, as a fraction of the font size. Few letters are wider, and measuring every line would
// take too long.
constexpr float UsualLetterWidth = 0.58f;
constexpr size_t MinLettersInLine = 12;
}

LongText& AddLongText(Node& parent, const Place& place, const TextStyle& style, Color color)
{
    Node& node = parent.AddNode("LongText", place);
    node.Add<ScrollView>(
        node.AddNode("Content", Place::TopRow(0)), ScrollView::Axis::Vertical, ScrollView::Edge::Clamped);
    return node.Add<LongText>(style, color);
}

void LongText::OnCreate()
{
    Find<ScrollView>()->OnScroll.Add(this, &LongText::ShowLines);
}

void LongText::SetText(std::string text)
{
    _text = std::move(text);
    BreakLines();
}

void LongText::SetStyle(const TextStyle& style)
{
    _style = style;
    BreakLines();
}

bool LongText::IsAtEnd() const
{
    const Node& content = Find<ScrollView>()->Content();
    return content.Size().Y - content.Position().Y - GetNode().Size().Y < LineHeight();
}

void LongText::BreakLines()
{
    const float letterWidth = _style.Size * UsualLetterWidth;
    const size_t columns = std::max(2 * MinLettersInLine, size_t(std::max(0.f, GetNode().Size().X) / letterWidth));
    _lines.clear();
    for (const std::string& paragraph : Split(_text, "\n"))
    {
        const size_t blanks = std::min(paragraph.find_first_not_of(' '), paragraph.size());
        const size_t indent = std::min(blanks, columns - MinLettersInLine);
        std::string_view rest = std::string_view(paragraph).substr(blanks);
        do
        {
            _lines.push_back({GetFirstCharacters(rest, columns - indent), float(indent) * letterWidth});
            rest.remove_prefix(std::min(rest.size(), _lines.back().Text.size()));
        } while (!rest.empty());
    }
    Node& content = Find<ScrollView>()->Content();
    content.SetSizeDelta({0, float(_lines.size()) * LineHeight()});
    ShowLines();
}

void LongText::ShowLines()
{
    Node& content = Find<ScrollView>()->Content();
    const size_t first = size_t(std::max(0.f, content.Position().Y) / LineHeight());
    const size_t visibleCount = size_t(std::max(0.f, GetNode().Size().Y) / LineHeight()) + 2;
    while (_labels.size() < visibleCount)
    {
        Label& label = AddLabel(content, Place::Fill(), _style, "", _color, AlignX::Left);
        label.SetFit(TextFit::Free);
        label.SetPlain(true);
        _labels.emplace_back(label);
    }
    // A line keeps the same label while it is visible.
    for (size_t index = first; index < first + _labels.size(); ++index)
    {
        Label& label = *_labels[index % _labels.size()];
        const Line line = index < _lines.size() ? _lines[index] : Line();
        label.SetStyle(_style);
        ::SetText(label, line.Text);
        label.GetNode().SetPlace(Place::TopRow(LineHeight(), float(index) * LineHeight(), line.Indent));
    }
}
