#include "game/analytics/skill/SegmentationPlayerSettings.h"

SkillSegmentType SegmentationPlayerSettings::GetSegment(const std::string& locale) const
{
    const std::string name = _segment.In(locale);
    for (const SkillSegmentType segment : EnumValues<SkillSegmentType>())
        if (EnumName(segment) == name)
            return segment;
    return SkillSegmentType::None;
}

void SegmentationPlayerSettings::SetSegment(const std::string& locale, SkillSegmentType segment)
{
    _segment.In(locale) = EnumName(segment);
    OnSegmentationChange(locale, segment);
}

bool SegmentationPlayerSettings::GetIsFinished(const std::string& locale) const
{
    return _isFinished.In(locale).Get() != 0;
}

void SegmentationPlayerSettings::SetIsFinished(const std::string& locale, bool isFinished)
{
    _isFinished.In(locale) = isFinished ? 1 : 0;
}

SegmentationData SegmentationPlayerSettings::LoadSegmentationData(const std::string& locale) const
{
    return _data.In(locale).Get();
}

void SegmentationPlayerSettings::SaveSegmentationData(const SegmentationData& data, const std::string& locale)
{
    _data.In(locale).Set(data);
}

void SegmentationPlayerSettings::DeleteSegmantationData(const std::string& locale)
{
    _data.In(locale).Delete();
}
