#include "game/daily/calendar/MonthCollectionsController.h"

#include "engine/layout/SafeArea.h"
#include "game/analytics/AppAnalytics.h"
#include "game/daily/calendar/CalendarDateSelector.h"
#include "game/daily/calendar/CalendarModel.h"
#include "game/daily/calendar/CalendarNavigator.h"
#include "game/daily/calendar/CalendarView.h"
#include "game/daily/calendar/CompleteMonthItemPanelView.h"
#include "game/daily/chests/RewardClaimer.h"
#include "game/daily/chests/RewardController.h"
#include "game/daily/collections/CollectionButtonView.h"
#include "game/daily/DailyTab.h"
#include "game/daily/level/RuvuvovodTutorialDialogController.h"
#include "game/levels/unlocking/UnLockerController.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/screens/navigation/NavBarTabs.h"
#include "game/screens/navigation/PageBackground.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/coins/HideableCoinsCountView.h"

namespace
{
void InstallCalendarServices(Container& services)
{
    services.Bind<CalendarModel>();
    services.Bind<CalendarDateSelector>();
    services.Bind<RewardTargetsCalculator>();
    services.Bind<RewardGenerator>();
    services.Bind<RewardClaimer>();
}

// The page below the header. On taller screens it moves down a little, which leaves room above and below.
void AddCalendarBody(Node& parent)
{
    constexpr float line = 0.35f;
    Node& body = parent.AddNode("Body", Place::OnScreen({40, 200, 1000, 1492}, {0.5f, line}, {0.5f, line}));
    // The counters slide in from the edges of the screen, over the header of the sheet.
    Node& counters = parent.AddNode("Counters", Place::OnScreen({0, 400, 1080, 132}, {0, line}, {1, line}));

    CalendarView& sheet = CalendarView::Build(body, Place::Box(0, 200, 1000, 1036));
    auto& days = CalendarDaysController::AddTo(sheet);
    auto& navigator = CalendarNavigator::AddTo(sheet.GetNode());
    const MonthGoodsTargets targets{
        AddHideableCoinsCountView(counters, 26), AddHideableInventoryButton(counters, 10, ButtonPlace::Collection),
        CollectionButtonView::Build(body, Place::Box(768, 1260, 232, 152))};
    auto& actions = CalendarInteractionStateMachine::Build(body, Place::Box(0, 1260, 744, 152), *targets.Coins);
    // To the left of the countdown on the calendar's tab.
    Node& daysLeft =
        AddLabel(body, Place::Box(16, 1432, 524, 48), Style::HeaderLine, "", Colors::Ink, AlignX::Left).GetNode();
    daysLeft.SetName("DaysLeft");
    daysLeft.Add<CompleteMonthItemPanelView>();
    auto& bar = *RewardController::Build(body, Place::Box(0, 0, 1000, 176), targets).Find<RewardAnimator>();

    auto& hint = body.Add<CalendarHintController>(days, navigator.PreviousButton());
    auto& animator = body.Add<CalendarAnimator>(bar);
    navigator.SetLevelCompleteHandler(body.Add<CalendarLevelCompleteHandler>(hint, actions, days, animator));
    navigator.OnMonthChanged.Add(&bar, &RewardAnimator::ShowState);
}
}

MonthCollectionsController& MonthCollectionsController::Build(Node& page, const NavBarTab& tab)
{
    Node& root = page.AddNode("RuvuvovodScreen");
    root.SetContainer(page.GetContainer().BindChild("Calendar", &InstallCalendarServices));
    auto& screen = root.Add<MonthCollectionsController>();
    AddPageBackground(screen.Pane(), tab.Type);
    // Only a strip of the boat would be seen between the cards.
    for (Image* part : screen.Pane().FindAllInSubtree<Image>())
        part->GetNode().SetActive(part->PictureName() != "scenes/sailboat");
    Node& content = screen.Pane().AddNode("Content").Add<SafeAreaFitter>().GetNode();
    screen.AddHeader(content);
    AddCalendarBody(content);
    screen.SetLockable(tab);
    return screen;
}

void MonthCollectionsController::AddHeader(Node& parent)
{
    AddBackButton(parent).OnClick.Add(this, &MonthCollectionsController::OnBackClick);
    AddLabel(parent, Place::TopRow(112, 64, 176, 176), Style::Title, "NavBar.Ruvuvovod");
    Button& rules = AddIconButton(parent, Place::TopRight({112, 112}, 40, 64), "glyphs/question", Colors::Ink, 68);
    rules.GetNode().SetName("TutorialButton");
    rules.OnClick.Add(this, &MonthCollectionsController::OnTutorialClick);
}

void MonthCollectionsController::OnNavBarActivate()
{
    _unLockers->UpdateLockers(UnLockerUpdateEvent::OnRuvuvovodEnabled);
    _badge->RemoveNotification(RuvuvovodNotificationProvider::DailyTimerEndKey);
}

void MonthCollectionsController::OnTutorialClick()
{
    _dialogs->ShowDialog<RuvuvovodTutorialDialogController>().SetupDialog(
        true, true, RuvuvovodOpenPlace::MonthlyCollectionsScreen);
}

void MonthCollectionsController::OnBackClick()
{
    _analytics->TrackMainScreenBackClickEvent("ruvuvovod");
    OnHome();
}
