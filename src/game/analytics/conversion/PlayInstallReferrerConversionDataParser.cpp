#include "game/analytics/conversion/PlayInstallReferrerConversionDataParser.h"

#include "base/text/Letters.h"
#include "base/text/Split.h"

#include <algorithm>

namespace
{
constexpr std::string_view MediaSourceKeys[] = {"utm_source", "utm_medium", "pid"};
constexpr std::string_view CampaignKeys[] = {"utm_campaign", "c"};

bool IsValidUtmValue(const std::string& value)
{
    return !value.empty() && value != "(not%20set)";
}

std::string CorrectOrganicSource(const std::string& value, const std::string& validOrganicNaming)
{
    return EqualIgnoringCase(value, "organic") ? validOrganicNaming : value;
}

// Values are used as they are, without URL decoding.
bool TryParseValidFormat(
    const std::string& referrer, const std::string& validOrganicNaming, PlayInstallReferrerConversionData& data)
{
    for (const std::string& part : Split(referrer, "&"))
    {
        const size_t sign = part.find('=');
        if (sign == part.npos)
            continue;
        const std::string key = part.substr(0, sign);
        if (std::ranges::count(MediaSourceKeys, key) > 0)
            data.MediaSource = CorrectOrganicSource(part.substr(sign + 1), validOrganicNaming);
        if (std::ranges::count(CampaignKeys, key) > 0)
            data.Campaign = part.substr(sign + 1);
    }
    return IsValidUtmValue(data.MediaSource);
}

std::string TryParseUnknownFormat(const std::string& referrer, const TargetMediaSources& table)
{
    const std::string text = ToLower(referrer);
    for (const auto& [fragment, source] : table)
        if (text.find(ToLower(fragment)) != text.npos)
            return source;
    return {};
}
}

PlayInstallReferrerConversionData PlayInstallReferrerConversionDataParser::ParseConversionData(
    const std::string& installReferrer, const TargetMediaSources& targetMediaSources,
    const std::string& validOrganicNaming)
{
    PlayInstallReferrerConversionData data;
    if (!TryParseValidFormat(installReferrer, validOrganicNaming, data))
        data.MediaSource = TryParseUnknownFormat(installReferrer, targetMediaSources);
    return data;
}
