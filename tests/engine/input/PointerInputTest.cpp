#include "engine/input/PointerInput.h"
#include "base/random/Picks.h"
#include "engine/input/TouchArea.h"
#include "engine/input/TouchSearch.h"

#include <gtest/gtest.h>
#include <map>

namespace
{
std::string touches;

void Write(const Component& component, std::string_view what)
{
    touches += component.GetNode().Name() + "." + std::string(what) + " ";
}

struct Presses : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    void OnPointerDown(PointerEvent&) override { Write(*this, "down"); }
    void OnPointerUp(PointerEvent&) override { Write(*this, "up"); }
    void OnPointerEnter(PointerEvent&) override { Write(*this, "enter"); }
    void OnPointerExit(PointerEvent&) override { Write(*this, "exit"); }
};

struct Clicks : Component, IPointerClick
{
    void OnPointerClick(PointerEvent&) override { Write(*this, "click"); }
};

struct Drags : Component, IBeginDrag, IDrag, IEndDrag
{
    void OnBeginDrag(PointerEvent& event) override
    {
        Write(*this, "begin");
        if (HandOver)
            event.DragTarget = HandOver;
    }
    void OnDrag(PointerEvent& event) override { Write(*this, "drag" + std::to_string(int(event.Position.Y))); }
    void OnEndDrag(PointerEvent&) override { Write(*this, "end"); }
    Ref<Node> HandOver;
};

struct PointerInputTest : testing::Test
{
    Container container{"Main"};
    Scene scene{container, {1000, 1000}};
    InputController lock;
    PointerInput input{lock};

    // A list with a button in it, both around the middle of the screen.
    Node& list = AddTarget(scene.Root(), "list", Place::Center({600, 600}));
    Node& button = AddTarget(list, "button", Place::Center({200, 200}));

    void SetUp() override
    {
        touches.clear();
        button.Add<Presses>();
        button.Add<Clicks>();
        list.Add<Drags>();
        scene.Start();
    }

    static Node& AddTarget(Node& parent, std::string name, const Place& place, Vec2 minSize = {})
    {
        Node& node = parent.AddNode(std::move(name), place);
        node.Add<TouchArea>(minSize);
        return node;
    }

    std::string Frame()
    {
        input.Dispatch(scene);
        return std::exchange(touches, "");
    }

    std::string TargetAt(Vec2 point)
    {
        scene.Start();
        Node* node = TouchSearch::FindTarget(scene, point);
        return node ? node->Name() : "";
    }
};
}

TEST_F(PointerInputTest, SpreadsAQuickTapOverTwoFrames)
{
    input.Down({0, 0});
    input.Up({5, 5});
    input.Down({5, 5});
    EXPECT_EQ(Frame(), "button.enter button.down ");
    EXPECT_TRUE(input.IsFingerDown());
    EXPECT_EQ(Frame(), "button.up button.exit button.click ");
    EXPECT_FALSE(input.IsFingerDown());
    EXPECT_EQ(Frame(), "button.enter button.down ");

    // What has not arrived when an advertisement opens must not tap what is there afterwards.
    input.Up({5, 5});
    input.Down({5, 5});
    input.Up({5, 5});
    input.Interrupt();
    EXPECT_EQ(Frame() + Frame(), "button.exit button.up ");
}

TEST_F(PointerInputTest, PassesFromAHandThatRestsToTheNextFinger)
{
    // Beside everything, on a dialog's panel, and on a list at rest.
    AddTarget(scene.Root(), "panel", Place::Bottom({100, 100})).Add<Clicks>();
    scene.Start();
    for (const Vec2 place : {Vec2{450, -450}, Vec2{0, -450}, Vec2{0, 250}})
    {
        input.Down(place, 1);
        EXPECT_EQ(Frame(), "");
        input.Down({0, 0}, 2);
        input.Move(place + Vec2{0, 9}, 1);
        Frame();
        EXPECT_EQ(Frame(), "button.enter button.down ");
        // A hand that comes to rest during a tap does not cut it off.
        input.Down(place, 3);
        input.Up(place, 3);
        input.Up(place, 1);
        input.Up({0, 0}, 2);
        EXPECT_EQ(Frame(), "button.up button.exit button.click ");
    }
    // The hand may even lie on a button, but not drag something.
    AddTarget(scene.Root(), "wheel", Place::Top({100, 100})).Add<Presses>();
    scene.Start();
    for (const bool isDrag : {false, true})
    {
        input.Down({0, 0}, 1);
        Frame();
        if (isDrag)
            input.Move({0, 50}, 1);
        Frame();
        input.Down({0, 450}, 2);
        EXPECT_EQ(Frame() + Frame(), isDrag ? "" : "button.exit button.up wheel.enter wheel.down ");
        input.Up({0, 50}, 1);
        input.Up({0, 450}, 2);
        EXPECT_EQ(Frame(), isDrag ? "button.exit list.end " : "wheel.up wheel.exit ");
    }
}

// Three fingers and the mouse come down, move and lift at random, while touches are blocked from time to time.
TEST_F(PointerInputTest, AfterAnythingTheNextTapWorks)
{
    Random random{1};
    const Object flight;
    const std::vector<Vec2> places{{0, 0}, {0, 9}, {0, 250}, {0, 450}};
    for (int round = 0; round < 3000; ++round)
    {
        std::map<int64_t, bool> isOnButton;
        int taps = 0;
        std::string seen;
        for (int i = random.Range(1, 20); i > 0; --i)
        {
            const int64_t finger = random.Range(int(PointerInput::Mouse), 3);
            const Vec2 place = GetRandomItem(places, random);
            const bool isButton = place.Y < 10;
            const int action = random.Range(0, 8);
            if (action < 3 && !isOnButton.contains(finger))
            {
                input.Down(place, finger);
                isOnButton[finger] = isButton;
            }
            else if (action < 3)
            {
                input.Up(place, finger);
                taps += isOnButton[finger] && isButton;
                isOnButton.erase(finger);
            }
            else if (action < 4 && isOnButton.contains(finger))
                input.Move(place, finger);
            else if (action < 5)
                random.NextBool() ? lock.Lock(flight, "Flight") : lock.Unlock(flight);
            else if (action < 6 && random.Range(0, 5) == 0)
                input.Interrupt();
            else
                seen += Frame();
        }
        for (const auto& [finger, isButton] : isOnButton)
            input.Up({0, 450}, finger);
        lock.Unlock(flight);
        for (int i = 0; i < 40; ++i)
            seen += Frame();
        const auto count = [&seen](const std::string& what)
        {
            int found = 0;
            for (size_t at = 0; (at = seen.find(what, at)) != std::string::npos; ++at)
                ++found;
            return found;
        };
        ASSERT_LE(count("click"), taps) << "nobody tapped it: " << seen;
        ASSERT_EQ(count("button.down"), count("button.up")) << seen;
        ASSERT_EQ(count("begin"), count("end")) << seen;
        input.Down({0, 0}, 5);
        input.Up({0, 0}, 5);
        const std::string down = Frame();
        ASSERT_EQ(down + Frame(), "button.enter button.down button.up button.exit button.click ") << "after " << seen;
    }
}

TEST_F(PointerInputTest, GivesTheDragOfAButtonToItsList)
{
    input.Down({0, 0});
    input.Move({0, 10});
    input.Move({0, 30});
    input.Move({0, 700});
    EXPECT_EQ(Frame(), "button.enter button.down list.begin button.up list.drag30 button.exit list.drag700 ");
    input.Move({0, 0});
    input.Up({0, 0});
    EXPECT_EQ(Frame(), "button.enter list.drag0 button.exit list.end ");
}

TEST_F(PointerInputTest, HandsADragOver)
{
    Node& pager = scene.Root().AddNode("pager");
    pager.Add<Drags>();
    scene.Start();
    list.Find<Drags>()->HandOver = pager;
    input.Down({200, 0});
    input.Move({200, 50});
    EXPECT_EQ(Frame(), "list.begin list.end pager.begin pager.drag50 ");
    input.Up({200, 50});
    EXPECT_EQ(Frame(), "pager.end ");
}

TEST_F(PointerInputTest, EndsAPressWhenTheLockFalls)
{
    input.Down({0, 0});
    input.Move({0, 50});
    Frame();
    lock.Lock(scene);
    EXPECT_EQ(Frame(), "button.exit list.end ");
    input.Move({0, 60});
    Frame();
    EXPECT_EQ(input.Position(), (Vec2{0, 60}));
    EXPECT_TRUE(input.IsFingerDown());
    lock.Unlock(scene);
    // A finger that was down during the lock has no further effect.
    input.Move({0, 0});
    EXPECT_EQ(Frame(), "");
    input.Up({0, 0});
    EXPECT_EQ(Frame(), "");
    input.Down({0, 0});
    EXPECT_EQ(Frame(), "button.enter button.down ");
}

TEST_F(PointerInputTest, LetsAListenerLockTheRunningDispatch)
{
    struct Locks : Component, IPointerDown
    {
        void OnPointerDown(PointerEvent&) override
        {
            Lock->Lock(*this);
            Write(*this, Lock->IsLocked() ? "locked" : "free");
        }
        InputController* Lock = nullptr;
    };
    button.Add<Locks>().Lock = &lock;
    scene.Start();
    input.Down({0, 0});
    input.Move({0, 30});
    EXPECT_EQ(Frame(), "button.enter button.down button.locked list.begin button.up list.drag30 button.exit list.end ");
    EXPECT_EQ(lock.DescribeLockers(), std::vector<std::string>{"Locks (1 frames)"});
    // A lock ends together with the object that holds it.
    button.Destroy();
    EXPECT_FALSE(lock.IsLocked());
}

TEST_F(PointerInputTest, CountsLockersOnce)
{
    lock.Lock(scene);
    lock.Lock(scene);
    {
        const InputController::Hold hold(lock);
        lock.Unlock(scene);
        lock.Unlock(scene);
        EXPECT_TRUE(lock.IsLocked());
    }
    EXPECT_FALSE(lock.IsLocked());
    lock.Lock(scene);
    input.PressBack();
    Frame();
    EXPECT_FALSE(input.IsBackPressed());
    lock.ForceUnlock();
    EXPECT_TRUE(input.IsBackPressed());
    Frame();
    EXPECT_FALSE(input.IsBackPressed());
}

TEST_F(PointerInputTest, FindsWhatIsDrawnOnTop)
{
    EXPECT_EQ(TargetAt({0, 0}), "button");
    EXPECT_EQ(TargetAt({0, 200}), "list");
    EXPECT_EQ(TargetAt({0, 400}), "");
    Node& cover = AddTarget(scene.Root(), "cover", Place::Fill());
    EXPECT_EQ(TargetAt({0, 0}), "cover");
    button.SetLayer(Layer::Tutorial);
    EXPECT_EQ(TargetAt({0, 0}), "button");
    cover.SetLayer(Layer::Tutorial, -1);
    EXPECT_EQ(TargetAt({0, 0}), "button");
    cover.SetLayer(Layer::Tutorial);
    EXPECT_EQ(TargetAt({0, 0}), "cover");
    cover.SetScale(0);
    EXPECT_EQ(TargetAt({0, 0}), "button") << "what has not grown yet covers nothing";
    cover.SetScale(1);
    cover.SetTouchable(false);
    EXPECT_EQ(TargetAt({0, 0}), "button");
    list.SetTouchable(false);
    EXPECT_EQ(TargetAt({0, 0}), "");
    list.SetTouchable(true);
    button.ClearLayer();
    button.SetPosition({300, 0});
    EXPECT_EQ(TargetAt({350, 0}), "button");
    list.SetMask(true);
    EXPECT_EQ(TargetAt({350, 0}), "");
    EXPECT_EQ(TargetAt({250, 0}), "button");
}

TEST_F(PointerInputTest, LetsSmallNeighboursMeetHalfway)
{
    AddTarget(list, "left", Place::Center({60, 60}, {-50, 200}), TouchArea::FingerSize);
    AddTarget(list, "right", Place::Center({60, 60}, {50, 200}), TouchArea::FingerSize);
    EXPECT_EQ(TargetAt({-5, 200}), "left");
    EXPECT_EQ(TargetAt({5, 200}), "right");
    EXPECT_EQ(TargetAt({-25, 200}), "left");
    EXPECT_EQ(TargetAt({120, 200}), "right");
    EXPECT_EQ(TargetAt({130, 200}), "list");
}

TEST_F(PointerInputTest, TellsWhyANodeCannotBeTapped)
{
    EXPECT_EQ(TouchSearch::WhyUntouchable(button, lock), "");
    Node& label = button.AddNode("label");
    EXPECT_EQ(TouchSearch::WhyUntouchable(label, lock), "");
    EXPECT_EQ(
        TouchSearch::WhyUntouchable(scene.Root().AddNode("empty", Place::Bottom({10, 10})), lock),
        "empty does not answer to touches");
    Node& cover = AddTarget(scene.Root(), "cover", Place::Fill());
    scene.Start();
    EXPECT_EQ(TouchSearch::WhyUntouchable(button, lock), "list/button is covered by cover");
    cover.SetActive(false);
    list.SetActive(false);
    EXPECT_EQ(TouchSearch::WhyUntouchable(button, lock), "list/button is hidden with list");
    list.SetActive(true);
    list.SetMask(true);
    button.SetPosition({0, 450});
    EXPECT_EQ(TouchSearch::WhyUntouchable(button, lock), "list/button lies outside the visible part of list");
    lock.Lock(scene);
    EXPECT_EQ(
        TouchSearch::WhyUntouchable(button, lock),
        "list/button cannot be touched while input is locked by Scene (0 frames)");
}
