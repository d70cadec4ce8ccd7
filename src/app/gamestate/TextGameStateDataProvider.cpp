#include "app/gamestate/TextGameStateDataProvider.h"

#include "base/text/Numbers.h"
#include "base/text/Split.h"
#include "kit/texts/languages/LocaleNames.h"

namespace
{
std::string NameOf(GameStatePart part)
{
    switch (part)
    {
    case GameStatePart::CoinsCount:
        return "c";
    case GameStatePart::NoAds:
        return "na";
    case GameStatePart::ShellsCount:
        return "s";
    case GameStatePart::StarsCount:
        return "st";
    case GameStatePart::AquariumState:
        return "aq";
    case GameStatePart::InventoryState:
        return "inv";
    case GameStatePart::CollectionsState:
        return "cl";
    case GameStatePart::DailyLevelState:
        return "dl";
    case GameStatePart::CalendarRewardState:
        return "cr";
    case GameStatePart::AnalyticsState:
        return "ga";
    case GameStatePart::PlayerProgressState:
        return "pp";
    case GameStatePart::QuestsState:
        return "q";
    case GameStatePart::DepthSecretsState:
        return "ds";
    case GameStatePart::PlayerProfile:
        return "plpr";
    }
    return {};
}
}

TextGameStateDataProvider::TextGameStateDataProvider(std::string_view text)
{
    const std::vector<std::string> parts = Split(Trim(text), ";");
    if (parts.size() % 2 != 0)
        return;
    for (size_t i = 0; i < parts.size(); i += 2)
        _parameters.Set(std::string(Trim(parts[i])), std::string(Trim(parts[i + 1])));
}

std::optional<std::string> TextGameStateDataProvider::TryGet(GameStatePart part) const
{
    const std::string* value = _parameters.Find(NameOf(part));
    return value ? std::optional(*value) : std::nullopt;
}

std::optional<OrderedMap<std::string, int>> TextGameStateDataProvider::TryGetScores() const
{
    OrderedMap<std::string, int> scores;
    for (const std::string_view name : LocaleNames)
    {
        const std::string locale(name);
        const std::string* text = _parameters.Find(locale);
        if (const auto score = text ? TryParseInt(*text) : std::nullopt)
            scores.Add(locale, *score);
    }
    return scores;
}
