#pragma once

#include "base/objects/Object.h"
#include "game/analytics/SkillSegmentType.h"

class LevelInfo;

// Sorts players by how fast they find words.
class SegmentationService : public Object
{
public:
    SkillSegmentType Segment() const { return SkillSegmentType::None; }
    void OnLevelStart(int) {}
    void OnLevelFinished(const LevelInfo&) {}
};
