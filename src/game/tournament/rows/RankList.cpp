#include "game/tournament/rows/RankList.h"

#include "engine/layout/SafeArea.h"
#include "game/tournament/rows/RankRow.h"
#include "game/tournament/week/TournamentUtils.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/texts/TranslitService.h"
#include "kit/texts/UntrustedText.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float RankListPadding = 16;
constexpr float RankRowPitch = RankRow::Height + RankRow::Spacing;
}

RankPage AddRankPage(Node& parent, Phrase title)
{
    Node& safe = parent.AddNode("Safe").Add<SafeAreaFitter>().GetNode();
    Node& column = safe.AddNode("Column", {.AnchorMin = {0.5f, 0}, .AnchorMax = {0.5f, 1}, .SizeDelta = {1080, 0}});
    Button& back = AddBackButton(safe);
    Button& info = AddIconButton(safe, Place::TopRight({112, 112}, 40, 64), "glyphs/question");
    info.GetNode().SetName("InfoButton");
    AddLabel(column, Place::Top({720, 112}, 64), Style::Title, std::move(title));
    return {column, back, info, AddCard(column, Place::Top({1000, 272}, 200), CardKind::Ocean).GetNode()};
}

ScrollView& AddRankList(Node& column, float bottom)
{
    Node& node = column.AddNode("List", Place::Fill(0, RankListTop, 0, bottom));
    return node.Add<ScrollView>(node.AddNode("Content", Place::TopRow(0)));
}

void SetRankListBottom(ScrollView& list, float bottom)
{
    list.GetNode().SetPlace(Place::Fill(0, RankListTop, 0, bottom));
}

Place RankRowPlace(int index)
{
    Place place = Place::TopRow(RankRow::Height, 0, RankListMargin, RankListMargin);
    place.Pivot = {0.5f, 0.5f};
    place.Position.Y = -RankListPadding - float(index) * RankRowPitch - RankRow::Height / 2;
    return place;
}

void SetRankListLength(ScrollView& list, int rows, bool hasRoomForPinnedRow)
{
    const float length = 2 * RankListPadding + float(rows + hasRoomForPinnedRow) * RankRowPitch;
    list.Content().SetSizeDelta({0, length});
}

std::string ReadableName(const std::string& name, const LocalizationUtils& texts, const TranslitService& translit)
{
    const std::string clean = CleanUntrustedName(name);
    if (clean.empty())
        return TournamentConsts::UnknownPlayerName;
    const std::string language = texts.GetLocaleName();
    return language == "ru" || language == "uk" ? clean : translit.TranslitPlayerName(clean);
}
