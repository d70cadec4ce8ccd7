#pragma once

#include <algorithm>
#include <cstdint>

// Things that the last frame did not show may soon be needed again. Keeps the most recently used of them, up to
// maxPixels, and frees the rest. Each thing has Pixels() and LastUsedFrame, the number of a frame.
template <class Things>
void TrimUnused(Things& things, int lastFrame, int64_t maxPixels)
{
    int64_t spare = 0;
    for (const auto& [key, thing] : things)
        if (thing.LastUsedFrame < lastFrame)
            spare += thing.Pixels();
    while (spare > maxPixels)
    {
        const auto oldest =
            std::ranges::min_element(things, {}, [](auto& entry) { return entry.second.LastUsedFrame; });
        spare -= oldest->second.Pixels();
        things.erase(oldest);
    }
}
