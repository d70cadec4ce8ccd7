#include "engine/layout/GridGroup.h"
#include "engine/layout/LayoutElement.h"
#include "engine/layout/LineGroup.h"
#include "engine/layout/Overlap.h"
#include "engine/nodes/Scene.h"

#include <gtest/gtest.h>

namespace
{
// The node's box in its parent: x, y from the upper left corner, width, height.
std::string BoxOf(const Node& node)
{
    const Rect area = node.Area();
    const Vec2 corner = node.ToParent() * Vec2{area.X, area.Top()};
    const Rect parent = node.Parent()->Area();
    std::string box;
    for (const float number : {corner.X - parent.X, parent.Top() - corner.Y, area.Width, area.Height})
        box += std::to_string(int(number)) + " ";
    return box;
}

struct LayoutTest : testing::Test
{
    Container container{"Main"};
    Scene scene{container, {1000, 1000}};

    static Node& Add(Node& parent, Vec2 size) { return parent.AddNode("item", Place::Center(size)); }
};
}

TEST_F(LayoutTest, GivesTheRoomThatIsLeftToWhoWantsIt)
{
    Node& screen = scene.Root().AddNode("screen");
    screen.Add<VerticalGroup>(LineSettings{.Spacing = 10, .FillsAcross = true});
    Node& header = Add(screen, {0, 0});
    auto& headerElement = header.Add<LayoutElement>(LayoutOptions{.MinHeight = 200});
    Node& board = Add(screen, {0, 0});
    board.Add<LayoutElement>(LayoutOptions{.MinHeight = 100, .Share = 1});
    Node& panel = Add(screen, {500, 300});
    scene.Start();
    scene.Layout();
    EXPECT_EQ(BoxOf(header), "0 0 1000 200 ");
    EXPECT_EQ(BoxOf(board), "0 210 1000 480 ");
    EXPECT_EQ(BoxOf(panel), "0 700 1000 300 ");

    headerElement.SetMinHeight(0);
    panel.SetActive(false);
    scene.Layout();
    EXPECT_EQ(BoxOf(board), "0 10 1000 990 ");
    scene.SetSize({500, 2000});
    scene.Layout();
    EXPECT_EQ(BoxOf(board), "0 10 500 1990 ");
}

TEST_F(LayoutTest, FitsGroupsWithinGroupsAtOnce)
{
    Node& column = scene.Root().AddNode("column", Place::Top({400, 0}));
    column.Add<VerticalGroup>(LineSettings{.Margins = {0, 20, 0, 20}, .FitsHeight = true});
    Node& row = column.AddNode("row", Place::Center({}));
    row.Add<HorizontalGroup>(LineSettings{.Spacing = 8, .FitsWidth = true, .FitsHeight = true});
    Add(row, {50, 60});
    Node& second = Add(row, {70, 40});
    scene.Create(column);
    scene.Layout(column);
    EXPECT_EQ(column.Size(), (Vec2{400, 100}));
    EXPECT_EQ(BoxOf(row), "136 20 128 60 ");
    EXPECT_EQ(BoxOf(second), "58 10 70 40 ");
    // An item leaves its group at once.
    second.Destroy();
    Add(row, {100, 100}).MoveToBack();
    scene.Layout(row);
    EXPECT_EQ(row.Size(), (Vec2{158, 100}));
    EXPECT_EQ(column.Size(), (Vec2{400, 100}));
    scene.Layout();
    EXPECT_EQ(column.Size(), (Vec2{400, 140}));
}

TEST_F(LayoutTest, PlacesCellsRowByRow)
{
    Node& grid = scene.Root().AddNode("grid", Place::Top({500, 0}));
    GridSettings settings{.CellSize = {100, 50}, .Spacing = {10, 20}, .Columns = 3, .FitsHeight = true};
    auto& group = grid.Add<GridGroup>(settings);
    for (int i = 0; i < 5; ++i)
        Add(grid, {});
    scene.Start();
    scene.Layout();
    EXPECT_EQ(grid.Size().Y, 120);
    EXPECT_EQ(BoxOf(*grid.Children()[4]), "200 70 100 50 ");
    settings.Columns = 0;
    settings.Rows = 1;
    settings.CellSize = {80, 80};
    group.SetSettings(settings);
    scene.Layout();
    EXPECT_EQ(BoxOf(*grid.Children()[4]), "390 0 80 80 ");
}

TEST_F(LayoutTest, FitsSquaresIntoARow)
{
    Node& row = scene.Root().AddNode("row", Place::Center({440, 100}));
    row.Add<GridGroup>(GridSettings{.Spacing = {20, 0}, .Rows = 1, .FitsCells = true, .Align = {0.5f, 0.5f}});
    for (int i = 0; i < 4; ++i)
        Add(row, {});
    scene.Start();
    scene.Layout();
    EXPECT_EQ(BoxOf(*row.Children()[3]), "345 2 95 95 ");
    row.SetSize({440, 80});
    scene.Layout();
    EXPECT_EQ(BoxOf(*row.Children()[3]), "330 0 80 80 ");
}

TEST_F(LayoutTest, SharesOutTheRoomBetweenItems)
{
    Node& column = scene.Root().AddNode("column", Place::Center({100, 400}));
    column.Add<VerticalGroup>(LineSettings{.SpreadsEvenly = true});
    for (const float height : {40.f, 100.f, 20.f})
        Add(column, {50, height});
    scene.Start();
    scene.Layout();
    EXPECT_EQ(BoxOf(*column.Children()[0]), "25 60 50 40 ");
    EXPECT_EQ(BoxOf(*column.Children()[2]), "25 320 50 20 ");
    column.SetSize({100, 130});
    scene.Layout();
    EXPECT_EQ(BoxOf(*column.Children()[2]), "25 140 50 20 ");
}

TEST_F(LayoutTest, TellsWhatTwoNodesHaveInCommonOnTheScreen)
{
    Node& viewport = scene.Root().AddNode("viewport", Place::Center({400, 400}));
    Node& list = viewport.AddNode("list", Place::Center({400, 1000}, {0, -250}));
    list.SetScale(0.5f);
    Node& row = list.AddNode("row", Place::Center({200, 100}, {0, 100}));
    // Half as large: 100 × 50 with its middle 200 below that of the viewport.
    EXPECT_EQ(WorldSpaceOverlaps(row, viewport), (Rect{-50, -200, 100, 25}));
    row.SetPosition({0, 50});
    EXPECT_FALSE(WorldSpaceOverlaps(row, viewport)) << "they only touch";
}
