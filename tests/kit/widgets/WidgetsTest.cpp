#include "base/log/ExceptionLog.h"
#include "engine/drawing/ScenePainter.h"
#include "engine/drawing/Window.h"
#include "engine/resources/ResourceFolder.h"
#include "engine/tweens/Tweens.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/controls/Field.h"
#include "kit/widgets/controls/Switch.h"
#include "kit/widgets/controls/TabBar.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/panels/DialogPanel.h"
#include "kit/widgets/panels/List.h"
#include "kit/widgets/progress/Bars.h"
#include "kit/widgets/progress/Counter.h"
#include "kit/widgets/TabNavigators.h"
#include "kit/widgets/VolumaticImageShadow.h"

#include <gtest/gtest.h>

namespace
{
constexpr float PageHeight = 5944;

// All widgets on one page.
class WidgetsTest : public testing::Test
{
protected:
    WidgetsTest()
    {
        ExceptionLog::Clear();
        Services.BindInstance(Art);
        Services.BindInstance(Letters);
        Services.BindInstance(Time);
        Services.Bind<TextInput>();
    }

    void Settle()
    {
        Stage.Start();
        Stage.Layout();
        Moves.Update(1);
        Stage.Layout();
    }

    static void Press(Button& button)
    {
        PointerEvent event;
        button.OnPointerEnter(event);
        button.OnPointerDown(event);
    }

    void AddButtons()
    {
        struct Row
        {
            float Y, Height, TextSize;
        };
        constexpr std::array texts{"Play", "Open", "Collect", "Watch", "Later"};
        for (const Row row : {Row{236, 144, 38}, Row{568, 104, 36}, Row{816, 80, 34}})
        {
            const ButtonOptions options{.Text = TextStyle{FontWeight::Black, row.TextSize}};
            const float below = row.Y + row.Height + (row.Height < 100 ? 16 : row.Height < 128 ? 16 : 20);
            for (size_t i = 0; i < texts.size(); ++i)
            {
                const float x = 28 + 172 * float(i);
                const auto kind = ButtonKind(i);
                AddButton(Page, Place::Box(x, row.Y, 160, row.Height), kind, texts[i], options);
                Press(AddButton(Page, Place::Box(x, below, 160, row.Height), kind, texts[i], options));
            }
            AddButton(Page, Place::Box(888, row.Y, 160, row.Height), Coral, "Buy", options).SetInteractable(false);
        }
        AddIconButton(Page, Place::Box(28, 1162, 112, 112), "glyphs/back");
        AddIconButton(Page, Place::Box(158, 1162, 112, 112), "glyphs/close", Colors::CoralDeep);
        AddIconButton(Page, Place::Box(288, 1162, 112, 112), "glyphs/gear", Colors::InkSoft);
        Press(AddIconButton(Page, Place::Box(418, 1162, 112, 112), "glyphs/gear", Colors::InkSoft));
        AddRoundButton(Page, Place::Box(554, 1160, 120, 120), "icons/hint-crab");
        Press(AddRoundButton(Page, Place::Box(696, 1160, 120, 120), "icons/hint-crab"));
        AddRoundButton(Page, Place::Box(838, 1160, 120, 120), "glyphs/lock", Colors::Ink).SetInteractable(false);
        AddRoundButton(Page, Place::Box(972, 1176, 88, 88), "glyphs/forward", Colors::Ink);
    }

    void AddNumbers()
    {
        AddCounter(Page, Place::TopLeft({}, 40, 2730), "icons/coin", "1,240", true);
        AddCounter(Page, Place::TopLeft({}, 372, 2730), "icons/shell", "46");
        AddChip(Page, Place::TopLeft({}, 588, 2744), ChipKind::White, "80", "icons/coin");
        AddChip(Page, Place::TopLeft({}, 728, 2744), ChipKind::Kelp, "3");
        AddChip(Page, Place::TopLeft({}, 816, 2744), ChipKind::Violet, "Free");
        AddBadge(Page.AddNode("new", Place::Box(870, 2752, 100, 100)), "3");
        AddBadge(Page.AddNode("new", Place::Box(934, 2752, 100, 100)), "!");
        AddProgressBar(Page, Place::Box(40, 2942, 300, 40), BarKind::Kelp).SetValue(0.63f);
        AddProgressBar(Page, Place::Box(364, 2942, 300, 40), BarKind::Sun).SetValue(0.486f);
        AddProgressBar(Page, Place::Box(688, 2942, 300, 40), BarKind::Violet).SetValue(0.3836f);
        AddImage(Page, Place::Box(664, 2992, 376, 68), "panels/plain", Color::Hex(0x0F5C8C));
        AddProgressBar(Page, Place::Box(684, 3006, 336, 40), BarKind::Sun, BarBackground::DeepWater).SetValue(0.59f);
        AddSwitch(Page, Place::TopLeft({}, 40, 3094), true);
        AddSwitch(Page, Place::TopLeft({}, 200, 3094));
    }

    void AddCards()
    {
        constexpr std::array texts{"card", "own place", "event", "league"};
        for (size_t i = 0; i < texts.size(); ++i)
        {
            Image& card = AddCard(Page, Place::Box(40 + 254 * float(i), 3314, 238, 128), CardKind(i));
            AddLabel(
                card.GetNode(), Place::Fill(0, 0, 0, 8), {FontWeight::Black, 40}, texts[i],
                i < 2 ? Colors::Ink : Colors::White);
        }
        AddField(Page, Place::Box(40, 3474, 476, 104), "Your name");
        AddToast(Page, Place::Box(540, 3474, 500, 104), "icons/offline", "No connection");
        AddTip(Page, Place::Box(40, 3738, 476, 112), 238);
        ScrollView& list = AddList(Page, Place::Box(0, 3990, 1080, 420), 16, {40, 16, 40, 40});
        for (const std::string name : {"first", "second", "third"})
        {
            Image& row = AddCard(list.Content(), Place::Top({0, 144}));
            AddButton(row.GetNode(), Place::Right({232, 104}, 32, 4), Ocean, "Open " + name);
        }
        Node& bar = AddTabBar(Page);
        Toggle& first = AddTab(bar, "icons/trophy", "Tournament");
        AddTab(bar, "icons/aquarium", "Aquarium");
        AddTab(bar, "icons/cove", "Cove", true);
        AddTab(bar, "icons/calendar", "Calendar");
        AddTab(bar, "icons/dive", "Dive");
        EXPECT_FALSE(first.IsOn());
    }

    // Adds a dialog in the free space of the page.
    void AddDialog()
    {
        Node& area = Page.AddNode("Area", Place::Box(0, 1360, 1080, 1260));
        AddColorRect(area, Place::Fill(), Colors::Dim);
        DialogPanel& dialog = AddDialogPanel(area, {.Height = 1216, .Title = "Settings"});
        Node& panel = dialog.GetNode();
        AddLabel(panel, Place::Top({800, 200}, 200), Style::Body, "A tap beside the dialog closes it.");
        AddButton(panel, Place::Bottom({560, 168}, 40), Coral, "Play", {.Picture = "glyphs/play"});
        AddButton(panel, Place::Bottom({680, 152}, 240), Kelp, "Collect everything that is here");
        AddButton(panel, Place::Bottom({560, 128}, 420), Violet, "One more spin", {.Picture = "glyphs/video"});
        AddButton(panel, Place::Bottom({232, 112}, 570), Ocean, "Open");
        AddButton(panel, Place::Bottom({560, 136}, 700), Coral, "Decorate", {.Picture = "icons/basket"});
    }

    Tweens Moves;
    Pictures Art{ResourceFolder()};
    Fonts Letters{ResourceFolder() / "fonts"};
    PictureLoader Loader{Art};
    ManualClock Machine;
    Clocks Time{Machine};
    Container Services{"Test"};
    Scene Stage{Services, {1080, PageHeight}};
    Node& Page = Stage.Root().AddNode("Page");
};
}

TEST_F(WidgetsTest, ShowAllTheirStates)
{
    AddImage(Page, Place::Fill(), "scenes/ground-quiet");
    AddButtons();
    AddNumbers();
    AddCards();
    AddDialog();
    Settle();
    Window window("test", 540, int(PageHeight / 2), Window::Kind::Offscreen);
    Canvas canvas(window.Renderer(), Loader, Letters);
    ScenePainter().Draw(Stage, canvas);
    // For people to look at.
    EXPECT_TRUE(canvas.Save(testing::TempDir() + "widgets.png"));
    EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>());
}

TEST_F(WidgetsTest, GiveAPictureAShadowOfItsOwnColour)
{
    Image& shell = VolumaticImageShadow::AddImage(Page, Place::Center({100, 100}), "icons/shell", -0.5f, 8);
    Settle();

    const auto& shadow = *shell.GetNode().Find<VolumaticImageShadow>();
    EXPECT_EQ(shadow.ShadowOf({1, 0.5f, 0, 0.4f}), (Color{0.5f, 0.25f, 0, 0.4f}));
}

TEST_F(WidgetsTest, BringAnItemOfAListToItsUpperEdge)
{
    ScrollView& list = AddList(Page, Place::Center({400, 300}), 10, {0, 20, 0, 0});
    std::vector<Ref<Node>> items;
    for (int i = 0; i < 5; ++i)
        items.push_back(list.Content().AddNode("Item", Place::Center({400, 100})));
    Settle();
    const auto scrolledAfter = [&](const Node& item)
    {
        int ends = 0;
        const Callback<> end([&] { ++ends; });
        ScrollToView(list, item).OnComplete(end);
        Settle();
        EXPECT_EQ(ends, 1);
        return std::lround(list.Content().Position().Y);
    };
    EXPECT_EQ(scrolledAfter(*items[1]), 130);
    EXPECT_EQ(scrolledAfter(*items[4]), 260);
    EXPECT_EQ(scrolledAfter(*items[0]), 20);
    // Now the whole list fits into the view.
    for (size_t i = 2; i < 5; ++i)
        items[i]->SetActive(false);
    Settle();
    EXPECT_EQ(scrolledAfter(*items[1]), 20);
}

TEST_F(WidgetsTest, LeafThroughPages)
{
    Node& pages = Page.AddNode("Pages", Place::Center({1080, 600}));
    std::vector<Ref<Image>> dots;
    for (int i = 0; i < 3; ++i)
        dots.push_back(AddImage(Page, Place::Center({40, 40}), "glyphs/disc"));
    auto& navigator = pages.Add<TabNavigator>(dots);
    navigator.ResetPages();
    for (const float place : {-360.f, -720.f})
    {
        EXPECT_TRUE(navigator.HasNextPage());
        navigator.ShowNextPage();
        Settle();
        EXPECT_EQ(pages.Position().X, place);
    }
    EXPECT_FALSE(navigator.HasNextPage());
    EXPECT_FALSE(dots[1]->GetNode().IsActive());
    EXPECT_EQ(dots[2]->Alpha(), 1);
    navigator.ResetPages();
    EXPECT_EQ(pages.Position().X, 0);
    EXPECT_TRUE(dots[0]->GetNode().IsActive());

    Node& first = Page.AddNode("First");
    Node& second = Page.AddNode("Second");
    Toggle& on = Page.AddNode("Toggle").Add<Toggle>(true);
    Toggle& off = Page.AddNode("Toggle").Add<Toggle>();
    auto& group = Page.Add<ToggleGroup>();
    group.Add(on);
    group.Add(off);
    auto& tabs = Page.Add<SimpleTabNavigator>();
    tabs.AddTab(on, first);
    tabs.AddTab(off, second);
    EXPECT_TRUE(first.IsActive() && !second.IsActive());
    off.SetOn(true);
    EXPECT_TRUE(!first.IsActive() && second.IsActive());
}

TEST_F(WidgetsTest, HaveTheirSizeAgainWhenTheFingerHasGone)
{
    AddNumbers();
    Settle();
    const auto scales = [&]
    {
        std::vector<Vec2> all;
        for (const Image* image : Page.FindAllInSubtree<Image>())
            all.push_back(image->GetNode().Scale());
        return all;
    };
    const std::vector<Vec2> atRest = scales();
    PointerEvent event;
    for (IPointerDown* control : Page.FindAllInSubtree<IPointerDown>())
        control->OnPointerDown(event);
    Moves.Update(0.1f);
    EXPECT_NE(scales(), atRest);
    for (IPointerUp* control : Page.FindAllInSubtree<IPointerUp>())
        control->OnPointerUp(event);
    for (IPointerClick* control : Page.FindAllInSubtree<IPointerClick>())
        control->OnPointerClick(event);
    Settle();
    EXPECT_EQ(scales(), atRest);
}

TEST_F(WidgetsTest, RaiseATabToItsPlaceHoweverSoonItIsChosenAgain)
{
    Node& bar = AddTabBar(Page);
    Toggle& first = AddTab(bar, "icons/cove", "Cove", true);
    Toggle& second = AddTab(bar, "icons/dive", "Dive");
    Settle();
    const Node& panel = first.GetNode().FindInSubtree<Image>()->GetNode();
    const Vec2 place = panel.Position();
    for (Toggle* tab : {&second, &first, &second, &first})
    {
        tab->SetOn(true);
        Moves.Update(0.05f);
    }
    Settle();
    EXPECT_EQ(panel.Position(), place);
}

TEST_F(WidgetsTest, FlashRedWhenInputIsRefused)
{
    InputField& field = AddField(Page, Place::Center({476, 104}), "Your name");
    const auto& panel = *field.Find<Image>();
    PlayErrorAnimation(field);
    Moves.Update(0.3f);
    EXPECT_EQ(panel.GetColor(), Colors::Refused);
    // The second flash must not take the red of the first one for the usual colour.
    PlayErrorAnimation(field);
    Moves.Update(0.3f);
    Moves.Update(0.1f);
    EXPECT_EQ(panel.GetColor(), Colors::White);
}
