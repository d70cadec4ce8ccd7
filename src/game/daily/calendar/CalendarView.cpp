#include "game/daily/calendar/CalendarView.h"

#include "base/text/Split.h"
#include "engine/layout/GridGroup.h"
#include "game/daily/calendar/CalendarNavigatorView.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/widgets/Shapes.h"

CalendarView& CalendarView::Build(Node& parent, const Place& place)
{
    constexpr int weekLength = 7;
    Node& sheet = AddImage(parent, place, "panels/dialog").GetNode();
    sheet.SetName("Sheet");
    auto& view = sheet.Add<CalendarView>();
    AddImage(sheet, Place::TopRow(156), "panels/dialog-head").GetNode().Add<CalendarNavigatorView>();
    view._period = AddLabel(sheet, Place::TopRow(132, 0, 160, 160), Style::SaleTitle, "", Colors::White);
    view._period->GetNode().SetName("MonthTitle");
    for (int i = 0; i < weekLength; ++i)
        view._weekdays.emplace_back(
            AddLabel(sheet, Place::Top({120, 48}, 166, float(i - 3) * 132), Style::HeaderLine, "", Colors::InkSoft));
    view._grid = sheet.AddNode("Month", Place::Fill(44, 224, 44, 32));
    view._grid->Add<GridGroup>(GridSettings{.CellSize = {120, 120}, .Spacing = {12, 12}, .Columns = weekLength});
    for (int i = 1; i < weekLength; ++i)
        view._offsetObjects.emplace_back(view._grid->AddNode("Empty"));
    return view;
}

void CalendarView::SetOffset(int offset)
{
    for (int i = 0; const auto& empty : _offsetObjects)
        empty->SetActive(i++ < offset);
}

void CalendarView::UpdateDate(DateTime date)
{
    _period->SetText(Format("{0} {1}", _texts->LocalizedString(Format("Month.{0}", date.Month())), date.Year()));
    const auto names = Split(_texts->LocalizedString("Ruvuvovod.Weekdays"), ";");
    for (size_t i = 0; i < std::min(names.size(), _weekdays.size()); ++i)
        _weekdays[i]->SetText(names[i]);
}
