#include "engine/nodes/Scene.h"

#include "base/tasks/Task.h"

#include <gtest/gtest.h>

namespace
{
struct Journal : Object
{
    std::string Text;
};

struct Writer : Component
{
    void Write(std::string_view step) { _journal->Text += GetNode().Name() + "." + std::string(step) + " "; }
    Service<Journal> _journal;
};

struct SceneWitness : Writer
{
    void OnCreate() override { Write("create"); }
    void OnEnable() override { Write("enable"); }
    void OnDisable() override { Write("disable"); }
    void OnStart() override { Write("start"); }
    void OnUpdate(float) override { Write("update"); }
    void OnResize() override { Write("resize"); }
    void OnDestroy() override { Write("destroy"); }
};

struct Newcomer : SceneWitness
{
    void Construct() { Write("inject"); }
};

// Destroys its node and others while it is being disabled and destroyed itself.
struct Restless : SceneWitness
{
    void OnDisable() override
    {
        SceneWitness::OnDisable();
        GetNode().Destroy();
    }
    void OnDestroy() override
    {
        SceneWitness::OnDestroy();
        GetNode().DestroyChildren();
    }
};

// Moves to another parent when its own is hidden, as a pooled copy does.
struct Guest : SceneWitness
{
    void OnDisable() override { GetNode().SetParent(GetNode().GetScene().Root()); }
};

// Activates its node again, and adds to it, while it is being disabled and destroyed.
struct Stubborn : SceneWitness
{
    void OnDisable() override { GetNode().SetActive(true); }
    void OnDestroy() override
    {
        GetNode().AddNode("late").Add<SceneWitness>();
        GetNode().GetScene().Create(GetNode());
    }
};

// Adds a node and then destroys its own while it is being created.
struct Fickle : Component
{
    void OnCreate() override
    {
        GetNode().AddNode("late").Add<Component>();
        GetNode().Destroy();
    }
};

struct Sleeper : Component
{
    Task<> Sleep() { co_await Task<>(); }
};

Task<> DestroyAfter(Task<> sleep, Ref<Node> node)
{
    try
    {
        co_await sleep;
    }
    catch (const TaskCancelled&)
    {
        node->Destroy();
    }
}

struct SceneTest : testing::Test
{
    Container container{"Main"};
    Journal& journal = (container.Bind<Journal>(), container.Get<Journal>());
    Scene scene{container, {1080, 1920}};

    std::string Take() { return std::exchange(journal.Text, ""); }
};
}

TEST_F(SceneTest, TakesTheStepsOfALifeInOrder)
{
    Node& parent = scene.Root().AddNode("a");
    Node& child = parent.AddNode("b", Place::Box(10, 20, 100, 50));
    child.SetActive(false);
    parent.Add<SceneWitness>();
    child.Add<SceneWitness>();
    scene.Create(parent);
    EXPECT_EQ(Take(), "a.create b.create a.enable ");
    scene.Start();
    scene.Update(0);
    EXPECT_EQ(Take(), "a.start a.update ");
    scene.Layout();
    EXPECT_EQ(Take(), "a.resize b.resize ");
    child.SetActive(true);
    const Ref<Node> ref = child;
    parent.Destroy();
    EXPECT_EQ(Take(), "b.enable a.disable b.disable a.destroy b.destroy ");
    EXPECT_FALSE(ref);
    scene.EndFrame();
    scene.Start();
    scene.Update(0);
    EXPECT_EQ(Take(), "");
}

TEST_F(SceneTest, GivesAllNewcomersTheirServicesBeforeAnyOfThemIsCreated)
{
    scene.Start();
    scene.Root().AddNode("a").Add<Newcomer>();
    scene.Root().AddNode("b").Add<Newcomer>();
    EXPECT_EQ(Take(), "");
    scene.Start();
    EXPECT_EQ(Take(), "a.inject b.inject a.create b.create a.enable b.enable a.start b.start ");
}

TEST_F(SceneTest, NothingIsUpdatedBeforeItsFirstStep)
{
    Node& node = scene.Root().AddNode("a");
    node.Add<SceneWitness>();
    scene.Start();
    Node& late = node.AddNode("late");
    late.Add<SceneWitness>();
    Take();
    scene.Create(late);
    scene.Update(0);
    EXPECT_EQ(Take(), "late.create late.enable a.update ");
    scene.Start();
    scene.Update(0);
    EXPECT_EQ(Take(), "late.start a.update late.update ");
}

TEST_F(SceneTest, EndsOnceAlsoWhenItsLastStepsDestroyMore)
{
    Node& node = scene.Root().AddNode("a");
    node.Add<Restless>();
    node.AddNode("b").Add<SceneWitness>();
    scene.Create(node);
    Take();
    const Ref<Node> ref = node;
    node.SetActive(false);
    EXPECT_EQ(Take(), "a.disable a.destroy b.disable b.destroy ");
    EXPECT_FALSE(ref);
    scene.EndFrame();
    EXPECT_TRUE(scene.Root().Children().empty());
}

TEST_F(SceneTest, HidesAllChildrenAlsoWhenSomeLeave)
{
    Node& parent = scene.Root().AddNode("a");
    parent.AddNode("guest").Add<Guest>();
    parent.AddNode("b").Add<SceneWitness>();
    parent.AddNode("c").Add<SceneWitness>();
    scene.Create(parent);
    Take();
    parent.SetActive(false);
    EXPECT_EQ(Take(), "guest.enable b.disable c.disable ");
}

TEST_F(SceneTest, NothingBelowADestroyedNodeIsEnabled)
{
    Node& node = scene.Root().AddNode("a");
    node.Add<Stubborn>();
    scene.Create(node);
    Take();
    node.Destroy();
    node.SetActive(true);
    EXPECT_EQ(Take(), "late.create ");
}

TEST_F(SceneTest, ANodeMayGoWhileItIsCreated)
{
    const Ref<Node> node = scene.Root().AddNode("a");
    node->Add<Fickle>();
    scene.Create(*node);
    EXPECT_FALSE(node);
}

TEST_F(SceneTest, WhoeverWaitedForADyingNodeMayDestroyOthers)
{
    Node& node = scene.Root().AddNode("a");
    const Ref<Node> first = node.AddNode("first");
    const Ref<Node> second = node.AddNode("second");
    const Ref<Node> third = node.AddNode("third");
    DestroyAfter(first->Add<Sleeper>().Sleep(), second);
    node.Destroy();
    EXPECT_FALSE(first || second || third);
    scene.EndFrame();
}

TEST_F(SceneTest, PlacesNodesByAnchorsAndKeepsTheirPlaceOnTheScreen)
{
    Node& page = scene.Root().AddNode("page");
    EXPECT_EQ(page.Size(), (Vec2{1080, 1920}));
    Node& box = page.AddNode("box", Place::Box(0, 0, 100, 100));
    EXPECT_EQ(box.WorldPosition(), (Vec2{-490, 910}));
    Node& bottom = page.AddNode("bottom", Place::Bottom({560, 168}, 40));
    EXPECT_EQ(bottom.WorldCenter(), (Vec2{0, -960 + 40 + 84}));
    scene.SetSize({1440, 1920});
    EXPECT_EQ(box.WorldPosition(), (Vec2{-670, 910}));
    Node& other = scene.Root().AddNode("other", Place::Center({400, 400}, {100, 100}));
    other.SetScale(2);
    box.SetParent(other, Node::Keep::ScreenPlace);
    EXPECT_EQ(box.WorldPosition(), (Vec2{-670, 910}));
    EXPECT_EQ(box.Scale(), (Vec2{0.5f, 0.5f}));
    EXPECT_EQ(scene.Root().FindNode("other/box"), &box);
}
