#include "game/daily/calendar/days/CalendarItemController.h"

#include "engine/controls/Button.h"
#include "engine/tweens/Sequence.h"
#include "game/daily/calendar/days/CalendarItemAnimator.h"
#include "game/daily/calendar/days/CalendarItemView.h"

CalendarItemController& CalendarItemController::Build(Node& parent, int day)
{
    Node& node = CalendarItemView::Build(parent).GetNode();
    node.SetName("Day" + std::to_string(day));
    node.Add<CalendarItemAnimator>();
    auto& item = node.Add<CalendarItemController>();
    item._day = day;
    node.Add<Button>().OnClick.Add(&item, [](CalendarItemController& self) { self.OnClick(self._day); });
    return item;
}

void CalendarItemController::Setup(bool isActive, bool isVisible, int stars, bool instant)
{
    GetNode().SetActive(isActive);
    if (!isActive)
        return;
    Find<CalendarItemView>()->Setup(isVisible, _day, stars);
    // The days appear one after the other, each week in 0.05 seconds.
    if (instant)
        Find<CalendarItemAnimator>()->Appear();
    else
        Find<CalendarItemAnimator>()->PlayAppearAnimation(float(_day - 1) * 0.05f / 7);
    Find<Button>()->SetInteractable(isVisible);
}

void CalendarItemController::SetProgress(int stars)
{
    Find<CalendarItemView>()->SetProgress(stars);
}

void CalendarItemController::ChangeSelect(bool isSelected)
{
    Find<CalendarItemView>()->Select(isSelected);
}

Sequence CalendarItemController::PlayChangeStars(int starsBefore, int starsAfter)
{
    Find<CalendarItemView>()->UpdateState(true, starsAfter);
    return Find<CalendarItemAnimator>()->PlayStarsAnimation(starsBefore, starsAfter);
}
