#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/ScrollView.h"
#include "engine/drawing/text/Label.h"
#include "kit/texts/Phrase.h"

class LocalizationUtils;
class TranslitService;

// What the pages of tournament and leaderboard have in common.
struct RankPage
{
    // As wide as a phone, within the safe area.
    Node& Column;
    Button& Back;
    Button& Info;
    // The blue card below the header.
    Node& Card;
};
RankPage AddRankPage(Node& parent, Phrase title);

// What the navigation bar takes of a page.
constexpr float RankPageBarHeight = 200;
constexpr float RankListTop = 484;
// Between the rows and the sides of the list.
constexpr float RankListMargin = 40;

// A list from the card down to so far above the lower edge. Its rows are placed by their number, from 0.
ScrollView& AddRankList(Node& column, float bottom);
void SetRankListBottom(ScrollView& list, float bottom);
Place RankRowPlace(int index);
// Room for so many rows, and behind them for the pinned one.
void SetRankListLength(ScrollView& list, int rows, bool hasRoomForPinnedRow);

// Another player's name in letters that this one can read.
std::string ReadableName(const std::string& name, const LocalizationUtils& texts, const TranslitService& translit);
