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

struct TakenRoom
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

bool Collide(const TakenRoom& a, const TakenRoom& b)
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
std::vector<TakenRoom> RoomsOfButtons(Node& root)
{
    std::vector<TakenRoom> rooms;
    for (Button* button : root.FindAllBelow<Button>())
    {
        Node& node = button->GetNode();
        if (!JourneyPlayer::IsVisible(node))
            continue;
        rooms.push_back({&node, InWorld(node, node.Area())});
        for (Label* label : node.FindAllBelow<Label>())
            if (!label->Text().empty() && JourneyPlayer::IsVisible(label->GetNode()))
                rooms.push_back({&node, InWorld(label->GetNode(), label->Layout().Area)});
    }
    return rooms;
}
}

std::vector<std::string> FindCoveredButtons(const JourneyPlayer& player, const std::vector<std::string>& keptFree)
{
    std::vector<TakenRoom> rooms = RoomsOfButtons(player.Game().FrontStage()->Nodes.Root());
    const size_t buttons = rooms.size();
    for (const std::string& name : keptFree)
        for (const Node* node : player.FindAll(name))
            rooms.push_back({node, InWorld(*node, node->Area())});
    std::set<std::string> faults;
    for (size_t i = 0; i < buttons; ++i)
        for (size_t k = i + 1; k < rooms.size(); ++k)
            if (Collide(rooms[i], rooms[k]))
                faults.insert(ShortPath(*rooms[i].Owner) + " lies on " + ShortPath(*rooms[k].Owner));
    return {faults.begin(), faults.end()};
}
