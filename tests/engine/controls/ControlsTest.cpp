#include "engine/controls/Button.h"
#include "engine/controls/InputField.h"
#include "engine/controls/ScrollView.h"
#include "engine/controls/Toggle.h"
#include "engine/drawing/text/Fonts.h"
#include "engine/input/PointerInput.h"
#include "engine/resources/ResourceFolder.h"

#include <gtest/gtest.h>

namespace
{
struct ControlsTest : testing::Test, Object
{
    Container container{"Main"};
    Scene scene{container, {1000, 1000}};
    InputController lock;
    PointerInput input{lock};
    std::string journal;

    void Frame(float seconds = 0.02f)
    {
        input.Dispatch(scene);
        scene.Start();
        scene.Update(seconds);
        scene.Layout();
        scene.EndFrame();
    }

    // Presses and moves; the finger stays down.
    void Drag(Vec2 from, Vec2 to)
    {
        input.Down(from);
        input.Move(to);
        Frame();
    }
    void Lift(Vec2 point)
    {
        input.Up(point);
        Frame();
    }

    ScrollView& AddScroll(Node& parent, std::string name, ScrollView::Axis axis, Vec2 size, Vec2 contentSize)
    {
        Node& node = parent.AddNode(std::move(name), Place::Center(size));
        Node& content = node.AddNode("content", Place::TopLeft(contentSize));
        return node.Add<ScrollView>(content, axis);
    }
};
}

TEST_F(ControlsTest, AButtonNeedsTheWholeTap)
{
    Node& node = scene.Root().AddNode("button", Place::Center({300, 300}));
    auto& button = node.Add<Button>();
    button.OnClick.Add(this, [](ControlsTest& self) { self.journal += "click "; });
    button.OnLookChange.Add(this, [&button](ControlsTest& self) { self.journal += button.IsDown() ? "down " : "up "; });
    Frame();
    Drag({0, 0}, {0, 300});
    EXPECT_EQ(journal, "down up ");
    input.Move({0, 0});
    Lift({0, 0});
    EXPECT_EQ(journal, "down up down up click ");
    journal.clear();
    Drag({0, 0}, {0, 300});
    Lift({0, 300});
    EXPECT_EQ(journal, "down up ");
    // A button that vanishes under the finger is not down when it comes back.
    Drag({0, 0}, {0, 0});
    node.SetActive(false);
    node.SetActive(true);
    EXPECT_FALSE(button.IsDown());
    Lift({0, 0});
    journal.clear();
    button.SetInteractable(false);
    Drag({0, 0}, {0, 0});
    Lift({0, 0});
    EXPECT_EQ(journal, "up ");
}

TEST_F(ControlsTest, TogglesOfAGroupTellTheOldOneFirst)
{
    auto& group = scene.Root().Add<ToggleGroup>();
    std::vector<Toggle*> toggles;
    for (int i = 0; i < 2; ++i)
    {
        auto& toggle = scene.Root().AddNode("tab", Place::Center({200, 200}, {i * 200.f, 0})).Add<Toggle>(i == 0);
        toggle.OnValueChanged.Add(
            this, [i](ControlsTest& self, bool isOn) { self.journal += std::to_string(i) + (isOn ? "on " : "off "); });
        group.Add(toggle);
        toggles.push_back(&toggle);
    }
    Frame();
    Drag({200, 0}, {200, 0});
    Lift({200, 0});
    EXPECT_EQ(journal, "0off 1on ");
    EXPECT_EQ(group.Active(), toggles[1]);
    Drag({200, 0}, {200, 0});
    Lift({200, 0});
    toggles[1]->SetOn(true);
    EXPECT_EQ(journal, "0off 1on ");
}

TEST_F(ControlsTest, AListFollowsTheFingerGlidesAndComesToRest)
{
    auto& list = AddScroll(scene.Root(), "list", ScrollView::Axis::Vertical, {400, 400}, {400, 2400});
    list.Content().Add<Button>().OnClick.Add(this, [](ControlsTest& self) { self.journal += "click "; });
    Frame();
    EXPECT_FLOAT_EQ(list.NormalizedPosition().Y, 1);
    Drag({0, 0}, {0, 30});
    input.Move({100, 130});
    Frame();
    EXPECT_EQ(list.Content().Position(), (Vec2{0, 100}));
    Lift({100, 130});
    Frame();
    EXPECT_GT(list.Content().Position().Y, 101);
    Drag({0, 0}, {0, 0});
    const float stopped = list.Content().Position().Y;
    Frame();
    EXPECT_EQ(list.Content().Position().Y, stopped);
    Lift({0, 0});
    EXPECT_EQ(journal, "") << "what the finger has met as it stopped the list is not tapped";
    Drag({0, 0}, {0, 0});
    Lift({0, 0});
    EXPECT_EQ(journal, "click ");
    list.SetVerticalPosition(0);
    EXPECT_EQ(list.Content().Position(), (Vec2{0, 2000}));
    // The middle of the row is 300 below the upper edge, so 100 of the content have to be hidden above it.
    EXPECT_FLOAT_EQ(list.PositionToCenter(list.Content().AddNode("Row", Place::Top({400, 100}, 250))).Y, 0.95f);
    EXPECT_EQ(list.PositionToCenter(list.Content().AddNode("Last", Place::Bottom({400, 100}))).Y, 0);

    // Beyond its end the list follows the finger more slowly, and then comes back.
    Drag({0, 0}, {0, 30});
    input.Move({0, 180});
    Frame();
    EXPECT_GT(list.Content().Position().Y, 2040);
    EXPECT_LT(list.Content().Position().Y, 2150);
    Lift({0, 180});
    for (int i = 0; i < 50; ++i)
        Frame();
    EXPECT_NEAR(list.Content().Position().Y, 2000, 0.1f);
    scene.Root().ClearChanged();
    Frame();
    EXPECT_FALSE(scene.Root().HasChanged());

    // With a hard edge the list stops at once, and can be tapped.
    list.SetEdge(ScrollView::Edge::Clamped);
    list.SetVerticalPosition(0.05f);
    Drag({0, 0}, {0, 30});
    input.Move({0, 125});
    Frame();
    Lift({0, 125});
    Frame();
    EXPECT_FLOAT_EQ(list.Content().Position().Y, 2000);
    journal.clear();
    Drag({0, 0}, {0, 0});
    Lift({0, 0});
    EXPECT_EQ(journal, "click ");
}

TEST_F(ControlsTest, AListFliesAsFastAsTheFingerWasAtTheEnd)
{
    auto& list = AddScroll(scene.Root(), "list", ScrollView::Axis::Vertical, {400, 400}, {400, 9400});
    Frame();
    // How far the list goes after the finger is lifted. The speed is in canvas units a second.
    const auto fling = [&](float speed, float secondsOfWay, float secondsOfRest, float framesPerSecond,
                           float secondsOfSilence = 0, float lastWay = 0)
    {
        const float frame = 1 / framesPerSecond;
        list.SetVerticalPosition(1);
        input.Down({0, 0});
        Frame(frame);
        float y = 0;
        for (float time = 0; time < secondsOfWay; time += frame)
        {
            input.Move({0, y += speed * frame});
            Frame(frame);
        }
        float tremble = 1;
        for (float time = 0; time < secondsOfRest; time += frame)
        {
            input.Move({0, y += tremble = -tremble});
            Frame(frame);
        }
        for (float time = 0; time < secondsOfSilence; time += frame)
            Frame(frame);
        const float held = list.Content().Position().Y + lastWay;
        input.Move({0, y += lastWay});
        input.Up({0, y});
        for (float time = 0; time < 5; time += frame)
            Frame(frame);
        return list.Content().Position().Y - held;
    };
    for (const float framesPerSecond : {10.f, 30.f, 60.f, 144.f})
    {
        SCOPED_TRACE(framesPerSecond);
        const float usual = fling(2000, 0.4f, 0, framesPerSecond);
        EXPECT_NEAR(usual, 950, 60);
        EXPECT_EQ(fling(2000, 0.4f, 0.3f, framesPerSecond), 0) << "a finger that only trembles";
        EXPECT_EQ(fling(2000, 0.4f, 0, framesPerSecond, 0.1f, 12), 0) << "a finger that lies still and rolls off";
        EXPECT_NEAR(fling(2000, 0.4f, 0, framesPerSecond, 0, 10), usual, 1) << "it is lifted early in a frame";
        if (framesPerSecond == 10)
            continue;
        EXPECT_NEAR(fling(2000, 0.06f, 0, framesPerSecond), usual, usual / 3) << "a short flick";
        EXPECT_NEAR(fling(2000, 0.4f, 0, framesPerSecond, 0.02f), usual, 1) << "the last event comes early";
    }
}

TEST_F(ControlsTest, AListThatSpringsBackCanBeCaughtWhereItIs)
{
    auto& list = AddScroll(scene.Root(), "list", ScrollView::Axis::Vertical, {400, 400}, {400, 2400});
    Frame();
    Drag({0, 0}, {0, -30});
    input.Move({0, -400});
    Frame();
    Lift({0, -400});
    Frame();
    const float before = list.Content().Position().Y;
    EXPECT_LT(before, -50);
    Drag({0, 0}, {0, -30});
    EXPECT_NEAR(list.Content().Position().Y, before, 1);
    Lift({0, -30});
}

TEST_F(ControlsTest, AFingerKeepsItsHoldWhenTheContentMovesUnderIt)
{
    auto& list = AddScroll(scene.Root(), "list", ScrollView::Axis::Vertical, {400, 400}, {400, 2400});
    Frame();
    Drag({0, 0}, {0, 30});
    list.Content().SetPosition({0, 500});
    input.Move({0, 32});
    Frame();
    EXPECT_EQ(list.Content().Position().Y, 502);
    Lift({0, 32});
    Frame();
    EXPECT_EQ(list.Content().Position().Y, 502) << "only the finger's own way flings the list";
}

TEST_F(ControlsTest, AListInAPagerLeavesItTheSidewaysDrags)
{
    auto& pager = AddScroll(scene.Root(), "pager", ScrollView::Axis::Horizontal, {1000, 1000}, {3000, 1000});
    auto& list = AddScroll(pager.Content(), "list", ScrollView::Axis::Vertical, {3000, 1000}, {3000, 2000});
    Frame();
    const auto dragged = [&](Vec2 to)
    {
        Drag({0, 0}, to);
        const std::string result = std::string(list.IsDragging() ? "list" : "") + (pager.IsDragging() ? "pager" : "");
        Lift(to);
        EXPECT_FALSE(list.IsDragging() || pager.IsDragging());
        return result;
    };
    EXPECT_EQ(dragged({10, 40}), "list");
    EXPECT_EQ(dragged({20, 40}), "pager");
    EXPECT_EQ(dragged({30, 0}), "pager");
    list.SetScrollable(false);
    EXPECT_EQ(dragged({20, 40}), "pager");
    EXPECT_EQ(dragged({10, 40}), "");
    pager.SetScrollable(false);
    EXPECT_EQ(dragged({30, 0}), "");
}

TEST_F(ControlsTest, AThumbThatSlidesAcrossThePagesStillTaps)
{
    auto& pager = AddScroll(scene.Root(), "pager", ScrollView::Axis::Horizontal, {1000, 1000}, {3000, 1000});
    Node& node = pager.Content().AddNode("button", Place::Left({1000, 200}));
    node.Add<Button>().OnClick.Add(this, [](ControlsTest& self) { self.journal += "click "; });
    Frame();
    const auto slide = [&](Vec2 to)
    {
        Drag({0, 0}, to);
        Lift(to);
        return std::exchange(journal, "");
    };
    EXPECT_EQ(slide({10, 50}), "click ");
    EXPECT_EQ(slide({0, 70}), "") << "too far for a tap";
    EXPECT_EQ(slide({20, 40}), "") << "a swipe";
    pager.SetScrollable(false);
    EXPECT_EQ(slide({20, 40}), "click ");
}

TEST_F(ControlsTest, TheMouseWheelMovesTheListUnderIt)
{
    auto& list = AddScroll(scene.Root(), "list", ScrollView::Axis::Vertical, {400, 400}, {400, 2400});
    auto& row = AddScroll(scene.Root(), "row", ScrollView::Axis::Horizontal, {400, 200}, {2400, 200});
    row.GetNode().SetPosition({0, 350});
    Frame();
    const auto settle = [&]
    {
        for (int i = 0; i < 50; ++i)
            Frame();
    };
    input.Wheel({0, 0}, {0, 100});
    input.Wheel({0, 0}, {0, 60});
    Frame();
    EXPECT_GT(list.Content().Position().Y, 10);
    EXPECT_LT(list.Content().Position().Y, 100) << "it glides";
    settle();
    EXPECT_NEAR(list.Content().Position().Y, 160, 0.01f);
    input.Wheel({0, 0}, {0, -900});
    for (int i = 0; i < 50; ++i)
    {
        Frame();
        EXPECT_GT(list.Content().Position().Y, -0.01f) << "no bounce at its ends";
    }
    EXPECT_NEAR(list.Content().Position().Y, 0, 0.01f);

    // A horizontal list also follows a wheel that only turns up and down.
    input.Wheel({0, 350}, {0, 100});
    settle();
    EXPECT_NEAR(row.Content().Position().X, -100, 0.01f);
    input.Wheel({0, 350}, {40, 0});
    settle();
    EXPECT_NEAR(row.Content().Position().X, -60, 0.01f);

    // The wheel does not move a list that shows pages, is held by a finger, or is locked or covered.
    const auto turn = [&]
    {
        input.Wheel({0, 0}, {0, 100});
        settle();
        return std::round(list.Content().Position().Y);
    };
    list.SetInertia(false);
    EXPECT_EQ(turn(), 0);
    list.SetInertia(true);
    Drag({0, 0}, {0, 0});
    EXPECT_EQ(turn(), 0);
    Lift({0, 0});
    lock.Lock(scene);
    EXPECT_EQ(turn(), 0);
    lock.Unlock(scene);
    Node& cover = scene.Root().AddNode("cover", Place::Fill());
    cover.Add<TouchArea>();
    Frame();
    EXPECT_EQ(turn(), 0);
    cover.SetActive(false);
    EXPECT_EQ(turn(), 100);

    list.Content().Add<Button>().OnClick.Add(this, [](ControlsTest& self) { self.journal += "click "; });
    input.Wheel({0, 0}, {0, 600});
    Frame();
    Drag({0, 0}, {0, 0});
    Lift({0, 0});
    EXPECT_EQ(journal, "") << "a press stops the list, and taps nothing that passes";
    Drag({0, 0}, {0, 0});
    Lift({0, 0});
    EXPECT_EQ(journal, "click ");
}

TEST_F(ControlsTest, TheTappedFieldGetsTheLetters)
{
    Fonts fonts{ResourceFolder() / "fonts"};
    container.BindInstance(fonts);
    container.Bind<TextInput>();
    auto& typed = container.Get<TextInput>();
    ManualClock time;
    Clocks clocks{time};
    container.BindInstance(clocks);
    Node& node = scene.Root().AddNode("name", Place::Center({600, 100}));
    auto& field = node.Add<InputField>(node.Add<FieldText>());
    Frame();
    typed.Type("x");
    Drag({0, 0}, {0, 0});
    Lift({0, 0});
    typed.Type("Zoë");
    typed.Edit(EditKey::Backspace);
    EXPECT_EQ(field.Text(), "Zo");

    // What no typeface has is left out.
    const auto write = [&](std::string_view text)
    {
        field.SetText("");
        typed.Type(text);
        return field.Text();
    };
    EXPECT_EQ(write("Ahoy 砂👍🏽!"), "Ahoy 👍🏽!");
    for (const std::string text :
         {"Ґава, їжак, м’ята – «ёлка»…", "„Größe“ ‚œuf‘ \"São João\"", "e\u0301 и\u0306 і\u0308",
          "👍🏽1️⃣👩‍🚀🇺🇦❤️"})
        EXPECT_EQ(write(text), text);
    // An emoji is removed with all its parts.
    for (const std::string rest :
         {"👍🏽1️⃣👩‍🚀🇺🇦", "👍🏽1️⃣👩‍🚀", "👍🏽1️⃣", "👍🏽", ""})
    {
        typed.Edit(EditKey::Backspace);
        EXPECT_EQ(field.Text(), rest);
    }
    field.AllowAnyLetter();
    EXPECT_EQ(write("sand 砂"), "sand 砂");
    field.GetNode().SetActive(false);
    EXPECT_FALSE(typed.IsWanted());
}
