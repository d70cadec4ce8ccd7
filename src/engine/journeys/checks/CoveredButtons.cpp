#include "engine/journeys/checks/CoveredButtons.h"

#include "engine/app/App.h"
#include "engine/controls/Button.h"
#include "engine/drawing/text/Label.h"
#include "engine/journeys/JourneyPlayer.h"

#include <algorithm>

namespace
{
// In canvas units. Round buttons may overlap a little with the empty corners of their areas.
constexpr float AllowedTouch = 6;

struct OccupiedArea
{
    const Node* Owner;
    Rect Area;
};

Rect InWorld(const Node& node, const Rect& area)
{
    const Vec2 a = node.ToWorld() * Vec2{area.X, area.Y};
    const Vec2 b = node.ToWorld() * Vec2{area.Right(), area.Top()};
    return {std::min(a.X, b.X), std::min(a.Y, b.Y), std::abs(a.X - b.X), std::abs(a.Y - b.Y)};
}

bool Collide(const OccupiedArea& a, const OccupiedArea& b)
{
    const Rect common = a.Area.Intersect(b.Area);
    return common.Width > AllowedTouch && common.Height > AllowedTouch && a.Owner != b.Owner &&
           !a.Owner->IsDescendantOf(*b.Owner) && !b.Owner->IsDescendantOf(*a.Owner);
}

std::string ShortPath(const Node& node)
{
    return node.Parent()->Name() + "/" + node.Name();
}

// Includes the texts of each button, because captions, prices and badges often extend beyond it.
std::vector<OccupiedArea> FindButtonAreas(Node& root)
{
    std::vector<OccupiedArea> areas;
    for (Button* button : root.FindAllInSubtree<Button>())
    {
        Node& node = button->GetNode();
        if (!JourneyPlayer::IsVisible(node))
            continue;
        areas.push_back({&node, InWorld(node, node.Area())});
        for (Label* label : node.FindAllInSubtree<Label>())
            if (!label->Text().empty() && JourneyPlayer::IsVisible(label->GetNode()))
                areas.push_back({&node, InWorld(label->GetNode(), label->Layout().Area)});
    }
    return areas;
}
}

std::vector<std::string> FindCoveredButtons(const JourneyPlayer& player, const std::vector<std::string>& keptFree)
{
    std::vector<OccupiedArea> areas = FindButtonAreas(player.Game().FrontStage()->Nodes.Root());
    const size_t buttons = areas.size();
    for (const std::string& name : keptFree)
        for (const Node* node : player.FindAll(name))
            areas.push_back({node, InWorld(*node, node->Area())});
    std::set<std::string> faults;
    for (size_t i = 0; i < areas.size(); ++i)
        for (size_t k = i + 1; k < areas.size(); ++k)
            if ((i < buttons || areas[i].Owner->Name() != areas[k].Owner->Name()) && Collide(areas[i], areas[k]))
                faults.insert(ShortPath(*areas[i].Owner) + " lies on " + ShortPath(*areas[k].Owner));
    return {faults.begin(), faults.end()};
}
