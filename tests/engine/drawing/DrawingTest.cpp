#include "engine/drawing/LastingScenery.h"
#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/ScenePainter.h"
#include "engine/drawing/shapes/ArcView.h"
#include "engine/drawing/shapes/ColorRect.h"
#include "engine/drawing/shapes/ParticleView.h"
#include "engine/drawing/shapes/TrailView.h"
#include "engine/drawing/text/Label.h"
#include "engine/drawing/Window.h"
#include "engine/resources/ResourceFolder.h"

#include "base/files/TemporaryFolder.h"
#include "base/files/WholeFile.h"
#include "base/log/ExceptionLog.h"
#include "base/random/Picks.h"
#include "base/random/Random.h"

#include <gtest/gtest.h>
#include <SDL2/SDL_render.h>

namespace
{
class CountedRect : public ColorRect
{
public:
    using ColorRect::ColorRect;
    void Draw(Canvas& canvas) override
    {
        // The first pass only finds out how large a texture must be.
        Draws += !canvas.IsMeasuring();
        ColorRect::Draw(canvas);
    }
    int Draws = 0;
};

constexpr Color red = Color::Hex(0xFF0000);
constexpr Color green = Color::Hex(0x00FF00);
constexpr Color blue = Color::Hex(0x0000FF);

// An invisible window of 200 × 200; one pixel is one canvas unit.
class DrawingTest : public testing::Test
{
protected:
    DrawingTest()
    {
        Services.BindInstance(Art);
        Services.BindInstance(Letters);
    }

    bool Draw()
    {
        Stage.Start();
        Stage.Layout();
        const bool isDrawn = Painter.Draw(Stage, Paper);
        Stage.EndFrame();
        return isDrawn;
    }

    // The colour of a pixel, counted from the upper left corner.
    uint32_t At(int x, int y) { return SDL_Swap32(View.Renderer().ReadPixels({x, y, 1, 1}).front()) >> 8; }

    // All pixels, with one byte for each colour channel.
    static std::vector<uint8_t> Read(const Window& window)
    {
        const std::vector<uint32_t> pixels = window.Renderer().ReadPixels({0, 0, 200, 200});
        const auto* bytes = reinterpret_cast<const uint8_t*>(pixels.data());
        return {bytes, bytes + pixels.size() * 4};
    }

    Pictures Art{ResourceFolder()};
    Fonts Letters{ResourceFolder() / "fonts"};
    PictureLoader Loader{Art};
    Window View{"test", 200, 200, Window::Kind::Offscreen};
    Canvas Paper{View.Renderer(), Loader, Letters};
    ScenePainter Painter;
    Container Services{"Test"};
    Scene Stage{Services, {200, 200}};
};
}

TEST_F(DrawingTest, NothingIsDrawnWhileNothingChanges)
{
    Node& node = Stage.Root().AddNode("Rect", Place::Center({100, 100}));
    node.Add<ColorRect>(red);
    EXPECT_TRUE(Draw());
    EXPECT_EQ(At(100, 100), 0xFF0000u);
    EXPECT_FALSE(Draw());
    node.SetPosition({-60, 0});
    EXPECT_TRUE(Draw());
    EXPECT_EQ(At(100, 100), 0u);
    EXPECT_FALSE(Draw());
    Painter.Refresh();
    EXPECT_TRUE(Draw());
}

TEST_F(DrawingTest, StillSceneryIsDrawnOnceAndAgainOnlyWhenItChanges)
{
    Node& scenery = Stage.Root().AddNode("Scenery", Place::Fill());
    scenery.SetCachedAsPicture(true);
    auto& ground = scenery.AddNode("Ground", Place::Fill()).Add<CountedRect>(blue);
    Node& fish = Stage.Root().AddNode("Fish", Place::Center({20, 20}));
    fish.Add<ColorRect>(red);
    Draw();
    for (const float x : {30.f, 60.f})
    {
        fish.SetPosition({x, 0});
        EXPECT_TRUE(Draw());
    }
    EXPECT_EQ(ground.Draws, 1);
    EXPECT_EQ(At(160, 100), 0xFF0000u);
    EXPECT_EQ(At(100, 100), 0x0000FFu);

    // Moving or fading the scenery as a whole does not draw its parts again.
    scenery.SetPosition({50, 0});
    Draw();
    EXPECT_EQ(ground.Draws, 1);
    EXPECT_EQ(At(20, 20), 0u);
    EXPECT_EQ(At(199, 20), 0x0000FFu);

    ground.SetColor(green);
    Draw();
    EXPECT_EQ(ground.Draws, 2);
    EXPECT_EQ(At(199, 20), 0x00FF00u);

    // When the scenery is shown again, it is only redrawn if it has changed while it was hidden or outside the view.
    const auto hide = [&](bool isHidden)
    {
        scenery.SetActive(!isHidden);
        Draw();
    };
    hide(true);
    hide(false);
    EXPECT_EQ(ground.Draws, 2);
    EXPECT_EQ(At(199, 20), 0x00FF00u);
    hide(true);
    ground.SetColor(blue);
    fish.SetPosition({40, 0});
    hide(true);
    hide(false);
    EXPECT_EQ(At(199, 20), 0x0000FFu);
    Node& page = Stage.Root().AddNode("Page", Place::Fill());
    page.SetMask(true);
    scenery.SetParent(page);
    page.SetPosition({400, 0});
    Draw();
    ground.SetColor(green);
    Draw();
    page.SetPosition({});
    Draw();
    EXPECT_EQ(At(199, 20), 0x00FF00u);

    // What is added in the middle of a frame is seen in the next one.
    scenery.AddNode("Shell", Place::Fill()).Add<ColorRect>(red);
    Painter.Draw(Stage, Paper);
    Draw();
    EXPECT_EQ(At(199, 20), 0xFF0000u);
}

TEST_F(DrawingTest, AGroupFadesAsAWhole)
{
    Node& wrapper = Stage.Root().AddNode("Wrapper", Place::Fill());
    Node& group = wrapper.AddNode("Group", Place::Fill());
    group.AddNode("Below", Place::Fill()).Add<ColorRect>(red);
    group.AddNode("Above", Place::Fill()).Add<ColorRect>(blue);
    for (Node* fading : {&wrapper, &group})
    {
        wrapper.SetOpacity(1);
        fading->SetOpacity(0.5f);
        Draw();
        // The red rectangle does not show through the blue one.
        EXPECT_NEAR(double(At(100, 100)), 0x80, 1);
    }

    // The part of a group that was outside the window is complete when it moves into view.
    group.SetPosition({150, 0});
    Draw();
    EXPECT_EQ(At(100, 100), 0u);
    group.SetPosition({-150, 0});
    Draw();
    EXPECT_NEAR(double(At(40, 100)), 0x80, 1);
    EXPECT_EQ(At(100, 100), 0u);

    // This also holds when only one part of a group was outside.
    group.SetActive(false);
    Node& dialog = Stage.Root().AddNode("Dialog", Place::Center({60, 60}));
    dialog.AddNode("Panel", Place::Fill()).Add<ColorRect>(red);
    dialog.AddNode("Counter", Place::Center({20, 20}, {0, 120})).Add<ColorRect>(blue);
    dialog.SetOpacity(0.5f);
    Draw();
    dialog.SetPosition({0, -40});
    Draw();
    EXPECT_NEAR(double(At(100, 20)), 0x80, 1);
}

TEST_F(DrawingTest, NoGapOpensBetweenScenesThatSlide)
{
    Node& pages = Stage.Root().AddNode("Pages", Place::Fill());
    const auto addPage = [&](float x, Color color)
    {
        Node& page = pages.AddNode("Page", Place::Center({200, 200}, {x, 0}));
        page.SetCachedAsPicture(true);
        page.AddNode("Ground", Place::Fill()).Add<ColorRect>(color);
    };
    addPage(0, blue);
    Draw();
    pages.SetPosition({-10.4f, 0});
    addPage(200, red);
    Draw();
    pages.SetPosition({-20.6f, 0});
    Draw();
    EXPECT_EQ(At(178, 100), 0x0000FFu);
    EXPECT_EQ(At(179, 100), 0xFF0000u);
}

TEST_F(DrawingTest, LastingSceneryThatIsBuiltAgainIsDrawnAnewOnlyInAnotherSize)
{
    const auto build = [&]() -> CountedRect&
    {
        Node& scenery = Stage.Root().AddNode("Scenery", Place::Fill());
        scenery.SetCachedAsPicture(true);
        scenery.Add<LastingScenery>();
        return scenery.Add<CountedRect>(blue);
    };
    Node& first = build().GetNode();
    Draw();
    first.SetActive(false);
    CountedRect& second = build();
    Draw();
    EXPECT_EQ(second.Draws, 0);
    EXPECT_EQ(At(100, 100), 0x0000FFu);

    Stage.SetSize({200, 100});
    Draw();
    EXPECT_EQ(second.Draws, 1);
}

TEST_F(DrawingTest, TheGreyLookReachesEverythingBelowAndGoesAgain)
{
    Node& group = Stage.Root().AddNode("group");
    Node& scenery = group.AddNode("scenery", Place::Center({40, 40}, {-70, 0}));
    scenery.SetCachedAsPicture(true);
    scenery.Add<ColorRect>(red);
    Node& lifted = group.AddNode("lifted", Place::Center({40, 40}, {70, 0}));
    lifted.SetLayer(Layer::Dialog);
    lifted.Add<ColorRect>(green);
    auto& coin = group.AddNode("coin", Place::Center({80, 80})).Add<Image>("icons/coin");
    const auto isGrey = [](uint32_t pixel) { return pixel == (pixel & 255) * 0x010101 && pixel != 0; };
    Draw();
    const uint32_t gold = At(100, 100);
    EXPECT_FALSE(isGrey(gold));

    group.SetGrey(true);
    Draw();
    EXPECT_EQ(At(30, 100), 0x4C4C4Cu);
    EXPECT_EQ(At(170, 100), 0x969696u);
    EXPECT_TRUE(isGrey(At(100, 100)));

    group.SetGrey(false);
    Draw();
    EXPECT_EQ(At(30, 100), 0xFF0000u);
    EXPECT_EQ(At(100, 100), gold);
    coin.SetGrey(true);
    Draw();
    EXPECT_TRUE(isGrey(At(100, 100)));
}

TEST_F(DrawingTest, ATrailStaysWhereItsNodeHasBeen)
{
    Node& node = Stage.Root().AddNode("comet", Place::Center({}, {-80, 0}));
    auto& trail = node.Add<TrailView>(20.f, red, 1.f);
    for (float x = -80; x <= 80; x += 20)
    {
        node.SetPosition({x, 0});
        Stage.Start();
        Stage.LateUpdate();
    }
    Draw();
    EXPECT_NE(At(120, 100), 0u);
    trail.SetEmitting(false);
    Stage.Update(1);
    Draw();
    EXPECT_EQ(At(120, 100), 0u);
}

TEST_F(DrawingTest, PartsOfACircleWithFlatEndsNeitherOverlapNorLeaveGaps)
{
    auto& circle = Stage.Root().AddNode("Circle").Add<ArcView>(50.f, 60.f, Color().WithAlpha(0.5f), LineEnds::Flat);
    circle.SetSegments({{-30, 90, red}, {90, 205, red}, {205, 330, red}});
    Draw();
    for (const float radius : {22.f, 50.f, 78.f})
        for (float angle = 0; angle < 6.28f; angle += 0.01f)
            ASSERT_EQ(At(int(100 + radius * std::sin(angle)), int(100 - radius * std::cos(angle))), At(100, 50))
                << radius << " " << angle;
}

TEST_F(DrawingTest, MasksCutWhatLiesOutsideAllOfThem)
{
    Node& outer = Stage.Root().AddNode("Outer", Place::TopLeft({100, 100}));
    outer.SetMask(true);
    Node& inner = outer.AddNode("Inner", Place::Center({100, 100}, {50, -50}));
    inner.SetMask(true);
    inner.AddNode("Rect", Place::Center({400, 400})).Add<ColorRect>(red);
    Draw();
    EXPECT_EQ(At(75, 75), 0xFF0000u);
    EXPECT_EQ(At(25, 75), 0u);
    EXPECT_EQ(At(125, 125), 0u);
}

TEST_F(DrawingTest, PanelsKeepTheirCornersAndStretchTheMiddle)
{
    Stage.Root().AddNode("Ground", Place::Fill()).Add<ColorRect>(Color{});
    auto& bar = Stage.Root().AddNode("Bar", Place::Center({160, 64})).Add<Image>("panels/plain-pill", red);
    Draw();
    // A pill of 64 has round ends of 32, however long it is.
    EXPECT_EQ(At(20, 68), 0xFFFFFFu);
    EXPECT_EQ(At(100, 69), 0xFF0000u);
    EXPECT_EQ(At(60, 69), 0xFF0000u);
    EXPECT_EQ(At(22, 100), 0xFF0000u);
    bar.SetFill(0.5f);
    Draw();
    EXPECT_EQ(At(90, 100), 0xFF0000u);
    EXPECT_EQ(At(98, 72), 0xFFFFFFu);
    EXPECT_EQ(At(110, 100), 0xFFFFFFu);
}

TEST_F(DrawingTest, CopiesOfAPictureFillTheWidthWithoutGaps)
{
    Stage.Root().AddNode("Ground", Place::Fill()).Add<ColorRect>(green);
    Node& awning = Stage.Root().AddNode("Awning", Place::Center({800, 106}));
    awning.Add<Image>("scenes/awning").SetRepeated(true);
    for (const float scale : {0.25f, 0.2525f})
    {
        awning.SetScale(scale);
        Draw();
        // Stripes of 30 pixels, a coral one in the middle.
        for (const int x : {40, 100, 160})
        {
            EXPECT_EQ(At(x, 95), 0xFF7A59u);
            EXPECT_EQ(At(x + 30, 95), 0xFFFDF7u);
        }
        for (int x = 0; x < 200; ++x)
            EXPECT_EQ(At(x, 95) >> 16, 0xFFu) << "a gap at " << x;
    }
}

TEST_F(DrawingTest, AMissingPictureIsSeenAndLoggedOnce)
{
    ExceptionLog::Clear();
    for (const char* name : {"A", "B"})
        Stage.Root().AddNode(name, Place::Center({96, 96})).Add<Image>("icons/nowhere");
    Draw();
    EXPECT_NE(At(100, 100), 0u);
    EXPECT_EQ(ExceptionLog::Entries().size(), 1u);
    ExceptionLog::Clear();
}

TEST_F(DrawingTest, ADownloadedPictureIsNoLargerThanAScreen)
{
    const TemporaryFolder folder;
    const auto write = [&](std::string_view width)
    {
        std::string head("\x89PNG\r\n\x1a\n\0\0\0\rIHDR", 16);
        WriteWholeFile(folder.Path() / "file", head.append(width).append(std::string_view("\0\0\0\x10", 4)));
        return folder.Path() / "file";
    };
    EXPECT_TRUE(Art.Add("small", write(std::string_view("\0\0\0\x10", 4))));
    EXPECT_FALSE(Art.Add("endless", write("\x7f\xff\xff\xff")));
    EXPECT_FALSE(Art.Has("endless"));
}

TEST_F(DrawingTest, ParticlesFlyTheSameWayForTheSameSeed)
{
    ParticleStyle style;
    style.Burst = 10;
    style.Life = {0.4f, 0.4f};
    auto& sparks = Stage.Root().AddNode("Sparks").Add<ParticleView>(style, 7);
    const auto play = [&]
    {
        sparks.SetSeed(7);
        sparks.Play();
        Stage.Update(0.1f);
        Stage.Update(0.1f);
        Draw();
        std::vector<uint32_t> pixels;
        for (int y = 0; y < 200; y += 10)
            for (int x = 0; x < 200; x += 10)
                pixels.push_back(At(x, y));
        return pixels;
    };
    Draw();
    const auto first = play();
    EXPECT_EQ(sparks.Count(), 10u);
    Stage.Update(1);
    EXPECT_FALSE(sparks.IsAlive());
    EXPECT_EQ(play(), first);
}

TEST_F(DrawingTest, SceneryLiesOverSceneryAndBelowWhatMoves)
{
    Node& ground = Stage.Root().AddNode("Ground", Place::Fill());
    ground.SetCachedAsPicture(true);
    ground.AddNode("Rect", Place::Fill()).Add<ColorRect>(blue);
    Node& slots = Stage.Root().AddNode("Slots", Place::TopLeft({100, 100}));
    slots.SetCachedAsPicture(true);
    auto& slot = slots.AddNode("Rect", Place::Fill()).Add<ColorRect>(red);
    Node& fish = Stage.Root().AddNode("Fish", Place::Center({20, 20}));
    fish.Add<ColorRect>(green);
    const auto expect = [&](uint32_t slotColor)
    {
        for (int i = 0; i < 3; ++i)
        {
            fish.SetPosition({float(i), 0});
            Draw();
            EXPECT_EQ(At(50, 50), slotColor);
            EXPECT_EQ(At(150, 150), 0x0000FFu);
            EXPECT_EQ(At(100, 100), 0x00FF00u);
        }
    };
    expect(0xFF0000);
    slot.SetColor(green);
    expect(0x00FF00);
    slots.SetActive(false);
    expect(0x0000FF);
}

TEST_F(DrawingTest, WhatIsDrawnAgainFitsIntoTheRest)
{
    Stage.Root().AddNode("Ground", Place::Fill()).Add<Image>("scenes/sea-shore");
    Node& group = Stage.Root().AddNode("Group", Place::Center({150, 150}));
    group.SetMask(true);
    std::vector<Node*> things;
    for (int i = 0; i < 12; ++i)
    {
        Node& thing = (i % 3 ? group : Stage.Root()).AddNode("Thing", Place::Center({40, 40}));
        if (i % 4 == 0)
            thing.Add<Label>("Sea", TextStyle{.Size = 30});
        else if (i % 4 == 1)
            thing.Add<Image>("panels/slot-letter");
        else
            thing.Add<ColorRect>(red.WithAlpha(0.5f));
        things.push_back(&thing);
    }
    Random random(5);
    for (int i = 0; i < 60; ++i)
    {
        Node& thing = *things[size_t(random.Range(0, 12))];
        thing.SetPosition({random.Range(-90.f, 90.f), random.Range(-90.f, 90.f)});
        thing.SetRotation(i % 5 ? 0 : 30);
        thing.SetActive(i % 7 != 0);
        thing.SetOpacity(i % 3 ? 1 : 0.5f);
        Draw();
        const std::vector<uint8_t> changed = Read(View);
        Painter.Refresh();
        Draw();
        const std::vector<uint8_t> whole = Read(View);
        // The driver rounds differently where it finds only upright rectangles.
        for (size_t pixel = 0; pixel < whole.size(); ++pixel)
            ASSERT_NEAR(changed[pixel], whole[pixel], 2) << "picture " << i << ", pixel " << pixel / 4;
    }
}

TEST_F(DrawingTest, WhatIsKeptLooksLikeWhatIsDrawnAnew)
{
    Random random(5);
    const auto tens = [&](int from, int to) { return float(random.Range(from, to) * 10); };
    const auto place = [&] { return Vec2{tens(-12, 13), tens(-12, 13)}; };
    const auto isSo = [&] { return random.Range(0, 2) == 1; };
    const auto color = [&] { return Color::Hex(uint32_t(random.Range(0, 0x1000000))); };
    std::vector<Ref<Node>> nodes;
    const auto add = [&](Node& parent)
    {
        Node& node = parent.AddNode("Thing", Place::Center({tens(2, 16), tens(2, 16)}, place()));
        node.Add<ColorRect>(color());
        node.SetCachedAsPicture(isSo());
        nodes.push_back(node);
    };
    const std::vector<std::function<void(Node&, Node&)>> changes{
        [&](Node& node, Node&) { node.SetActive(!node.IsActive()); },
        [&](Node& node, Node&) { node.SetCachedAsPicture(!node.IsCachedAsPicture()); },
        [&](Node& node, Node&) { node.SetPosition(place()); },
        [&](Node& node, Node&) { node.SetOpacity(isSo() ? 1 : 0.5f); },
        [&](Node& node, Node&) { node.Find<ColorRect>()->SetColor(color()); },
        [&](Node& node, Node&) { node.SetGrey(!node.IsGrey()); },
        [&](Node& node, Node&) { node.SetMask(!node.IsMask()); },
        [&](Node& node, Node&) { node.SetPlace(isSo() ? Place::TopLeft(node.Size()) : Place::Center(node.Size())); },
        [&](Node& node, Node&) { isSo() ? node.SetLayer(Layer::Dialog) : node.ClearLayer(); },
        [&](Node& node, Node& other)
        { node.SetParent(isSo() || other.IsDescendantOf(node) || &other == &node ? Stage.Root() : other); },
        [&](Node& node, Node&) { add(node); },
        [&](Node& node, Node&) { node.Destroy(); }};
    Stage.Root().AddNode("Ground", Place::Fill()).Add<ColorRect>(blue);
    Window fresh{"fresh", 200, 200, Window::Kind::Offscreen};
    for (int i = 0; i < 1000; ++i)
    {
        std::erase_if(nodes, [](const auto& node) { return !node; });
        while (nodes.size() < 12)
            add(Stage.Root());
        GetRandomItem(changes, random)(*GetRandomItem(nodes, random), *GetRandomItem(nodes, random));
        Draw();
        if (i % 8)
            continue;
        Canvas paper{fresh.Renderer(), Loader, Letters};
        ScenePainter().Draw(Stage, paper);
        const std::vector<uint8_t> kept = Read(View);
        const std::vector<uint8_t> anew = Read(fresh);
        for (size_t pixel = 0; pixel < anew.size(); ++pixel)
            ASSERT_NEAR(kept[pixel], anew[pixel], 2) << "picture " << i << ", pixel " << pixel / 4;
    }
}

TEST_F(DrawingTest, WhatIsSolidHidesNoMoreThanItCovers)
{
    Stage.Root().AddNode("Ground", Place::Fill()).Add<ColorRect>(blue);
    // Opaque from the top down to a gap of one pixel, and again below it.
    Node& scenery = Stage.Root().AddNode("Scenery", Place::Fill());
    scenery.SetCachedAsPicture(true);
    scenery.AddNode("Sky", Place::Box(0, 0, 200, 90)).Add<ColorRect>(red);
    scenery.AddNode("Sea", Place::Box(0, 90, 190, 70)).Add<ColorRect>(green);
    scenery.AddNode("Sand", Place::Box(0, 161, 200, 39)).Add<ColorRect>(red);
    Draw();
    EXPECT_EQ(At(195, 89), 0xFF0000u);
    EXPECT_EQ(At(189, 159), 0x00FF00u);
    EXPECT_EQ(At(190, 159), 0x0000FFu);
    EXPECT_EQ(At(100, 160), 0x0000FFu);
    EXPECT_EQ(At(100, 161), 0xFF0000u);
    scenery.SetOpacity(0.5f);
    Draw();
    EXPECT_NEAR(At(100, 50) & 255, 128, 2);

    // The white inside of a panel gets its tint even if the panel extends far beyond the window.
    scenery.SetActive(false);
    auto& panel = Stage.Root().AddNode("Panel", Place::Box(4, 4, 5000, 5000)).Add<Image>("panels/plain-pill", green);
    Draw();
    EXPECT_EQ(At(5, 5), 0x0000FFu);
    EXPECT_EQ(At(2, 100), 0x0000FFu);
    for (int i = 20; i < 200; ++i)
        ASSERT_EQ(At(i, i), 0x00FF00u) << i;
    panel.SetAlpha(0.5f);
    Draw();
    for (int i = 20; i < 200; ++i)
        ASSERT_NEAR(At(i, i) & 255, 128, 2) << i;
}

TEST_F(DrawingTest, EmojiKeepTheirColoursInATextOfAnyColour)
{
    Node& node = Stage.Root().AddNode("Flag", Place::Center({200, 200}));
    node.Add<Label>("🇺🇦", TextStyle{.Size = 100}, red);
    Draw();
    EXPECT_EQ(At(100, 85), 0x005BBBu);
    EXPECT_EQ(At(100, 115), 0xFFD500u);
    node.SetOpacity(0.5f);
    Draw();
    EXPECT_NEAR(At(100, 115) >> 16, 128, 2);
}

TEST_F(DrawingTest, APictureIsSeenThroughItsMask)
{
    auto& image = Stage.Root().AddNode("Fill").Add<Image>("scenes/sky-day", blue);
    Draw();
    const uint32_t middle = At(100, 100);
    ASSERT_NE(At(5, 5), 0u);
    image.SetMask("glyphs/disc");
    EXPECT_TRUE(Draw());
    EXPECT_EQ(At(5, 5), 0u);
    EXPECT_EQ(At(100, 100), middle);
}
