#pragma once

#include <algorithm>
#include <cstdint>

// What one picture of the screen does not show may be in the next one again, so some of it stays: what was seen last.
// Each thing knows its Pixels and the picture of its LastUse.
template <class Things>
void TrimSpare(Things& things, int lastPicture, int64_t mostPixels)
{
    int64_t spare = 0;
    for (const auto& [key, thing] : things)
        if (thing.LastUse < lastPicture)
            spare += thing.Pixels();
    while (spare > mostPixels)
    {
        const auto oldest = std::ranges::min_element(things, {}, [](auto& entry) { return entry.second.LastUse; });
        spare -= oldest->second.Pixels();
        things.erase(oldest);
    }
}
