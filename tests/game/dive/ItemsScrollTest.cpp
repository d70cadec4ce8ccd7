#include "engine/controls/ScrollView.h"
#include "engine/input/PointerInput.h"
#include "engine/nodes/Scene.h"
#include "game/dive/map/scroll/ItemsScrollControllerBase.h"
#include "game/dive/map/scroll/ScreenScrollController.h"

#include <gtest/gtest.h>

namespace
{
struct RungView : PoolableObject, IScrollView
{
    static RungView& Build(Node& parent) { return parent.AddNode("Rung", Place::Box(0, 0, 0, 0)).Add<RungView>(); }
};

// A rung every 100 units, the first at the top.
struct Ladder : Object, IScrollItemsGenerator<IScrollModel>, IScrollViewFactory<IScrollModel, RungView>
{
    explicit Ladder(ScrollViewsPool& pool) : Pool(pool) {}

    std::vector<IScrollModel> GenerateItems(Vec2 contentSize) override
    {
        std::vector<IScrollModel> rungs;
        for (float y = 0; y < contentSize.Y; y += 100)
            rungs.push_back({ScrollItemTransform::NonSized({0, -y})});
        return rungs;
    }
    RungView& CreateView(const IScrollModel& model, Node& parent) override
    {
        auto& view = Pool.GetFromPool<RungView>(parent);
        view.GetNode().SetPosition(model.ItemTransform.Position);
        return view;
    }

    ScrollViewsPool& Pool;
};

// The viewport is 400 high and the margin 50. It begins at 1000, and may go 300 up and down from there.
struct LadderScreen
{
    explicit LadderScreen(ScreenScrollSettings settings = {})
    {
        auto& pool = Stage.Root().AddNode("Pool").Add<ScrollViewsPool>();
        pool.AddTemplate<RungView>();
        Services.BindInstance(pool);
        Services.Bind<Ladder, IScrollItemsGenerator<IScrollModel>, IScrollViewFactory<IScrollModel, RungView>>();
        Services.Bind<GeneratingScrollItemsSource<IScrollModel>, IScrollItemsSource<IScrollModel>>();

        Node& viewport = Stage.Root().AddNode("Viewport");
        Node& content = viewport.AddNode("Content", Place::TopRow(5000));
        viewport.Add<ScrollView>(content, ScrollView::Axis::Vertical, ScrollView::Edge::Clamped);
        content.AddNode("Rungs").Add<ItemsNonSizedScrollControllerBase<IScrollModel, RungView>>(50.f);
        Scroll = viewport.Add<ScreenScrollController>(settings);
        Stage.Create(Stage.Root());
        Stage.Layout();
        Scroll->SetupMinMaxScrollOffset(300, 300);
        Scroll->InitializeScrollControllers();
        Scroll->RebuildAtPosition(-1000);
    }

    float MoveTo(float y)
    {
        Scroll->SetScrollPosition(y);
        return Scroll->Scroll();
    }
    std::vector<int> Shown() const
    {
        std::vector<int> indexes;
        for (const RungView* view : Scroll->GetNode().FindAllInSubtree<RungView>())
            indexes.push_back(view->ScrollIndex);
        return indexes;
    }

    Container Services{"Main"};
    Scene Stage{Services, {400, 400}};
    Ref<ScreenScrollController> Scroll;
};
}

TEST(ItemsScrollTest, ViewsFollowTheViewportAsFarAsItMayGo)
{
    LadderScreen screen;
    EXPECT_EQ(screen.Shown(), (std::vector{10, 11, 12, 13, 14}));
    screen.MoveTo(1100);
    EXPECT_EQ(screen.Shown(), (std::vector{11, 12, 13, 14, 15}));

    // A step that stops at a limit leaves no gap.
    EXPECT_NEAR(screen.MoveTo(0), 699.99f, 0.001f);
    EXPECT_EQ(screen.Shown(), (std::vector{7, 8, 9, 10, 11}));
    EXPECT_NEAR(screen.MoveTo(4000), 1300.01f, 0.001f);
    EXPECT_EQ(screen.Shown().back(), 17);

    screen.Scroll->ClearScrollControllers();
    EXPECT_TRUE(screen.Shown().empty());
}

TEST(ItemsScrollTest, AFingerThatRestsBeyondALimitDoesNotFlingTheContentBack)
{
    LadderScreen screen;
    InputController lock;
    PointerInput finger{lock};
    const auto frame = [&]
    {
        finger.Dispatch(screen.Stage);
        screen.Stage.Update(0.02f);
        screen.Stage.LateUpdate();
    };
    finger.Down({0, 190});
    finger.Move({0, 160});
    finger.Move({0, -190});
    frame();
    EXPECT_NEAR(screen.Scroll->AnchoredY(), 699.99f, 0.001f);
    frame();
    finger.Up({0, -190});
    for (int i = 0; i < 20; ++i)
        frame();
    EXPECT_NEAR(screen.Scroll->AnchoredY(), 699.99f, 0.001f);
}

TEST(ItemsScrollTest, SettingsCanOverrideTheLimitsOrSwitchUpdatesOff)
{
    LadderScreen narrow({.InspectorOffset = Vec2{100, 200}, .ScrollStopOffset = 2});
    EXPECT_EQ(narrow.MoveTo(0), 898);
    EXPECT_EQ(narrow.MoveTo(4000), 1202);

    LadderScreen still({.IsLimitScrolling = false});
    EXPECT_EQ(still.MoveTo(1200), 1200);
    EXPECT_EQ(still.Shown(), (std::vector{10, 11, 12, 13, 14}));
}
