#include "game/daily/calendar/days/CalendarItemView.h"

#include "game/daily/CalendarMonthInfo.h"
#include "kit/widgets/Shapes.h"

CalendarItemView& CalendarItemView::Build(Node& parent)
{
    Node& node = parent.AddNode("Day");
    auto& view = node.Add<CalendarItemView>();
    view._panel = AddImage(node, Place::Fill(), "panels/day-future");
    Node& panel = view._panel->GetNode();
    view._number = AddLabel(panel, Place::Center({100, 52}), Style::BannerTitle);
    for (int i = 0; i < DailyLevelConstants::MaxLevelStarsCount; ++i)
    {
        const Place place = Place::Box(14 + 31 * float(i), i == 1 ? 70 : 73, 30, 30);
        view._starSlots.emplace_back(AddImage(panel, place, "icons/star-empty"));
        view._stars.emplace_back(AddImage(panel, place, "icons/star").GetNode());
    }
    view._done = AddImage(panel, Place::Box(88, -8, 40, 40), "map/node-done").GetNode();
    return view;
}

void CalendarItemView::Setup(bool isAvailable, int number, int stars)
{
    _isSelected = false;
    _number->SetText(std::to_string(number));
    UpdateState(isAvailable, stars);
}

void CalendarItemView::UpdateState(bool isAvailable, int stars)
{
    _isAvailable = isAvailable;
    SetProgress(stars);
    _isComplete = stars == DailyLevelConstants::MaxLevelStarsCount;
    UpdatePanel();
}

void CalendarItemView::Select(bool isSelected)
{
    _isSelected = isSelected;
    UpdatePanel();
}

void CalendarItemView::SetProgress(int stars)
{
    for (int i = 0; const auto& star : _stars)
        star->SetActive(_isAvailable && i++ < stars);
    _isComplete = false;
    UpdatePanel();
}

void CalendarItemView::UpdatePanel()
{
    const char* played = _isComplete ? "panels/day-gold" : "panels/day-played";
    _panel->SetPicture(_isSelected ? "panels/day-today" : _isAvailable ? played : "panels/day-future");
    _number->SetColor(_isSelected ? Colors::White : _isAvailable ? Colors::Ink : Colors::InkSoft);
    _number->GetNode().SetPosition({0, _isAvailable ? 16.f : 0.f});
    for (const auto& slot : _starSlots)
    {
        slot->GetNode().SetActive(_isAvailable && !_isComplete);
        slot->SetPicture(_isSelected ? "icons/star-empty-deep" : "icons/star-empty");
    }
    _done->SetActive(_isComplete && _isSelected);
}
