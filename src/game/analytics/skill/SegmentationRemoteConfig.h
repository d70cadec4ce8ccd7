#pragma once

#include "kit/config/documents/JsonConfig.h"

// Levels in which the speed of the player counts.
struct SegmentationRange
{
    int From = 0;
    int To = 0;
    float Weight = 0;

    void Fields(Archive& a)
    {
        a("from_level", From);
        a("to_level", To);
        a("weight", Weight);
    }
};

// How players are sorted by their speed.
struct SegmentationConfig
{
    bool IsEnabled = false;
    std::vector<SegmentationRange> Ranges;
    int SlowThreshold = 0;
    int FastThreshold = 0;

    void Fields(Archive& a)
    {
        a("enabled", IsEnabled);
        a("ranges", Ranges);
        a("slow_threshold", SlowThreshold);
        a("fast_threshold", FastThreshold);
    }
};

class SegmentationRemoteConfig : public JsonConfig<SegmentationConfig>
{
public:
    SegmentationRemoteConfig() : JsonConfig("skill_segmentation_config") {}
};
