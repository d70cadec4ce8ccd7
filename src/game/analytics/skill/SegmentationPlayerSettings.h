#pragma once

#include "base/events/Event.h"
#include "game/analytics/SkillSegmentType.h"
#include "kit/player/Saved.h"

// Whole seconds of play by total level id.
using SegmentationData = OrderedMap<int, int>;

// How fast the player is in each language, and the times from which that is still being worked out.
class SegmentationPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    SkillSegmentType GetSegment(const std::string& locale) const;
    void SetSegment(const std::string& locale, SkillSegmentType segment);
    // Raised with the locale and its segment whenever one is set.
    Event<std::string, SkillSegmentType> OnSegmentationChange;

    // A finished language is never measured again.
    bool GetIsFinished(const std::string& locale) const;
    void SetIsFinished(const std::string& locale, bool isFinished);

    SegmentationData LoadSegmentationData(const std::string& locale) const;
    void SaveSegmentationData(const SegmentationData& data, const std::string& locale);
    void DeleteSegmantationData(const std::string& locale);

private:
    Saved<std::string> _segment{this, PerLocale{"_Segment_"}, "None"};
    Saved<int> _isFinished{this, PerLocale{"_SegmentationIsFinished_"}};
    Saved<SegmentationData, SaveFormat::Plain> _data{this, PerLocale{"_SegmentationData_"}};
};
