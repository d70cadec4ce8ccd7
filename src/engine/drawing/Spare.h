#pragma once

#include <algorithm>
#include <cstdint>

// Things that the last frame did not show may soon be needed again. Keeps the most recently used of them, up to
// mostPixels, and frees the rest. Each thing has Pixels() and LastUse, the number of a frame.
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
