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

// The height that the navigation bar covers at the bottom of a page.
constexpr float RankPageBarHeight = 200;
constexpr float RankListTop = 484;
// Between the rows and the sides of the list.
constexpr float RankListMargin = 40;

// Adds a list below the card. It ends at the distance "bottom" above the lower edge. RankRowPlace gives the places of
// its rows, which count from 0.
ScrollView& AddRankList(Node& column, float bottom);
void SetRankListBottom(ScrollView& list, float bottom);
Place RankRowPlace(int index);
// Makes room for this number of rows, and below them for the pinned one if needed.
void SetRankListLength(ScrollView& list, int rows, bool hasRoomForPinnedRow);

// Another player's name, in an alphabet that this player can read.
std::string ReadableName(const std::string& name, const LocalizationUtils& texts, const TranslitService& translit);
