#pragma once

#include "game/tournament/week/TournamentUtils.h"
#include "kit/look/Colors.h"
#include "kit/texts/Phrase.h"

// Pictures, colours and names of the leagues, which are counted from 0, and of their prizes.
namespace TournamentGameConfig
{
constexpr const char* ArrowUpSprite = "glyphs/arrow-up";
constexpr const char* ArrowDownSprite = "glyphs/arrow-down";
// Shown in grey.
constexpr const char* LockedTrophySprite = "items/league-1";

// Small and large trophies use the same picture.
inline std::string GetTrophySprite(int league)
{
    return "items/league-" + std::to_string(league + 1);
}

inline std::string GetPrizeSprite(TournamentRewardType type)
{
    constexpr std::array pictures{"items/chest-violet", "items/chest-coral", "items/chest-teal",
                                  "items/coins-3",      "items/coins-2",     "items/coins-1"};
    return pictures.at(size_t(type));
}

inline Phrase GetPrizeName(int league)
{
    return Phrase::Key("Tournament.League." + EnumName(LeagueType(league)));
}

inline Phrase GetFullPrizeName(int league)
{
    return Phrase::Key("Tournament.League.FullName." + EnumName(LeagueType(league)));
}

// For names on a light background.
inline Color GetTrophyNameColor(int league)
{
    using namespace Colors;
    constexpr std::array colors{TextCoral, InkSoft, Amber, TextBlue, Colors::Violet, Berry, KelpDeep, Deep};
    return colors.at(size_t(league));
}

inline Color GetArrowColor(bool isUp)
{
    return isUp ? Colors::KelpDeep : Colors::Amber;
}

inline Color GetEffectColorByLeagueChange(LeagueChangeType type)
{
    return type == LeagueChangeType::Down ? Colors::Foam : Colors::Glow;
}

// The first colour is for the glitter around a badge's trophy, the second one for the light behind it.
inline Color GetParticleColorByState(TournamentStateType state)
{
    if (state == TournamentStateType::Finished)
        return Colors::Sun;
    return state == TournamentStateType::Active ? Colors::Glow : Colors::Grey;
}

inline Color GetEffectColorByState(TournamentStateType state)
{
    constexpr float lightEffectAlpha = 0.8f;
    return GetParticleColorByState(state).WithAlpha(lightEffectAlpha);
}
}
