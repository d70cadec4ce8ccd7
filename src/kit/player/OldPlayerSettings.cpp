#include "kit/player/OldPlayerSettings.h"

#include "base/text/Letters.h"
#include "base/text/Split.h"

#include <algorithm>

Saved<DateTime> OldPlayerSettings::LastATTRequestDate(DateTime utcNow)
{
    const std::string key = "_attRequestDate";
    return {this, key, Saved<DateTime>(this, key).IsStored() ? DateTime() : utcNow};
}

bool OldPlayerSettings::IsDeepLinkGuidUsed(std::string_view guid) const
{
    const std::vector<std::string> used = Split(UsedDeepLinkGuids.Get(), ";");
    return !guid.empty() &&
           std::ranges::any_of(used, [&](const std::string& other) { return EqualIgnoringCase(other, guid); });
}

void OldPlayerSettings::AddUsedDeepLinkGuid(std::string_view guid)
{
    const std::string used = UsedDeepLinkGuids;
    UsedDeepLinkGuids = (used.empty() ? "" : used + ";") + std::string(guid);
}
