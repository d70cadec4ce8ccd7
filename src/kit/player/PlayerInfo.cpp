#include "kit/player/PlayerInfo.h"

#include "base/errors/Errors.h"
#include "base/log/Dbg.h"
#include "base/text/Format.h"
#include "base/text/Letters.h"
#include "base/text/Numbers.h"
#include "base/text/Split.h"

namespace
{
bool ParseBool(std::string_view text)
{
    if (!EqualIgnoringCase(text, "True") && !EqualIgnoringCase(text, "False"))
        throw FormatError("\"" + std::string(text) + "\" is neither true nor false");
    return EqualIgnoringCase(text, "True");
}

PlayerInfo Parse(std::string_view text)
{
    std::vector<std::string> parts = Split(text, " ");
    PlayerInfo player{parts[0], ParseInt(parts.at(1)), ParseBool(parts.at(2)), ParseInt(parts.at(3))};
    parts.resize(7);
    player.SeaHorse = TryParseInt(parts[4]).value_or(0);
    player.Crab = TryParseInt(parts[5]).value_or(0);
    player.Medusa = TryParseInt(parts[6]).value_or(0);
    return player;
}
}

PlayerInfoFormat::List PlayerInfoFormat::Read(const Preferences& preferences, std::string_view key, const List&)
{
    List players;
    for (const std::string& part : Split(preferences.GetString(key), ";"))
    {
        const std::string_view text = Trim(part);
        if (text.empty())
            continue;
        try
        {
            players.push_back(Parse(text));
        }
        catch (const std::exception& error)
        {
            Dbg::LogError(Format("Failed to parse PlayerInfo: {0}. Exception: {1}", std::string(text), error.what()));
        }
    }
    return players;
}

void PlayerInfoFormat::Write(Preferences& preferences, std::string_view key, const List& players)
{
    std::vector<std::string> texts;
    for (const PlayerInfo& player : players)
        texts.push_back(Format(
            "{0} {1} {2} {3} {4} {5} {6}", player.Id, player.Score, player.IsBot, player.Speed, player.SeaHorse,
            player.Crab, player.Medusa));
    preferences.SetString(key, Join(texts, ";"));
}
