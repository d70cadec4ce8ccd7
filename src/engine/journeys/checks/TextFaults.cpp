#include "engine/journeys/checks/TextFaults.h"

#include "engine/app/App.h"
#include "engine/drawing/text/Label.h"
#include "engine/journeys/checks/TextCover.h"
#include "engine/journeys/JourneyPlayer.h"

#include <algorithm>

namespace
{
constexpr float SmallestPart = 0.75f;
// In canvas units. Letters may touch the edge of their area.
constexpr float Tolerance = 2;

struct SeenText
{
    std::string Text;
    // Leaves out the space for accents and descenders, which most letters do not use.
    Rect Area;
    // Texts of different groups may cover each other: a dialog lies over the screen.
    const Node* Group;
};

const Node* GroupOf(const Node& node)
{
    const Node* below = &node;
    for (const Node* above = node.Parent(); above; below = above, above = above->Parent())
        if (above->Find<TextCover>())
            return above;
        else if (above->OwnLayer())
            return above->OwnLayer()->Id == Layer::Dialog || above->OwnLayer()->Id == Layer::Toast ? below : above;
    return below;
}

SeenText MeasureText(Label& label)
{
    const Node& node = label.GetNode();
    const TextLayout& layout = label.Layout();
    // An input field scrolls what has no room.
    const Rect text = layout.Letters.empty() ? layout.Area : layout.Area.Intersect(node.Area());
    const float air = text.Height * 0.15f;
    const Vec2 corner = node.ToWorld() * Vec2{text.X, text.Y + air};
    const Vec2 opposite = node.ToWorld() * Vec2{text.Right(), text.Top() - air};
    const Rect area{
        std::min(corner.X, opposite.X), std::min(corner.Y, opposite.Y), std::abs(corner.X - opposite.X),
        std::abs(corner.Y - opposite.Y)};
    return {label.Text(), area, GroupOf(node)};
}

// Whether a node above, such as a scrolled list, cuts off this place.
bool IsScrolledOut(const Node& node, Vec2 middle)
{
    for (const Node* above = node.Parent(); above; above = above->Parent())
        if (above->IsMask() && !above->Area().Contains(above->WorldToLocal(middle)))
            return true;
    return false;
}

bool Overlap(const SeenText& a, const SeenText& b)
{
    return a.Group == b.Group && a.Area.X + Tolerance < b.Area.Right() && b.Area.X + Tolerance < a.Area.Right() &&
           a.Area.Y + Tolerance < b.Area.Top() && b.Area.Y + Tolerance < a.Area.Top();
}

std::string DescribeFault(Label& label)
{
    const TextLayout& layout = label.Layout();
    const Rect area = label.GetNode().Area();
    const TextStyle& style = label.Style();
    // What the player types into an input field has no faults.
    if (!layout.Letters.empty())
        return "";
    if (label.Text().starts_with("["))
        return "has no text";
    if (layout.Size < style.Size * SmallestPart)
        return "is hard to read";
    if (layout.Area.Width > area.Width + Tolerance)
        return "is too wide";
    // A single line may be higher than its area.
    if (layout.Area.Height > std::max(area.Height, style.Size * style.LineSpacing) + Tolerance)
        return "is too high";
    return "";
}
}

std::vector<std::string> FindTextFaults(Stage& stage)
{
    std::vector<std::string> faults;
    std::vector<SeenText> texts;
    for (Label* label : stage.Nodes.Root().FindAllInSubtree<Label>())
    {
        if (label->Text().empty() || label->Alpha() <= 0 || !JourneyPlayer::IsVisible(label->GetNode()))
            continue;
        if (const std::string fault = DescribeFault(*label); !fault.empty())
            faults.push_back(label->Text() + " " + fault);
        const SeenText text = MeasureText(*label);
        if (IsScrolledOut(label->GetNode(), text.Area.Center()))
            continue;
        for (const SeenText& other : texts)
            if (Overlap(text, other))
                faults.push_back(text.Text + " lies on " + other.Text);
        texts.push_back(text);
    }
    return faults;
}
